using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The stored state of a player's celebration.</summary>
internal sealed class CelebrationState
{
    /// <summary>The round that the state is about.</summary>
    public int Round { get; set; }

    public int Points { get; set; }

    /// <summary>The marks by their points.</summary>
    public List<int> Claimed { get; set; } = [];

    /// <summary>The levels and cards of all celebrations.</summary>
    public List<SpringRewardItemData> Won { get; set; } = [];
}

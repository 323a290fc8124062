using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player's celebrations.</summary>
internal sealed class CelebrationNote
{
    /// <summary>Only those in which the player came while they ran.</summary>
    public ByPeriod<CelebrationState> Rounds { get; set; } = [];

    /// <summary>The levels and cards of all celebrations.</summary>
    public List<SpringRewardItemData> Won { get; set; } = [];
}

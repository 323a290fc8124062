namespace Brenvale.Server;

/// <summary>What is stored of a player in one celebration.</summary>
internal sealed class CelebrationState
{
    public int Points { get; set; }

    /// <summary>The marks by their points.</summary>
    public List<int> Claimed { get; set; } = [];
}

namespace Brenvale.Server;

/// <summary>What is stored of a player in one limited collection.</summary>
internal sealed class LimitedCollectState
{
    /// <summary>Levels whose tokens wait.</summary>
    public List<int> Levels { get; set; } = [];

    public List<int> Claimed { get; set; } = [];
}

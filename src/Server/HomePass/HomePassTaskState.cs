namespace Brenvale.Server;

/// <summary>What was done of the pass's tasks in one season, or of the daily ones on one day.</summary>
internal sealed class HomePassTaskState
{
    /// <summary>By task.</summary>
    public Dictionary<int, int> Counts { get; set; } = [];

    public HashSet<int> Claimed { get; set; } = [];
}

namespace Brenvale.Server;

/// <summary>What a player has done in one day or one week.</summary>
internal sealed class TaskPeriod
{
    /// <summary>By task type, since an event counts for every task of its type.</summary>
    public Dictionary<int, int> Progress { get; init; } = [];

    public List<int> ClaimedTasks { get; init; } = [];

    /// <summary>The gift boxes of a day, or the exchanges of a week.</summary>
    public List<int> ClaimedExtras { get; init; } = [];
}

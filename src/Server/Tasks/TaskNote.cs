namespace Brenvale.Server;

/// <summary>What the server keeps of a player's tasks.</summary>
internal sealed class TaskNote
{
    public ByPeriod<TaskPeriod> Days { get; set; } = [];

    public ByPeriod<TaskPeriod> Weeks { get; set; } = [];

    /// <summary>The tasks that the game last named as no longer possible.</summary>
    public List<int> Excluded { get; set; } = [];
}

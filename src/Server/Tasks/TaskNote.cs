namespace Brenvale.Server;

/// <summary>What the server keeps of a player's tasks.</summary>
internal sealed class TaskNote
{
    public TaskPeriod Day { get; set; } = new();

    public TaskPeriod Week { get; set; } = new();

    /// <summary>The tasks that the game last named as no longer possible.</summary>
    public List<int> Excluded { get; set; } = [];
}

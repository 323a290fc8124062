namespace Brenvale.Server;

/// <summary>What the server keeps of a player's tasks.</summary>
internal sealed class TaskNote
{
    public TaskPeriod Day { get; set; } = new();

    public TaskPeriod Week { get; set; } = new();

    /// <summary>Another day and another week that may come again, since the clock was wrong before or is now.</summary>
    public TaskPeriod OtherDay { get; set; } = new();

    public TaskPeriod OtherWeek { get; set; } = new();

    /// <summary>The tasks that the game last named as no longer possible.</summary>
    public List<int> Excluded { get; set; } = [];
}

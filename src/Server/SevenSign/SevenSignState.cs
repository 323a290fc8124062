namespace Brenvale.Server;

/// <summary>The stored state of a player's first seven days.</summary>
internal sealed class SevenSignState
{
    public int LoginDays { get; set; }

    /// <summary>The counts by task.</summary>
    public Dictionary<int, int> Progress { get; set; } = [];

    public List<int> ClaimedTasks { get; set; } = [];

    public List<int> ClaimedBoxes { get; set; } = [];
}

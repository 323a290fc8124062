namespace Brenvale.Server;

/// <summary>What is stored of a player's expeditions on one day.</summary>
internal sealed class MysteryState
{
    /// <summary>The game has asked for this day's tasks.</summary>
    public bool IsKnown { get; set; }

    /// <summary>By the kind of the tasks.</summary>
    public Dictionary<int, MysteryDay> Days { get; set; } = [];

    public MysteryDay DayOf(int kind)
    {
        if (!Days.TryGetValue(kind, out var day)) Days[kind] = day = new();
        return day;
    }
}

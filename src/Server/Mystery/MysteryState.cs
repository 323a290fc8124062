namespace Brenvale.Server;

/// <summary>What is stored of a player's expeditions: those of one day.</summary>
internal sealed class MysteryState
{
    public const string Name = "mystery";

    /// <summary>The game has asked for this day's tasks.</summary>
    public bool IsKnown { get; set; }

    /// <summary>By the kind of the tasks.</summary>
    public Dictionary<int, MysteryDay> Days { get; set; } = [];

    public static MysteryState Of(Player player) => player.Note<MysteryState>(Name);

    public void Keep(Player player) => player.Keep(Name, this);

    public MysteryDay DayOf(int kind)
    {
        if (!Days.TryGetValue(kind, out var day)) Days[kind] = day = new();
        return day;
    }
}

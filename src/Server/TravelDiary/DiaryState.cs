namespace Brenvale.Server;

/// <summary>What is stored of a player's travel diary. It outlasts the rounds.</summary>
internal sealed class DiaryState
{
    /// <summary>The player has opened the diary: what was done before does not count.</summary>
    public bool IsOpen { get; set; }

    public int Miles { get; set; }

    /// <summary>The count of each task type since its chain began.</summary>
    public Dictionary<int, int> Done { get; set; } = [];

    /// <summary>The day of <see cref="DoneToday"/>, <see cref="BuiltToday"/> and <see cref="ClaimedToday"/>.</summary>
    public int Day { get; set; }

    public Dictionary<int, int> DoneToday { get; set; } = [];

    /// <summary>A replay counts, but each model once a day.</summary>
    public List<int> BuiltToday { get; set; } = [];

    public List<int> ClaimedToday { get; set; } = [];

    public List<int> Claimed { get; set; } = [];

    /// <summary>The rewards that were taken.</summary>
    public List<int> Taken { get; set; } = [];

    public static DiaryState Of(Player player, string name)
    {
        var today = DailyAllowance.Today(player);
        var state = OtherPeriod.Note<DiaryState>(player, name, today.Number, kept => kept.Day,
            nameof(Day), nameof(DoneToday), nameof(BuiltToday), nameof(ClaimedToday));
        if (!today.Holds(state.Day))
            (state.Day, state.DoneToday, state.BuiltToday, state.ClaimedToday) = (today.Number, [], [], []);
        return state;
    }
}

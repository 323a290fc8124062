namespace Brenvale.Server;

/// <summary>What a player did on one day for the travel diary.</summary>
internal sealed class DiaryDay
{
    /// <summary>By task type.</summary>
    public Dictionary<int, int> DoneToday { get; set; } = [];

    /// <summary>A replay counts, but each model once a day.</summary>
    public List<int> BuiltToday { get; set; } = [];

    public List<int> ClaimedToday { get; set; } = [];
}

namespace Brenvale.Server;

/// <summary>What is stored of a player's travel diary. It outlasts the rounds.</summary>
internal sealed class DiaryState
{
    /// <summary>The player has opened the diary: what was done before does not count.</summary>
    public bool IsOpen { get; set; }

    public int Miles { get; set; }

    /// <summary>The count of each task type since its chain began.</summary>
    public Dictionary<int, int> Done { get; set; } = [];

    public ByPeriod<DiaryDay> Days { get; set; } = [];

    public List<int> Claimed { get; set; } = [];

    /// <summary>The rewards that were taken.</summary>
    public List<int> Taken { get; set; } = [];
}

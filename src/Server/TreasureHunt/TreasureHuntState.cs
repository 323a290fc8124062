using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is stored of a player in one treasure hunt, beside the goods.</summary>
internal sealed class TreasureHuntState
{
    /// <summary>From 1; 0 before the player has entered.</summary>
    public int Floor { get; set; }

    public List<TreasureHuntCaseData> Cells { get; set; } = [];

    public bool IsFinished { get; set; }

    /// <summary>The scores of the floor's challenges that were tried, by cell.</summary>
    public Dictionary<int, int> Scores { get; set; } = [];

    /// <summary>The cell of the started attempt whose result has not come yet.</summary>
    public int? Attempt { get; set; }
}

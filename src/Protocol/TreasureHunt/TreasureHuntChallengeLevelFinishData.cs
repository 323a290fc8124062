namespace Brenvale.Protocol;

/// <summary>A challenge after an attempt.</summary>
public sealed class TreasureHuntChallengeLevelFinishData : IGoodsTotals
{
    public int levelId;
    public int totalScore;

    /// <summary>The score before this attempt.</summary>
    public int preScore;
    public int goalScore;

    /// <summary>The best building by hand, in thousandths.</summary>
    public int operateScore;
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<TreasureHuntCaseUpdateData> caseDataList = [];
    public int openState;
}

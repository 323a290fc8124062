namespace Brenvale.Protocol;

/// <summary>The whole hunt of a player. Only the two reward lists tell what the request has given.</summary>
public sealed class TreasureHuntConfigData : IGoodsTotals
{
    public int id;

    /// <summary>Milliseconds.</summary>
    public long resTimes;
    public int openState;

    // Milliseconds.
    public long startTime;
    public long endTime;
    public int redPoint;

    /// <summary>From 1.</summary>
    public int floorId;
    public int isFinish;

    /// <summary>The cell that the request was about, and what opened it.</summary>
    public int pos;
    public TreasureHuntUseType useType;
    public List<TreasureHuntCaseData> caseDataList = [];

    /// <summary>The totals of energy, props and coins.</summary>
    public List<CBagItem> bagItemList = [];

    List<CBagItem> IGoodsTotals.changeItemList => bagItemList;

    /// <summary>The props on offer.</summary>
    public List<TreasureHuntBuyCasePropData> caseGoodsIdList = [];
    public List<TreasureHuntCaseRewardData> rewardList = [];
    public List<CBagItem> vipRewardList = [];
}

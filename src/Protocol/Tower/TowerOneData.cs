namespace Brenvale.Protocol;

/// <summary>One tower. Times are seconds, the time left is milliseconds.</summary>
public sealed class TowerOneData : IGoodsTotals
{
    public int id;
    public TowerAttributeValue towerTypeId;
    public long resTimes;
    public int openState;
    public long startActivityTime;
    public long endActivityTime;

    /// <summary>A step of the token exchange can be taken.</summary>
    public bool redBool;

    /// <summary>What the next ticket costs.</summary>
    public List<CBagItem> freeItemList = [];
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The first three players.</summary>
    public List<TowerRankListItemData> towerRankData = [];
    public int consumeTickets;

    /// <summary>The tickets that can be bought in a day, and that were.</summary>
    public int totalTicketsSum;
    public int ticketsBuySum;
    public List<TowerLevel> towerLevelList = [];
    public int lostRedPoint;

    /// <summary>1 when no reward waits.</summary>
    public int lostAllReward;
    public List<TowerAchieve> towerAchieveList = [];
    public PiggyBank? piggyBank;
}

namespace Brenvale.Protocol;

/// <summary>Rewards of floors that were paid.</summary>
public sealed class TowerRewardPaid : IGoodsTotals
{
    public TowerAttributeValue towerTypeId;
    public int towerId;

    /// <summary>The new total of what was paid.</summary>
    public CBagItem? tokenItem;

    /// <summary>What was paid.</summary>
    public CBagItem? rewardItem;
    public int redPoint;
    public int lostRedPoint;

    /// <summary>What is still to be had of the floor, as in <see cref="LostTowerLevel"/>.</summary>
    public int status;

    /// <summary>The floors whose status has changed.</summary>
    public List<LostTowerLevel> towerLevelList = [];

    /// <summary>1 when no reward waits any more.</summary>
    public int allRewardFlag;
    public List<CBagItem> changeItemList { get; set; } = [];
    public PiggyBank? piggyBank;
    public GetTowerLevelRewardType type;
}

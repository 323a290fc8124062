namespace Brenvale.Protocol;

/// <summary>What is left of a result's rewards after one was taken.</summary>
public class GetLevelRewardData : IGoodsTotals
{
    public int cityId;
    public int levelId;
    public GetLevelRewardType type;

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
    public int isVip;

    /// <summary>The coins are still to be taken.</summary>
    public bool getCoin;
    public TreasureBoxState getBox;

    /// <summary>The boxes since the last golden one, itself included.</summary>
    public int blueBoxTimes;

    /// <summary>What was paid: 1 for coins, 3 for the box.</summary>
    public List<GetLevelRewardType> rewardTypeList = [];
}

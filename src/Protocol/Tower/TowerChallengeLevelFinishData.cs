namespace Brenvale.Protocol;

/// <summary>The result of a floor.</summary>
public sealed class TowerChallengeLevelFinishData : IGoodsTotals
{
    public TowerAttributeValue towerTypeId;
    public int towerId;
    public int score;
    public bool success;

    /// <summary>What the plain reward holds.</summary>
    public int towerToken;
    public int levelId;

    /// <summary>How many times the plain reward a video brings.</summary>
    public int awardSum;

    /// <summary>What a video brings in an attribute tower.</summary>
    public int adsTowerGold;
    public int rewardItemId;
    public List<CBagItem> changeItemList { get; set; } = [];
}

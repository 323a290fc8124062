namespace Brenvale.Protocol;

/// <summary>The states and counts after a plan was bought, or refused.</summary>
public sealed class BuyDrawResData : IGoodsTotals
{
    public int furnitureId;
    public int buyType;
    public FurnitureStateDate furnitureData = new();
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<HomeLevelReward> homeLevelRewardList = [];
    public List<FurnitureStateDate> furnitureStateDateList = [];
}

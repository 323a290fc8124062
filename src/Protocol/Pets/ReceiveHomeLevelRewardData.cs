namespace Brenvale.Protocol;

/// <summary>The rewards of the levels after one was taken, or refused.</summary>
public sealed class ReceiveHomeLevelRewardData : IGoodsTotals
{
    public int level;
    public List<HomeLevelReward> homeLevelRewardList = [];
    public List<FurnitureStateDate> furnitureStateDateList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
}

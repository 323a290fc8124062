namespace Brenvale.Protocol;

/// <summary>The answer to a gift box that was taken.</summary>
public sealed class AdventureDailyGiftData : IGoodsTotals
{
    public int redPoint;
    public int id;
    public int type;
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<AdventureGift> allGiftList = [];
}

namespace Brenvale.Protocol;

/// <summary>The answer to a gift box that was taken.</summary>
public sealed class AdventureDailyGiftData
{
    public int redPoint;
    public int id;
    public int type;
    public List<CBagItem> changeItemList = [];
    public List<AdventureGift> allGiftList = [];
}

namespace Brenvale.Protocol;

/// <summary>A city's gifts after one was taken.</summary>
public class CityGiftPackData : IGoodsTotals
{
    public int cityId;
    public int giftId;
    public StarGiftStatus status;

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<StarGift> starGifts = [];

    /// <summary>What the gift held.</summary>
    public List<CBagItem> receiveItemList = [];
}

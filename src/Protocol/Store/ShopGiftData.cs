namespace Brenvale.Protocol;

/// <summary>The funds, or the one that was claimed.</summary>
public class ShopGiftData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<GiftTypeData> giftType = [];
}

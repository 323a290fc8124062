namespace Brenvale.Protocol;

/// <summary>The funds, or the one that was claimed.</summary>
public class ShopGiftData
{
    public List<CBagItem> changeItemList = [];
    public List<GiftTypeData> giftType = [];
}

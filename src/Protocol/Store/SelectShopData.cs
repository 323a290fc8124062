namespace Brenvale.Protocol;

/// <summary>The rows of a shop, or the row that was bought.</summary>
public class SelectShopData : IGoodsTotals
{
    public List<ShopItemData> itemList = [];
    public List<CBagItem> changeItemList { get; set; } = [];
    public int type;
}

namespace Brenvale.Protocol;

/// <summary>The rows of a shop, or the row that was bought.</summary>
public class SelectShopData
{
    public List<ShopItemData> itemList = [];
    public List<CBagItem> changeItemList = [];
    public int type;
}

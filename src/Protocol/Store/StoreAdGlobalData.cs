namespace Brenvale.Protocol;

/// <summary>The ad shop, or what a claim changed of it.</summary>
public class StoreAdGlobalData
{
    public int shopId;
    public List<CBagItem> changeItemList = [];
    public List<StoreAdItem> itemList = [];
}

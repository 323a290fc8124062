namespace Brenvale.Protocol;

/// <summary>The ad shop, or what a claim changed of it.</summary>
public class StoreAdGlobalData : IGoodsTotals
{
    public int shopId;
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<StoreAdItem> itemList = [];
}

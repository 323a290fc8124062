namespace Brenvale.Protocol;

/// <summary>The new totals after props were bought.</summary>
public class BuyItemResData
{
    public int itemId;
    public List<CBagItem> changeItemList = [];
}

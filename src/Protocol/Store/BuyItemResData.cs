namespace Brenvale.Protocol;

/// <summary>The new totals after props were bought.</summary>
public class BuyItemResData : IGoodsTotals
{
    public int itemId;
    public List<CBagItem> changeItemList { get; set; } = [];
}

namespace Brenvale.Protocol;

/// <summary>The adventure shop.</summary>
public sealed class AdventureShopData : IGoodsTotals
{
    public int redPoint;

    /// <summary>New totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];
    public List<AdventureShopItemData> itemList = [];

    /// <summary>The entry that was just traded.</summary>
    public int shopId;
}

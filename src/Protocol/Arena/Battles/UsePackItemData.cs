namespace Brenvale.Protocol;

/// <summary>The goods that were spent, with the new counts.</summary>
public sealed class UsePackItemData : IGoodsTotals
{
    public int useItemId;
    public List<CBagItem> changeItemList { get; set; } = [];
}

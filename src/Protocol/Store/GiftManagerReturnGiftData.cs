namespace Brenvale.Protocol;

/// <summary>The new totals after the return pack was claimed.</summary>
public class GiftManagerReturnGiftData : IGoodsTotals
{
    public List<CBagItem> changeItemList { get; set; } = [];
}

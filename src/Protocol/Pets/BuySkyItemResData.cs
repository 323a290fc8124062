namespace Brenvale.Protocol;

/// <summary>The counts after a sky was bought, or refused.</summary>
public sealed class BuySkyItemResData : IGoodsTotals
{
    public int id;
    public List<CBagItem> changeItemList { get; set; } = [];
}

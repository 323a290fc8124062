namespace Brenvale.Protocol;

/// <summary>Energy, a hammer or an eye for diamonds; after a purchase also what was bought.</summary>
public sealed class TreasureHuntBuyCasePropData : IGoodsTotals
{
    /// <summary>The goods team that is sold.</summary>
    public int caseGoodsId;
    public List<CBagItem> obtainItemList = [];

    /// <summary>The price of one.</summary>
    public List<CBagItem> consumeItemList = [];

    /// <summary>The new totals.</summary>
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The energy in one.</summary>
    public int energySum;
}

namespace Brenvale.Protocol;

/// <summary>The goods after an attempt was paid.</summary>
public sealed class TreasureHuntCostPowerData : IGoodsTotals
{
    public int openState;
    public List<CBagItem> changeItemList { get; set; } = [];
}

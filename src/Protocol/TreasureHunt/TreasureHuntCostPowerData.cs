namespace Brenvale.Protocol;

/// <summary>The goods after an attempt was paid.</summary>
public sealed class TreasureHuntCostPowerData
{
    public int openState;
    public List<CBagItem> changeItemList = [];
}

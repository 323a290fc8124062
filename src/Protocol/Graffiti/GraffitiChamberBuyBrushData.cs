namespace Brenvale.Protocol;

/// <summary>The answer to a bought brush.</summary>
public sealed class GraffitiChamberBuyBrushData
{
    public int openState;
    public int brushTotalNum;

    /// <summary>The brushes that were bought so far.</summary>
    public int buyCount;

    /// <summary>Coins for the next one.</summary>
    public int brushBuyPrice;
    public int diamond = -1;
    public int coin = -1;
}

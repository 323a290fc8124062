namespace Brenvale.Protocol;

/// <summary>The answer to a purchase of dice: the new totals and the next prices.</summary>
public sealed class AdventureBuyDiceData : IGoodsTotals
{
    public int redPoint;
    public int type;
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>The dice that were bought singly so far.</summary>
    public int buyCount;
    public int generalDicePrice;
    public int generalDiceVipPrice;
    public AdventureComeOnPack riskTourismComeonPack = new();
}

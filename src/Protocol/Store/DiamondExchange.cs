namespace Brenvale.Protocol;

/// <summary>What diamonds buy at any time: the game offers it, and the server sells nothing else in a payment.</summary>
public static class DiamondExchange
{
    public const int CoinsPerDiamond = 200;

    public static readonly DiamondPack SmallTips = new(Tip, 2, 29), LargeTips = new(Tip, 15, 200);
    public static readonly DiamondPack SmallTime = new(ExtraTime, 10, 100), LargeTime = new(ExtraTime, 25, 200);

    private const int Coin = 2, Tip = 3, ExtraTime = 4;

    /// <summary>Whether that many diamonds buy the goods.</summary>
    public static bool Sells(CBagItem goods, int diamonds) => goods.itemId == Coin
        ? goods.itemNum <= (long)diamonds * CoinsPerDiamond
        : new[] { SmallTips, LargeTips, SmallTime, LargeTime }.Contains(new(goods.itemId, goods.itemNum, diamonds));
}

using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Adopts the counts that the server sends.</summary>
public static class DrawGoods
{
    public static int CountOf(GoodsType goods) => PlayerDataManager.Instance.GetGoods(goods);

    /// <summary>A negative count was not sent, and changes nothing.</summary>
    public static void Adopt(GoodsType goods, long count, int scene = 0)
    {
        if (count >= 0 && count != CountOf(goods)) PlayerDataManager.Instance.SetGoods(goods, (int)Math.Min(count, int.MaxValue), scene);
    }

    /// <summary>The tickets, coins, diamonds and levels of a gacha's state.</summary>
    public static void Adopt(DrawData state, GoodsType ticket)
    {
        Adopt(ticket, state.itemNum);
        Adopt(GoodsType.Coin, state.coin);
        Adopt(GoodsType.Diamond, state.diamond);
        PrizeBooking.UnlockMissing(state.ownedLevels);
    }
}

using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Books what one request takes and gives, and lists the new totals for its reply.</summary>
internal sealed class Bill(Player player)
{
    private readonly SortedSet<int> touched = [];

    public List<CBagItem> Totals => [.. touched.Select(player.Goods.Total)];

    /// <summary>The refusal after a failed payment, which tells the player's true counts.</summary>
    public Reply<object> Shortage => new(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH,
        touched.Select(type => new GoodsSynInitItem { type = type, values = player.Goods.Count(type) }).ToList());

    public void Give(int type, int count)
    {
        touched.Add(type);
        player.Goods.Add(type, count);
    }

    public bool Pay(int type, int count)
    {
        touched.Add(type);
        return player.Goods.Spend(type, count);
    }

    /// <summary>Sells goods: false when the player lacks the price.</summary>
    public bool Sell(CBagItem price, List<CBagItem> goods)
    {
        if (!Pay(price.itemId, price.itemNum)) return false;

        Deliver(goods);
        return true;
    }

    /// <summary>Gives goods that were paid for.</summary>
    public void Deliver(List<CBagItem> goods)
    {
        RequireRoom(goods);
        goods.ForEach(item => Give(item.itemId, item.itemNum));
    }

    /// <summary>
    /// Refuses who could not keep all of these goods. Every sale asks, because the ledger drops what is above its cap.
    /// </summary>
    public void RequireRoom(List<CBagItem> goods)
    {
        if (goods.Exists(item => player.Goods.Count(item.itemId) > GoodsLedger.Most - item.itemNum))
            throw new RefusedException(NetWorkErrorCode.INVALID_PARAM);
    }

    /// <summary>Gives coins for all that the player has of a kind.</summary>
    public void TurnIntoCoins(int type, double coinsEach)
    {
        var count = player.Goods.Count(type);
        if (count == 0) return;

        Pay(type, count);
        Give(Goods.Coin, (int)Math.Min(count * coinsEach, GoodsLedger.Most));
    }

    /// <summary>Takes the ad ticket that replaced a video, if the request names one.</summary>
    /// <param name="isReported">The game itself reports that the video was watched, as it does for most rewards.</param>
    public bool PayForVideo(int costAds, bool isReported = true)
    {
        if (costAds == 1 && !Pay(Goods.AdTicket, 1)) return false;
        if (costAds == 1 || !isReported) player.Did(PlayerAct.WatchVideo);
        return true;
    }
}

/*
 * Answers the player's balances, takes payments in any kind of goods, and sells configured items
 * for diamonds. Spend checks the amount and then the offer before Bill takes the price and hands
 * over the gains. BuyItem tries the graffiti packs first and then the price table. Replies read
 * the ledger after the change, and a refused Spend carries the unchanged count with its error
 * code.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Takes payments.</summary>
internal sealed class GoodsOperationMessages : IMessages
{
    private const string GameId = "1029";

    public void Map(MessageRoutes routes)
    {
        routes.On("checkorder/resource/operation?operation=10001", Diamonds);
        routes.On("checkorder/resource/operation?operation=10002", Spend);
        routes.On("checkorder/resource/diamondBuyItem", BuyItem);
    }

    private static Reply<RewardedGoodsData> Diamonds(Player player) => Counts(player);

    private static Reply<object> Spend(Player player, GoodsSynCostData request)
    {
        var type = request.costType;
        // IsAmount accepts 0, so the lower bound of 1 needs its own test. IsAmount adds the upper
        // bound, GoodsLedger.Most, and a kind above 0.
        if (request.costNum < 1 || !GoodsMessages.IsAmount(type, request.costNum))
            return new Reply<object>(NetWorkErrorCode.USER_DIAMOND_COSTNUMERR, Left(player, type));

        var gains = request.addResourceBodyList.ConvertAll(item => StoreGoods.Item(item.type, item.values));
        // A request without gains is a plain spend and passes for any kind of goods. A single gain
        // must be paid in diamonds and be sold by DiamondExchange at this cost. Two or more gains
        // are refused.
        var isSold = gains switch
        {
            [] => true,
            [var goods] => type == Goods.Diamond && goods.itemNum >= 0 && DiamondExchange.Sells(goods, request.costNum),
            _ => false,
        };
        if (!isSold) return new Reply<object>(NetWorkErrorCode.INVALID_PARAM, Left(player, type));

        if (!new Bill(player).Sell(StoreGoods.Item(type, request.costNum), gains))
        {
            // The data differs in shape: one result object for diamonds, a list of counts for
            // other goods. That is why the reply is typed as object.
            return type == Goods.Diamond
                ? new Reply<object>(NetWorkErrorCode.USER_DIAMOND_NOTENOUGH, Left(player, type))
                : new Reply<object>(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, Owned(player, type));
        }

        // Whoever takes goods in return has them, and the spend stays.
        if (gains.Count == 0) player.Change = new(new() { [type] = -request.costNum });
        return new Reply<object>(NetWorkErrorCode.OK, Left(player, type));
    }

    private static Reply<GoodsBuyItemResult> BuyItem(Player player, GoodsBuyItemData request)
    {
        // Any answer other than null ends the request here, before the price table is read. Null
        // means that the id is looked up as an ordinary item.
        if (GraffitiMessages.BuyPack(player, request.id) is { } pack) return pack;

        // An id without a row and a row without a price both end as 0 and are refused, so a gap in
        // the table never gives an item for free.
        var price = player.Tables.Rows<DiamondItemPrice_DiamondItemPrice>().Find(row => row.Id == request.id)?.CostDiamond ?? 0;
        if (price <= 0) return NetWorkErrorCode.RECHANGE_NoConfigDATA;
        // Paying comes before giving: when the diamonds do not suffice, the method returns before
        // the kit is handed over.
        if (!player.Goods.Spend(Goods.Diamond, price)) return NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;

        WorkShopModel.GiveBoughtKit(player, request.id);
        return new GoodsBuyItemResult { id = request.id, diamond = player.Goods.Count(Goods.Diamond) };
    }

    /// <summary>The counts that the game adopts after a reward.</summary>
    internal static RewardedGoodsData Counts(Player player, DateTimeOffset? rewarded = null) => new()
    {
        diamond = player.Goods.Count(Goods.Diamond),
        coin = player.Goods.Count(Goods.Coin),
        tip = player.Goods.Count(Goods.Tip),
        lastRewardTime = rewarded?.ToUnixTimeMilliseconds() ?? 0,
    };

    /// <summary>
    /// Reads the count when called, so after a sale it is what is left, and after a refusal what
    /// the player still has.
    /// </summary>
    private static GoodsCostResult Left(Player player, int type) => new()
    {
        gameid = GameId,
        userId = player.UserId.ToString(CultureInfo.InvariantCulture),
        costType = type,
        finalNum = player.Goods.Count(type),
    };

    private static List<GoodsSynInitItem> Owned(Player player, int type) => [new() { type = type, values = player.Goods.Count(type) }];
}

/*
 * Answers the store's requests that are paid with videos, ad tickets or a listed price. Goods
 * change hands through StoreGoods.Trade, which answers the new totals, or null when the player
 * cannot pay. What a day limits is counted by PurchaseCount under the player's current day, so the
 * limits start afresh with each day. Counts that the game sends have to pass IsCount before a
 * price is worked out from them. The time without ads is not stored, but worked out from the
 * receipts.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What is paid with videos, ad tickets or a listed price, and the bought time without ads.</summary>
internal sealed class AdShopMessages : IMessages
{
    private const int VideoCoinsRule = 7;
    private const int GiftsPerDayCondition = 4;
    private const string VideoCoinsNote = "adShop/videoCoins";
    private const int LimitedRemoveAdsProduct = 131;
    private const int TooFewDiamondsForTickets = 328;

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.STORE_AD_GLOABLE_MESSAGE, List);
        routes.On(NetMessageId.STORE_AD_RECEIVE_MESSAGE, Claim);
        routes.On(NetMessageId.STORE_AD_REWARD_GOODS, ClaimVideoCoins);
        routes.On(NetMessageId.COST_ADS_ITEM, SpendTickets);
        routes.On(NetMessageId.BUY_ADS_ITEM, BuyTickets);
        routes.On(NetMessageId.SHOP_BUY_ITEM, BuyItem);
        routes.On(NetMessageId.REMOVEADS_QUERYDATA, LimitedRemoveAdsEnd);
    }

    private static Reply<StoreAdGlobalData> List(Player player) =>
        new StoreAdGlobalData { itemList = StoreRules.Of(player).AdShop.ConvertAll(row => StateOf(player, row)) };

    private static Reply<StoreAdGlobalData> Claim(Player player, StoreAdReceiveReqData request)
    {
        if (StoreRules.Of(player).AdShop.Find(row => row.id == request.shopId) is not { } row) return NetWorkErrorCode.INVALID_PARAM;
        if (StateOf(player, row).surplusSum < 1) return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;

        // Without a ticket the price is null, and the trade only adds the goods.
        var price = request.costAds == 1 ? StoreGoods.Item(Goods.AdTicket, 1) : null;
        if (StoreGoods.Trade(player, price, [StoreGoods.Item(row.goodsId, row.sum)]) is not { } totals)
            return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        // Counted only after the trade, so that a player without a ticket does not lose one of the
        // day's claims.
        PurchaseCount.Add(player, NoteName(row), player.Today);
        player.Did(PlayerAct.TakeStoreVideoGoods);
        // A ticket takes the place of a video, so it is noted as one. A claim without a ticket
        // notes only TakeStoreVideoGoods here.
        if (price is not null) player.Did(PlayerAct.WatchVideo);
        return new StoreAdGlobalData { shopId = row.id, changeItemList = totals, itemList = [StateOf(player, row)] };
    }

    private static string NoteName(StoreAdItem row) => $"adShop/{row.id}";

    /// <summary>
    /// Builds a new row, because the table's own row must not take on one player's numbers. With a
    /// totalSum of 5 and 2 claims today, surplusSum is 3.
    /// </summary>
    private static StoreAdItem StateOf(Player player, StoreAdItem row) => new()
    {
        id = row.id,
        goodsId = row.goodsId,
        sum = row.sum,
        totalSum = row.totalSum,
        surplusSum = row.totalSum - PurchaseCount.Read(player, NoteName(row), player.Today),
    };

    private static Reply<StoreAdRewardGoodsData> ClaimVideoCoins(Player player, StoreAdRewardGoodsReqData request)
    {
        if (request.id != VideoCoinsRule) return NetWorkErrorCode.INVALID_PARAM;
        var rule = player.Tables.Rows<IaaConfig_IaaConfig>().Find(row => row.Id == request.id);
        if (PurchaseCount.Read(player, VideoCoinsNote, player.Today) >= DailyLimit(rule))
            return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;

        PurchaseCount.Add(player, VideoCoinsNote, player.Today);
        var content = rule?.GetContent ?? "";
        // The last number of the rule's content is the amount; if that is not above 0, the amount
        // of the store rules counts.
        var coins = StoreGoods.Numbers(content, '_', ',')[^1] is > 0 and var listed ? listed : StoreRules.Of(player).VideoCoins;
        return new StoreAdRewardGoodsData { changeItemList = StoreGoods.Add(player, [StoreGoods.Item(Goods.Coin, coins)]) };
    }

    /// <summary>
    /// The two columns are parallel lists: types 2 and 4 with values 10 and 5 give a limit of 5,
    /// the value beside type 4. Without that type, or without a rule, there is no limit.
    /// </summary>
    private static int DailyLimit(IaaConfig_IaaConfig? rule) => StoreGoods.Numbers(rule?.ConditionType, '_', ',')
        .Zip(StoreGoods.Numbers(rule?.ConditionVal, '_', ','))
        .FirstOrDefault(condition => condition.First == GiftsPerDayCondition, (First: 0, Second: int.MaxValue)).Second;

    private static Reply<CostAdTicketData> SpendTickets(Player player, CostAdTicketReqData request)
    {
        if (!IsCount(request.num)) return NetWorkErrorCode.INVALID_PARAM;
        // Nothing is given in return, so the trade only takes the tickets. However many they are,
        // one video is noted.
        if (StoreGoods.Trade(player, StoreGoods.Item(Goods.AdTicket, request.num), []) is not { } totals)
            return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;

        player.Did(PlayerAct.WatchVideo);
        return new CostAdTicketData { type = request.type, scene = request.scene, num = request.num, changeItemList = totals };
    }

    private static Reply<BuyAdTicketData> BuyTickets(Player player, BuyAdTicketReqData request)
    {
        if (!IsCount(request.num)) return NetWorkErrorCode.INVALID_PARAM;
        var price = StoreGoods.Item(Goods.Diamond, request.num * StoreTerms.AdTicketPrice);
        // The refusal carries the diamonds that the server has for the player, unlike the other
        // refusals here.
        if (StoreGoods.Trade(player, price, [StoreGoods.Item(Goods.AdTicket, request.num)]) is not { } totals)
            return new(TooFewDiamondsForTickets, new() { changeItemList = [player.Goods.Total(Goods.Diamond)] });
        return new BuyAdTicketData { changeItemList = totals };
    }

    /// <summary>The goods table holds the only price: the towers and championships list their props from it.</summary>
    private static Reply<BuyItemResData> BuyItem(Player player, BuyItemReq request)
    {
        // BuyType is the id of the goods to pay with. A row where it or the price is not above 0
        // is not for sale.
        if (!IsCount(request.itemNum)
            || player.Tables.Rows<Goods_GoodsItem>().Find(row => row.Id == request.itemId) is not { BuyType: > 0, BuyPrice: > 0 } row)
        {
            return NetWorkErrorCode.INVALID_PARAM;
        }

        // Multiplied as long, because a listed price can be large: 1,500,000,000 times 2 would
        // wrap to a negative int. The price stops at int.MaxValue instead.
        var price = StoreGoods.Item(row.BuyType, (int)Math.Min((long)row.BuyPrice * request.itemNum, int.MaxValue));
        if (StoreGoods.Trade(player, price, [StoreGoods.Item(row.Id, request.itemNum)]) is not { } totals)
            return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;
        return new BuyItemResData { itemId = row.Id, changeItemList = totals };
    }

    private static Reply<StoreRemoveAdsData> LimitedRemoveAdsEnd(Player player)
    {
        var length = (long)TimeSpan.FromDays(StoreTerms.AdFreeDays).TotalMilliseconds;
        // Purchases add up, oldest first: each starts at its own moment or at the end so far,
        // whichever is later. If one lasted 30 days, purchases on days 1 and 11 would end on day
        // 61, and those on days 1 and 50 on day 80. Without a receipt the end is 0.
        return new StoreRemoveAdsData
        {
            adsExpireTime = new Receipts(player).Of(LimitedRemoveAdsProduct)
                .Aggregate(0L, (end, receipt) => Math.Max(end, receipt.Moment.ToUnixTimeMilliseconds()) + length),
        };
    }

    /// <summary>
    /// The upper bound also limits the product in BuyTickets, which is worked out in int.
    /// </summary>
    private static bool IsCount(int count) => count > 0 && count <= StoreTerms.MostAtOnce;
}

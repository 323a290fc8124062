/*
 * Gives out the sale gifts and the pack for returning players. The BuyType of a gift decides how
 * it is paid: product gifts use up a booked receipt, while those for a video, coins or diamonds
 * count against a daily limit. Claim settles this before it trades the price for the goods.
 * CanClaim holds the rule for which receipt fits which gift, both for Claim and for
 * UnclaimedGifts, from which the receipt list is filled. The return pack depends on the visits
 * that are noted at each login.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The sale gifts and the free pack for returning players.</summary>
internal sealed class GiftMessages : IMessages
{
    private const int ForVideo = 1;
    private const int ForProduct = 2;
    private const int ForCoins = 3;
    private const int ForDiamonds = 4;
    private const int ForPushedProduct = 5;
    private const int ReturnPackId = 3;

    public void Map(MessageRoutes routes)
    {
        routes.AtLogin((player, _, _) => ReturnPack.NoteVisit(player));
        routes.On(NetMessageId.SALE_GIFT_CONFIG_DATA, List);
        routes.On(NetMessageId.SALE_GIFT_REWARD_DATA, Claim);
        routes.On(NetMessageId.SYSTEM_RETURN_GIFT, ClaimReturnPack);
    }

    /// <summary>The id of the gift that each receipt has paid for, if its goods are still to be claimed.</summary>
    internal static List<int> UnclaimedGifts(Player player, IEnumerable<Receipt> receipts) =>
    [
        .. receipts.SelectMany(receipt => player.Tables.Rows<GiftBagSales_GiftBagSale>()
            .Where(gift => gift.IsRemove == 0 && CanClaim(player, gift, receipt)).Take(1).Select(gift => gift.Id)),
    ];

    private static Reply<SaleGiftConfigData> List(Player player) =>
        new SaleGiftConfigData { configList = player.Tables.Rows<GiftBagSales_GiftBagSale>().ConvertAll(SaleGiftData.Of) };

    /// <summary>Refusals carry data too: without it the dialog would offer a retry.</summary>
    private static Reply<SaleGiftRewardData> Claim(Player player, SaleGiftRewardReqData request)
    {
        var data = new SaleGiftRewardData { id = request.id };
        if (player.Tables.Rows<GiftBagSales_GiftBagSale>().Find(row => row.Id == request.id) is not { IsRemove: 0 } gift)
            return new(NetWorkErrorCode.RECHANGE_NoConfigDATA, data);

        var team = gift.RewardId;
        if (gift.BuyType is ForProduct or ForPushedProduct)
        {
            var receipts = new Receipts(player);
            // Receipts come oldest first, so the oldest one that fits pays.
            if (receipts.All().Find(paid => CanClaim(player, gift, paid)) is not { } receipt)
                return new(NetWorkErrorCode.BUSINESS_ERROR, data);
            // Uses the receipt up, so that it pays for one gift only.
            receipts.Claim(receipt);
            // A gift without a reward team gives that of the bought product. The receipt has to
            // tell which one, because a pushed gift can fit several products.
            if (team < 1) team = ReceiptMessages.ProductOf(player, receipt.Product)!.RewardID;
        }
        else if (!CountPurchase(player, gift))
        {
            return new(NetWorkErrorCode.REACH_MAX_LIMITED, data);
        }

        var rewards = StoreGoods.Team(player, team);
        if (StoreGoods.Trade(player, PriceOf(gift), rewards) is not { } totals)
            return new(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, data);

        data.rewardList = rewards.ConvertAll(item => new SaleGiftRewardItemData { goodId = item.itemId, goodSum = item.itemNum });
        data.changeItemList = totals;
        return data;
    }

    /// <summary>
    /// Null for videos and products: the trade then takes nothing, as a product was paid for with
    /// its receipt.
    /// </summary>
    private static CBagItem? PriceOf(GiftBagSales_GiftBagSale gift) => gift.BuyType switch
    {
        ForCoins => StoreGoods.Item(Goods.Coin, gift.BuyVar),
        ForDiamonds => StoreGoods.Item(Goods.Diamond, gift.BuyVar),
        _ => null,
    };

    /// <summary>The game shows a gift again through other gifts of its type, so a day allows the showings of them all.</summary>
    private static bool CountPurchase(Player player, GiftBagSales_GiftBagSale gift)
    {
        // Three gifts of one type with a CycleLimit of 1 each make a limit of 3. The purchases are
        // counted by the id of this gift alone.
        var limit = player.Tables.Rows<GiftBagSales_GiftBagSale>().Where(row => row.GiftType == gift.GiftType).Sum(row => row.CycleLimit);
        var (name, today) = ($"saleGift/{gift.Id}", player.Today);
        // A BuyType that is none of these is refused like a reached limit.
        if (gift.BuyType is not (ForVideo or ForCoins or ForDiamonds) || PurchaseCount.Read(player, name, today) >= limit) return false;
        PurchaseCount.Add(player, name, today);
        return true;
    }

    /// <summary>
    /// BuyVar changes its meaning with BuyType: a product id for ForProduct, a scene for
    /// ForPushedProduct, and an amount in PriceOf.
    /// </summary>
    private static bool CanClaim(Player player, GiftBagSales_GiftBagSale gift, Receipt receipt) => !receipt.IsClaimed && gift.BuyType switch
    {
        ForProduct => receipt.Product == gift.BuyVar,
        ForPushedProduct => IsPushed(player, gift.BuyVar, receipt.Product),
        _ => false,
    };

    /// <summary>
    /// The bought product fits when a push row of the same scene and product type names its PushId
    /// in one of the six columns.
    /// </summary>
    private static bool IsPushed(Player player, int scene, int productId) =>
        ReceiptMessages.ProductOf(player, productId) is { PushId: not "" } product
        && player.Tables.Rows<PlayerHierarchy_Push>().Exists(row => row.SceneId == scene && row.Type == product.Type
            && new[] { row.IceBreaking, row.Small, row.MediumAndSmall, row.Medium, row.LargeAndMedium, row.Large }
                .Contains(product.PushId));

    private static Reply<GiftManagerReturnGiftData> ClaimReturnPack(Player player)
    {
        // Take stores that the pack is gone before the goods are added, so a repeated request is
        // refused.
        if (!ReturnPack.Take(player)) return NetWorkErrorCode.COMBOS_QIRIGIFT_ERROR;

        var prizes = player.Tables.Rows<GiftPackage_GiftItem>().FindLast(pack => pack.Id == ReturnPackId)?.RelateDatas ?? "";
        // Prizes whose type has no goods id are dropped.
        var goods = GiftPrizes.Parse(prizes)
            .Select(prize => StoreGoods.Item(GiftPrizes.GoodsOf(prize.Type), prize.Count))
            .Where(item => item.itemId > 0);
        return new GiftManagerReturnGiftData { changeItemList = StoreGoods.Add(player, [.. goods]) };
    }
}

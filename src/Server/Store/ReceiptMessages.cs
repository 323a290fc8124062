/*
 * Books purchases and records what they granted. Book checks an order and adds its receipt, which
 * stays open until Settle adds the gains that the game reports and raises its rounds. List tells
 * the game which receipts are open, which lasting products are owned and which gifts can still be
 * claimed. Both Book and Settle can be repeated for the same order without granting twice.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The practice store's side of a purchase: books receipts and learns what they granted.</summary>
internal sealed class ReceiptMessages : IMessages
{
    private const int LongestOrderId = 64;
    private const int Lasting = 1;

    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.RECEIPT_BOOK, Book);
        routes.On(NetMessageId.RECEIPT_SETTLE, Settle);
        routes.On(NetMessageId.RECEIPT_LIST, List);
    }

    internal static PlayerHierarchy_Product? ProductOf(Player player, int id) =>
        player.Tables.Rows<PlayerHierarchy_Product>().Find(row => row.Id == id);

    private static Reply Book(Player player, ReceiptData order)
    {
        var receipts = new Receipts(player);
        if (order.orderId.Length is 0 or > LongestOrderId) return NetWorkErrorCode.INVALID_PARAM;
        // A repeated order is answered before the limits are checked, since its own receipt may
        // have used them up.
        if (receipts.Find(order.orderId) is { } booked)
            return booked.Product == order.product ? NetWorkErrorCode.OK : NetWorkErrorCode.INVALID_PARAM;

        if (ProductOf(player, order.product) is not { Status: 0, Handler: not ("Subscription" or "PriceOnly") } product)
            return NetWorkErrorCode.RECHANGE_NoConfigDATA;
        if (product.IsConsume == Lasting && receipts.Of(product.Id).Count > 0) return NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH;
        if (IsSoldOut(player, product.Id)) return NetWorkErrorCode.REACH_MAX_LIMITED;
        // Find sees only this player's receipts, so an order id taken by another player shows up
        // here. Rounding matters: 4.99 times 100 is about 498.99997 as a float, which a bare cast
        // would cut to 498.
        if (!receipts.Add(order.orderId, product.Id, (int)MathF.Round(product.Price * 100))) return NetWorkErrorCode.INVALID_PARAM;

        // Reached only with a new receipt, so a fund's first goods are given once.
        if (Fund.SoldAs(player, product.Id) is { } fund) StoreGoods.Add(player, StoreGoods.Team(player, fund.RewardFirstGoodsTeam));
        return NetWorkErrorCode.OK;
    }

    private static bool IsSoldOut(Player player, int product) =>
        Fund.All(player).Exists(fund => fund.Row.Price == product && !fund.CanBuy)
        || ShopRow.All(player).Exists(row => row.Product == product && row.IsSoldOut)
        || GachaShop.IsSoldOut(player, product)
        || StarChallenge.IsSoldOut(player, product)
        || ChampionshipPacks.IsSoldOut(player, product)
        || Festival.IsSoldOut(player, product)
        || Celebration.IsSoldOut(player, product);

    /// <summary>The game grants most products itself, so its gains are added: once for each round of a receipt, in any order.</summary>
    private static Reply<List<GoodsSynInitItem>> Settle(Player player, ReceiptSettlement settlement)
    {
        var receipts = new Receipts(player);
        if (receipts.Find(settlement.orderId) is not { } receipt || settlement.round is not (1 or 2)
            || !settlement.gains.TrueForAll(item => GoodsMessages.IsAmount(item.type, item.values)))
        {
            return NetWorkErrorCode.INVALID_PARAM;
        }

        // The mark can be made once for each order and round. A repeated settlement adds nothing,
        // but still gets the totals.
        if (player.Marks.Make($"receipt/{receipt.OrderId}/{settlement.round}"))
        {
            foreach (var gain in settlement.gains) player.Goods.Add(gain.type, gain.values);
            // When round 2 arrives before round 1, the receipt stays at 2.
            receipts.SetRounds(receipt, Math.Max(receipt.Rounds, settlement.round));
        }

        return player.Goods.All();
    }

    private static Reply<ReceiptListData> List(Player player)
    {
        var receipts = new Receipts(player).All();
        // Gifts are listed only for settled receipts, while lasting products count from the
        // booking on.
        return new ReceiptListData(
            [.. receipts.Where(receipt => receipt.Rounds == 0).Select(receipt => new ReceiptData(receipt.OrderId, receipt.Product))],
            [.. receipts.Select(receipt => receipt.Product).Where(id => ProductOf(player, id)?.IsConsume == Lasting)],
            GiftMessages.UnclaimedGifts(player, receipts.Where(receipt => receipt.Rounds > 0)));
    }
}

/*
 * Serves the item shop, the secret shop table and the funds. Map ties each message to a handler,
 * and the handlers keep no state of their own: they look up the row afresh, check it, book goods
 * through StoreGoods and answer with what changed. ShopRow counts purchases of the item shop,
 * while Unlock records the levels and forms bought in the secret shop. Describe fills the
 * activity's record from the same funds that ListFunds shows and ClaimFund pays.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The item shop, the funds and the mystery store.</summary>
internal sealed class ShopMessages() : ActivityMessages(ActivityOpenStateType.GiftReward)
{
    private const int Level = 1;
    private const int FirstForm = 2;
    private const int SecondForm = 3;

    public override void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.SELECT_SHOP_MESSAGE, ListRows);
        routes.On(NetMessageId.BUY_SHOP_MESSAGE, BuyRow);
        routes.On(NetMessageId.SHOP_EXCHANGE_MESSAGE, Exchange);
        routes.On(NetMessageId.BUY_SHOPGIFT_SELECT, ListFunds);
        routes.On(NetMessageId.BUY_SHOPGIFT, ClaimFund);
    }

    public override void Describe(
        Player player, Round round, OverAllActivityOpenStateRetDataConfig record, OverAllActivityOpenStateReqData request)
    {
        var funds = Fund.All(player);
        record.redPoint = funds.Exists(fund => fund.CanClaim) ? 1 : 0;
        record.isBuy = funds.Exists(fund => fund.WasBought) ? 1 : 0;
        // With no funds both flags above are 0, because Exists is false for an empty list, and
        // isRemove alone is 1.
        record.isRemove = funds.Count == 0 ? 1 : 0;
    }

    private static Reply<SelectShopData> ListRows(Player player, SelectShopReqData request) => new SelectShopData
    {
        type = request.type,
        itemList = [.. ShopRow.All(player).Where(item => item.Row.ShowType == request.type).Select(item => item.Data)],
    };

    private static Reply<SelectShopData> BuyRow(Player player, BuyShopReqData request)
    {
        // One code covers three cases: an id that is unknown or removed, a row without a price in
        // goods, and a row whose reward team yields nothing. Without the last check a player could
        // pay and receive nothing.
        if (ShopRow.All(player).Find(item => item.Row.Id == request.id) is not { Price: { } price, Reward.Count: > 0 } item)
            return NetWorkErrorCode.INVALID_PARAM;
        // Here the refusal carries the row, whose surplusSum is then 0.
        if (item.IsSoldOut) return new(NetWorkErrorCode.REACH_MAX_LIMITED, new() { type = item.Row.ShowType, itemList = [item.Data] });
        if (StoreGoods.Trade(player, price, item.Reward) is not { } totals) return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        // Counted only after Trade has succeeded, and before Data is read. Data is worked out at
        // each read, so the surplusSum in the answer already includes this purchase.
        item.CountPurchase();
        return new SelectShopData { type = item.Row.ShowType, itemList = [item.Data], changeItemList = totals };
    }

    private static Reply<ArenaShopExchangeData> Exchange(Player player, ShopExchangeReqData request)
    {
        // An unknown id and a price that isn't two positive numbers both end here. Trade takes a
        // null price to mean that the goods are free, so null must not get past this point.
        if (player.Tables.Rows<ShopConfig_SecretShop>().Find(row => row.Id == request.id) is not { } row
            || StoreGoods.Price(row.ItemPrice) is not { } price)
        {
            return NetWorkErrorCode.GOODS_NOT_IN_SHOP_NOTENOUGH;
        }

        // ItemType decides what ItemID means: a level for 1, a character for 2 or 3, and goods for
        // any other number.
        var isGoods = row.ItemType is not (Level or FirstForm or SecondForm);
        if (!isGoods && !Unlock(player, row)) return NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH;
        // An unlock passes an empty list, so that Trade takes the price and gives no goods.
        if (StoreGoods.Trade(player, price, isGoods ? [StoreGoods.Item(row.ItemID, 1)] : []) is not { } totals)
            return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        return new ArenaShopExchangeData
        {
            changeItemList = totals,
            charactor = row.ItemType is FirstForm or SecondForm ? Character.Find(player, row.ItemID)?.Info() : null,
            shopConfigId = row.Id,
            arenaShopBuyCount = new() { shopConfigId = row.ItemID, number = 1, totalBuyNum = 1 },
        };
    }

    /// <summary>False when the player has the level or form already.</summary>
    private static bool Unlock(Player player, ShopConfig_SecretShop row)
    {
        // Type 2 passes 0 to Grant and type 3 passes 1. If the character isn't found the result is
        // null, which isn't true, so the exchange is refused.
        if (row.ItemType != Level) return Character.Find(player, row.ItemID)?.Grant(row.ItemType - FirstForm) == true;

        var unlocks = Unlocks.Of(player);
        // Refusing a level that is already in the list makes Exchange return before Trade, so
        // nobody pays for it twice.
        if (unlocks.Levels.Exists(level => level.id == row.ItemID)) return false;
        unlocks.AddLevel(new() { id = row.ItemID, lockState = 1 });
        unlocks.Keep(player);
        return true;
    }

    private static Reply<ShopGiftData> ListFunds(Player player) =>
        new ShopGiftData { giftType = Fund.All(player).ConvertAll(fund => fund.Data) };

    private static Reply<ShopGiftData> ClaimFund(Player player, BuyShopGiftReqData request)
    {
        if (Fund.All(player).Find(fund => fund.Row.Id == request.id) is not { } fund) return NetWorkErrorCode.INVALID_PARAM;
        if (!fund.CanClaim) return NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR;
        // Initializers run in the order written, so TakeDay has been called before fund.Data is
        // read for the answer.
        return new ShopGiftData { changeItemList = StoreGoods.Add(player, fund.TakeDay()), giftType = [fund.Data] };
    }
}

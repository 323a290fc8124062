/*
 * Sells and gives the festival's bags in a fixed order. Only the ids of opened bags are stored; a
 * bag's state is worked out anew from them, its type and the player's receipts whenever the list
 * is read. Claim checks that state, takes payment, notes the bag as opened and gives the goods,
 * but leaves storing to the caller's Keep.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The chain of gift bags: each is opened after the one before it.</summary>
internal sealed class FestivalBags(Festival festival)
{
    private readonly Player player = festival.Player;

    /// <summary>The bag that comes next; null when all are opened.</summary>
    public SpringGift? Open => All().Find(bag => bag.state is SpringGiftState.CanBuy or SpringGiftState.CanGet);

    public bool HasClaimable => Open is { state: SpringGiftState.CanGet };

    public List<SpringGift> All()
    {
        var rows = festival.Rows<SpringEvent_GiftReward>(festival.Config?.Gift_id, row => row.Id).OrderBy(row => row.OrderId).ToList();
        // The first unopened bag is next. With bags 1, 2 and 3 and only 1 opened, the position is
        // 1, so 2 is offered and 3 locked. When all are opened it is -1, which fits no bag.
        var next = rows.FindIndex(row => !festival.State.OpenedBags.Contains(row.Id));
        return [.. rows.Select((row, position) => Describe(row, position == next))];
    }

    /// <summary>A bag is sold only while it is the next one and not paid for.</summary>
    public bool IsSoldOut(int product) => All().Exists(bag => IsSold(bag, product))
        && !(festival.IsFirstTabOpen && Open is { state: SpringGiftState.CanBuy } open && IsSold(open, product));

    /// <summary>Takes the price and gives the goods, which it lists.</summary>
    public int Claim(int id, List<CBagItem>? given = null)
    {
        if (All().Find(bag => bag.id == id) is not { } bag) return NetWorkErrorCode.INVALID_PARAM;
        if (bag.state == SpringGiftState.Received) return NetWorkErrorCode.ANNIVER_TASK_REWARD_REPEAT;
        if (bag.state == SpringGiftState.Lock) return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;
        // Payment comes before the bag is noted as opened, so a refusal leaves the chain where it
        // was.
        if (Pay(bag) is not NetWorkErrorCode.OK and var refusal) return refusal;

        festival.State.OpenedBags.Add(id);
        // Lists what was really given, which may be a replacement for the bag's own goods.
        var goods = bag.rewardItem.ConvertAll(item => festival.GiveGoods(item.itemId, item.itemNum));
        given?.AddRange(goods);
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// The cost is a product id only for this type; for coins and diamonds it is a price, which
    /// could equal some product's id by chance.
    /// </summary>
    private static bool IsSold(SpringGift bag, int product) => bag.type == SpringGiftType.Iap && bag.varCost == product;

    private bool IsPaid(int product) => new Receipts(player).Of(product).Exists(receipt => !receipt.IsClaimed);

    private int Pay(SpringGift bag)
    {
        // A receipt is honoured even after the first tab has closed, as is a free bag below; only
        // coins and diamonds need the tab open.
        if (bag.type == SpringGiftType.Iap)
            return new Receipts(player).TryClaim(bag.varCost) ? NetWorkErrorCode.OK : NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;
        if (bag.state == SpringGiftState.CanGet) return NetWorkErrorCode.OK;
        if (!festival.IsFirstTabOpen) return NetWorkErrorCode.GACHA_ACTIVITY_END;

        // Room is required before the price is taken.
        festival.Bill.RequireRoom(bag.rewardItem);
        var (currency, shortage) = bag.type == SpringGiftType.Gold
            ? (Goods.Coin, FestivalCode.TooFewCoins)
            : (Goods.Diamond, FestivalCode.TooFewDiamonds);
        return festival.Bill.Pay(currency, bag.varCost) ? NetWorkErrorCode.OK : shortage;
    }

    private SpringGift Describe(SpringEvent_GiftReward row, bool isNext)
    {
        var type = (SpringGiftType)row.Type;
        var isReady = type == SpringGiftType.Free || (type == SpringGiftType.Iap && IsPaid(row.VarCost));
        var state = festival.State.OpenedBags.Contains(row.Id) ? SpringGiftState.Received
            : !isNext ? SpringGiftState.Lock
            : isReady ? SpringGiftState.CanGet
            : SpringGiftState.CanBuy;
        // Pairs kinds and amounts by position: "2_3" with "100_5" gives 100 of kind 2 and 5 of
        // kind 3. Entries without a partner are dropped.
        var goods = StoreGoods.Numbers(row.RewardItem, '_').Zip(StoreGoods.Numbers(row.RewardNum, '_'), StoreGoods.Item);
        return new(row.Id, row.OrderId, type, row.VarCost, row.Discount, state, [.. goods]);
    }
}

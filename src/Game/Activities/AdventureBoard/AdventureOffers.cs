/*
 * Opens the selling and gift panels with offers that carry prices, goods and a callback. A
 * purchase runs from that callback to AdventureManager, which stores what the reply changed, and
 * then to Settle, which reports it, flies the goods and calls the panel back. Dice and pack prices
 * are read from the board's data at each call and are 0 before its first reply.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>What the adventure board sells and gives: single dice, the pack and the gift boxes.</summary>
internal static class AdventureOffers
{
    private const int ForCoins = 1, Vip = 2, Gift = 3, ForDiamonds = 5;
    private const int DiceBeforeVipOffer = 2;

    private static readonly StoredInt wasVipOffered = new("AdventureBuyVipShowDateKey_3", KeyStore.Account);

    private static List<CBagItem> OneDice => [new() { itemId = (int)GoodsType.Adventure_Dice, itemNum = 1 }];

    private static AdventureManager Board => AdventureManager.Instance;

    private static (int Usual, int Vip) DicePrice => (Board.Data?.generalDicePrice ?? 0, Board.Data?.generalDiceVipPrice ?? 0);

    private static int PackPrice => Board.Data?.riskTourismComeonPack.buyHcPrice ?? 0;

    public static void SellDice() => Open(GameState.AdventureBuyDicePanel, new PieceOffer(
        GoodsType.Adventure_Dice,
        () => DicePrice,
        onBought =>
        {
            var (kind, price) = OverAllActivityBase.IsVip ? (Vip, DicePrice.Vip) : (ForCoins, DicePrice.Usual);
            // The arguments are worked out before Settle tests the reply, so a reply without data
            // has to yield a count of 0 here.
            Board.BuyDice(reply => Settle(reply, OneDice, onBought, kind, price, reply.Data?.buyCount ?? 0));
        }));

    public static void SellPack() => Open(GameState.AdventureComeOnBagPanel, new PackOffer(
        () => Board.Data?.riskTourismComeonPack.awardList ?? [],
        () => PackPrice,
        onBought =>
        {
            // Read before the request, because BuyPack puts the reply's pack into Data before it
            // calls back. PackPrice would then give the new pack's price, not the one paid.
            var price = PackPrice;
            Board.BuyPack(reply => Settle(reply, reply.Data?.riskTourismComeonPack.awardList ?? [], onBought, ForDiamonds, price));
        }));

    /// <param name="number">The number of the box, from 1.</param>
    public static void ShowGift(AdventureGift gift, int number)
    {
        if (LocalModelManager.Instance.AdventureConfig_AdventureGiftDatas.GetBeanById(gift.id) is not { } row) return;

        var (plain, larger) = (GoodsOf(row.GetBrushReward), GoodsOf(row.BuyBrushReward));
        // With 10 rolls needed and 7 made, the panel says that 3 are missing; a box that can be
        // exchanged gets an empty text instead.
        var missing = row.CurrentGiftExchageNum - gift.curNum;
        Open(GameState.AdventureGiftReceivePanel, new GiftBoxOffer(
            Texts.Get(TextId.GiftNumber, number),
            gift.state == AdventureGiftStatus.CanExchange ? "" : Texts.Get(TextId.RollsToGift, missing),
            plain, larger, row.BuyBrushCoinPrice,
            (isForCoins, onTaken) => Board.TakeGift(gift.id, isForCoins, reply =>
            {
                // This error closes the panel once the player has been told. Other replies go to
                // Settle, where a free box is reported with price 0.
                if (reply.Code == NetWorkErrorCode.BUSINESS_ERROR) ActivityDialogs.Tell(Texts.Get(TextId.NothingToClaim), CloseGift);
                else Settle(reply, [isForCoins ? larger : plain], onTaken, Gift, isForCoins ? row.BuyBrushCoinPrice : 0, number);
            })));
    }

    private static void CloseGift() => HomeUi.Close(GameState.AdventureGiftReceivePanel);

    /// <summary>
    /// Only the first pair counts, its key as the goods and its value as the amount; a cell without
    /// pairs gives an item with default values.
    /// </summary>
    private static CBagItem GoodsOf(string cell) =>
        IntPairs.Parse(cell, '_') is [var goods, ..] ? new() { itemId = goods.Key, itemNum = goods.Value } : new();

    private static void Open(GameState state, object offer) => UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, offer);

    /// <param name="kind">How analytics call the purchase.</param>
    /// <param name="number">How many there were, or which gift it is.</param>
    private static void Settle(NetReply reply, IReadOnlyList<CBagItem> goods, Action onDone, int kind, int price, int number = 0)
    {
        // A refused reply ends here: nothing is reported or flown, and onDone is not called.
        if (!ActivityDialogs.Accept(reply)) return;

        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_adventure_dice, kind, Board.ActivityId, price, number);
        // A coin purchase with a count of 1 offers nothing afterwards, one with 2 or more offers
        // VIP. VIP, diamond and gift kinds never do.
        EventFlights.Fly(goods, kind == ForCoins && number >= DiceBeforeVipOffer ? OfferVip : null);
        onDone();
    }

    private static void OfferVip()
    {
        if (!Board.IsFinished()) VipGreeting.OfferOnce(VipEnterType.Adventure, wasVipOffered);
    }
}

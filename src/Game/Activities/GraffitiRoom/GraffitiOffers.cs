/*
 * Builds the offers that the shared shop panels show and sends each purchase to the manager.
 * Prices and pack contents are passed as functions, so a panel can read them again after a
 * purchase has changed Data. Brush purchases and gifts end in Settle, which sorts out the reply;
 * the pack has its own callback, because BuyPack calls back only on success.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.GraffitiRoom;

/// <summary>What the graffiti room sells and gives: single brushes, the paint pack and the gifts along the bar.</summary>
internal static class GraffitiOffers
{
    private const int VipPercent = 80;
    private const int BrushesBeforeVipOffer = 3;

    private static readonly StoredInt wasVipOffered = new("GraffitiChamberBuyVipShowDateKey_67", KeyStore.Account);

    private static GraffitiChamberManager Room => GraffitiChamberManager.Instance;

    private static int BrushPrice => Room.Data?.brushBuyPrice ?? 0;

    /// <summary>
    /// Only the first reward entry makes up the pack. Before the first reply, or without an entry,
    /// the list is empty.
    /// </summary>
    private static List<CBagItem> Pack => Room.Data?.comeOnGiftRewardData is [var pack, ..]
        ? [Brushes(pack.brushRewardNum), new() { itemId = (int)GoodsType.Coin, itemNum = pack.coinRewardNum }]
        : [];

    /// <summary>
    /// The pair is the normal and the VIP price: 800 gives 800 * 80 / 100 = 640, with fractions cut
    /// off. From a buyCount of 3 on, the VIP offer follows once the brushes have arrived.
    /// </summary>
    public static void SellBrush() => Open(GameState.GraffitiChamberBuyBushPanel, new PieceOffer(
        GoodsType.TuYa_Brush,
        () => (BrushPrice, BrushPrice * VipPercent / 100),
        onBought => Room.BuyBrush(reply =>
            Settle(reply, 1, onBought, reply.Data?.buyCount >= BrushesBeforeVipOffer ? OfferVip : null))));

    public static void SellPack() => Open(GameState.GraffitiChamberBuyRefuelBagPanel, new PackOffer(
        () => Pack,
        () => Room.Data?.comeOnGiftDiamond ?? 0,
        onBought =>
        {
            // Taken before paying, so that what flies is what was offered, even if the state
            // changes in the meantime.
            var pack = Pack;
            Room.BuyPack(() =>
            {
                EventFlights.Fly(pack);
                onBought();
            });
        })
    {
        // Read once when the panel opens, unlike the price and the contents.
        Step = Room.Data?.comeOnGiftBuyAddedDiamond ?? 0,
    });

    /// <summary>
    /// A gift not yet due shows the cells still missing, 10 needed and 7 done giving 3; this reads
    /// Data, which must be there by then.
    /// </summary>
    public static void ShowGift(GraffitiChamberGiftData gift) => Open(GameState.GraffitiChamberGiftReceivePanel, new GiftBoxOffer(
        Texts.Get(TextId.GiftNumber, gift.giftId),
        gift.openGiftState == OpenGiftState.CanReceive ? "" : Texts.Get(TextId.CellsToGift, gift.giftExchageNum - Room.Data!.giftProgress),
        Brushes(gift.getBrushReward), Brushes(gift.buyBrushReward), gift.buyBrushCoinPrice,
        (isForCoins, onTaken) => Room.TakeGift(
            gift.giftId, isForCoins, reply => Settle(reply, isForCoins ? gift.buyBrushReward : gift.getBrushReward, onTaken))));

    private static CBagItem Brushes(int count) => new() { itemId = (int)GoodsType.TuYa_Brush, itemNum = count };

    private static void Open(GameState state, object offer) => UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, offer);

    private static void OfferVip()
    {
        // Runs after the flight, when the round may have finished.
        if (!Room.IsFinished()) VipGreeting.OfferOnce(VipEnterType.GraffitiChamber, wasVipOffered);
    }

    /// <summary>
    /// Too few coins gives only a message, and another refused reply neither flies brushes nor
    /// calls onDone. On success onDone runs as soon as the flight is started, while onArrived is
    /// left to the flight.
    /// </summary>
    private static void Settle(NetReply reply, int brushes, Action onDone, Action? onArrived = null)
    {
        if (reply.Code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH)
        {
            HomeUi.Tell(Texts.Get(TextId.ShopTooFewCoins));
        }
        else if (ActivityDialogs.Accept(reply))
        {
            EventFlights.Fly([Brushes(brushes)], onArrived);
            onDone();
        }
    }
}

/*
 * Lists a gacha's offers with a countdown and takes the player through buying one. Load requests
 * the shop and Show fills the rows, both at the start and again on a new day, at the end of the
 * countdown and after a purchase. Buy sends the player to the VIP notice, the money store or a
 * confirmation, depending on the offer. Purchases with coins or diamonds reach OnBought through
 * their reply, those with money through PurchaseSucceeded.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Sells a gacha's tickets for coins, diamonds or money.</summary>
public sealed class DrawShopPanel : DrawPanel<IDrawActivity>
{
    public DrawTopBar TopBar = null!;
    public DrawShopItem Offer = null!;
    public Text ResTimeText = null!;

    private List<GachaShopItemData> offers = [];

    protected override void OnCreated() =>
        this.Listen(PayMgr.Instance.PurchaseSucceeded, OnPurchaseSuccess);

    protected override void OnStart()
    {
        NewDayReload.Add(this, Load);
        Load();
    }

    protected override void OnClosedByPlayer() => Data.OnShopClosed();

    private void Load() => Load(showLoading: true);

    /// <summary>
    /// A failed request closes the panel, since it would have no offers to show.
    /// </summary>
    private void Load(bool showLoading) => Data.RequestShop(Show, Close, showLoading);

    private void Show(GachaShopData shop)
    {
        // The reply can arrive after the player has closed the panel.
        if (IsDestroyed) return;
        if (shop.isShowShop == 0 || shop.resTimes <= 0)
        {
            ActivityDialogs.Tell(Texts.Get(TextId.ActivityEnded), Close);
            return;
        }

        // Rows keep their first order, so that none jumps away from under the pointer when it sells out.
        var shown = offers.ConvertAll(offer => offer.id);
        // IndexOf gives -1 for an offer not shown before. On the first load this holds for all, so
        // unsold offers come first, then sold-out ones, each by id. Later, rows 5 and 3 keep
        // places 0 and 1 whatever is sold, while a new offer 7 goes ahead of them.
        offers = [.. shop.shopList.OrderBy(offer => shown.IndexOf(offer.id)).ThenBy(DrawShopItem.IsSoldOut).ThenBy(offer => offer.id)];
        Offer.ShowCopies(offers, (row, offer) => row.Show(offer, Data.Setup.Ticket, () => Buy(offer)));
        // The time left comes in milliseconds, so 3600000 gives one hour. At its end the shop is
        // loaded again, and a reply without time left then leads to the dialog above.
        Countdown.Show(ResTimeText, Deadline.In(TimeSpan.FromMilliseconds(shop.resTimes)),
            seconds => Texts.Get(TextId.TimeLeft) + U2TimeUtils.CommonTimeFormat(seconds), Load);
    }

    private void Buy(GachaShopItemData offer)
    {
        // The VIP check comes first, so that it holds for every way of paying. If a purchase with
        // coins or diamonds fails, the shop is loaded again to show the server's current offers.
        if (offer.vipLimit == 1 && !VipDataManager.Instance.IsVip()) UIManager.Instance.ShowUI(GameState.GachaVipTipsPanel);
        else if (offer.itemType == GachaPriceType.Money) OfferUi.Buy((PayProductEnum)offer.price);
        else OfferUi.Ask(QuestionFor(offer), () => Data.BuyOffer(offer, () => OnBought(offer), Load));
    }

    private string QuestionFor(GachaShopItemData offer)
    {
        var tickets = Texts.Get(Data.Setup.TicketName);
        return offer.itemType == GachaPriceType.Diamonds
            ? Texts.Get(TextId.StoreSpendDiamonds, offer.price, offer.ticketNum, tickets)
            : Texts.Get(TextId.PromotionConfirm, offer.price, $"{tickets} {Texts.Times(offer.ticketNum)}");
    }

    /// <summary>The goods have been granted; a frame later their settlement is in the queue, ahead of the next request.</summary>
    private void OnPurchaseSuccess(string? productId)
    {
        // The signal also comes for products sold elsewhere, so only a money offer of this list
        // with the same store id counts.
        var bought = offers.Find(offer => offer.itemType == GachaPriceType.Money && OfferUi.IdOf((PayProductEnum)offer.price) == productId);
        if (bought is not null) CallLater(() => OnBought(bought), 0);
    }

    private void OnBought(GachaShopItemData offer)
    {
        // The activity learns of the purchase even if the panel was closed meanwhile; only the
        // flying goods and the reload need a living panel.
        Data.OnBought(offer);
        if (IsDestroyed) return;

        TopBar.Fly(offer.ticketNum, offer.coin);
        Load(showLoading: false);
    }
}

/*
 * Shows one sale gift and carries it from the offer to the delivered goods. Init opens it as a
 * dialog of its own and records the showing, while InitWithConfigId serves it as a page and
 * records nothing; both end in Show. Coins and diamonds go straight to Claim, a video or money
 * must be paid first. Claim locks the buttons and asks the server, OnReply holds the rewards, and
 * WindUp closes the dialog and lets them fly. The subscription in replies tells whether an answer
 * is awaited.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells one sale gift for a video, money, coins or diamonds. The server gives its goods.</summary>
public sealed class SaleGiftDialog : GiftBaseDialog
{
    /// <summary>
    /// The steps that Report sends: the gift was shown, or its goods were received.
    /// </summary>
    private const int Shown = 1;
    private const int Bought = 2;
    /// <summary>
    /// The time limit of a gift that is lost on closing, so OnCloseClick asks first.
    /// </summary>
    private const int NotKept = -1;
    /// <summary>
    /// The leading number of an entry in clientRewards that counts city tickets.
    /// </summary>
    private const int CityTicket = 1;

    /// <summary>The ground and picture of each style; the last serves all others.</summary>
    private static readonly (string Tone, string Picture)[] Styles = [("green", "toolbox"), ("purple", "presents"), ("gold", "suitcase")];

    /// <summary>
    /// Stays null when the dialog is filled through InitWithConfigId; Report then sends -1 as its
    /// mode.
    /// </summary>
    private SaleGiftPanelData? panelData;
    private SaleGiftData? gift;
    /// <summary>
    /// Not null from the moment a purchase or claim starts until StopWaiting ends it.
    /// </summary>
    private Subscription? replies;
    /// <summary>
    /// Rewards that the server has granted but the player has not yet seen; null when there are
    /// none.
    /// </summary>
    private List<SaleGiftRewardItemData>? heldRewards;
    private int showCount;

    public Image Stage = null!;
    public Image Picture = null!;
    public Image GoodsImage = null!;
    public Text TimeTxt = null!;
    public SceneObject TimeImage = null!;
    public WatchVideoBtn AdBtn = null!;

    protected override GameState State => GameState.SaleGiftDialog;

    private static SaleGiftManager Gifts => SaleGiftManager.Instance;

    private SaleGiftBuyType BuyType => (SaleGiftBuyType)gift!.buyType;

    /// <summary>0 for a gift that costs a video or money.</summary>
    private GoodsType Currency =>
        BuyType switch { SaleGiftBuyType.Coin => GoodsType.Coin, SaleGiftBuyType.Diamond => GoodsType.Diamond, _ => 0 };

    public void Init(SaleGiftPanelData? data)
    {
        // Without data or a known gift the dialog stays unfilled, and a null gift makes OnBuyClick
        // do nothing.
        if (data is null || (gift = Gifts.GetSaleGiftDataById(data.ShowConfigId)) is null) return;
        panelData = data;
        // Recorded before Show, which reads the time left from the manager.
        RecordShowing(data, gift.buyTimeLimit);
        Show(gift);
    }

    public override void InitWithConfigId(int configId)
    {
        base.InitWithConfigId(configId);
        if ((gift = Gifts.GetSaleGiftDataById(configId)) is null) return;
        // Reads the count without raising it, unlike RecordShowing, which adds one.
        showCount = Gifts.GetSaleGiftShownCount(configId);
        Show(gift);
    }

    public override void OnBuyClick()
    {
        if (gift is null) return;
        // Coins and diamonds need no payment step, so the claim itself is the purchase.
        if (Currency != 0)
        {
            RequestDialogs.WhenOnline(Claim);
            return;
        }

        // While somebody listens for the reply, the manager leaves the claim to them.
        AwaitReply();
        Buy(Product, isNeedConfirm: false);
    }

    public void OnAdBtnClick() => AdBtn.Offer(payment =>
    {
        // A video that was not paid in full view of the offer, that is with IsMade false, claims
        // nothing.
        if (!payment.IsMade) return;
        RequestDialogs.WhenOnline(Claim);
        var revenue = (float)AdsMgr.Instance.GetAdRevenueValue(AdsStyles.Video);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_reward, ConfigId + SaleGiftManager.BaseThinkingValue, 1, revenue);
    });

    public override void OnCloseClick()
    {
        // Such a gift closes only after a yes. Others close at once, and their icon flies to the
        // entrance if time is left to buy them there.
        if (gift?.buyTimeLimit == NotKept)
        {
            Ask(Texts.Get(TextId.GoodsGiveUpQuestion), Close);
            return;
        }

        Close();
        if (Gifts.IsSaleGiftHaveTimeLeft(ConfigId)) FlyIconToEntrance();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A failed or abandoned payment brings no reply, so the dialog stops listening and its
        // buttons work again.
        this.Listen(PayMgr.Instance.PurchaseFailed, () => StopWaiting());
        this.Listen(PayMgr.Instance.ConfirmationClosed, () => StopWaiting());
        // Needed when the reply came while the success dialog was open: OnReply then leaves the
        // rewards for this moment.
        this.Listen(PayMgr.Instance.SuccessDialogClosed, _ => WindUp());
    }

    protected override void OnPurchased()
    {
        if (BuyType == SaleGiftBuyType.HierarchyIap) ProductPush.BuySuccessProductItem(IdOf(Product), (PushScene)gift!.buyVar);
        // Without a subscription this dialog is not the one awaiting the goods, and it just
        // closes. Otherwise the payment is done and the goods are claimed now.
        if (replies is null) Close();
        else Claim();
    }

    /// <summary>
    /// The expiry and the count are kept under FromConfigId, but the list of shown gifts takes
    /// ShowConfigId; the two ids may differ.
    /// </summary>
    private void RecordShowing(SaleGiftPanelData data, int minutes)
    {
        Gifts.SetSaleGiftExpireTime(data.FromConfigId, minutes);
        showCount = Gifts.AddSaleGiftShownCount(data.FromConfigId);
        Gifts.AddShownSaleGiftId(data.ShowConfigId);
        if (data.RoleId > 0) Gifts.TryRemoveSpecifyRole(data.RoleId, data.IsHetero);
        Report(Shown);
    }

    private void Show(SaleGiftData shown)
    {
        ConfigId = shown.id;
        Gifts.TryRemoveConfigIdFromBuyList(ConfigId);
        // Style 1 gives index 0 and style 2 index 1; any other number, such as 0 or 7, gives the
        // last entry.
        var style = Styles[shown.styleId is 1 or 2 ? shown.styleId - 1 : ^1];
        (Stage.Sprite, Picture.Sprite) =
            (Resources.Load<Sprite>($"store/stage_{style.Tone}"), Resources.Load<Sprite>($"store/{style.Picture}"));
        Title.Text = Texts.Get(shown.name);
        TimeImage.SetActive(shown.buyTimeLimit > 0);
        ShowTime(TimeTxt, Deadline.In(TimeSpan.FromMilliseconds(Gifts.GetSaleGiftLeftTimeStamp(ConfigId))));
        DiscountTip.SetActive(shown.discountVar > 0);
        DiscountRateTxt.Text = Discounts.Badge(shown.discountVar);
        ShowPrice(shown.buyVar);

        // A reward id of the gift wins; with 0 or less the goods come from the product being sold.
        Rewards.Show(shown.rewardId > 0 ? Team(shown.rewardId) : RewardOf(Product));
        // Tickets are not part of the reward list, so they get a tile of their own, which is moved
        // to the front.
        if (CityTickets() is > 0 and var tickets)
            Rewards.Add(CityTicketIcon, tickets, Texts.Get(TextId.PlaneTicket)).Index = 0;
        RefreshGiftEntrances();
    }

    private void ShowPrice(int buyVar)
    {
        // Either the video button or the buy button is active, never both.
        AdBtn.Owner.SetActive(BuyType == SaleGiftBuyType.Ad);
        BuyBtn.SetActive(BuyType != SaleGiftBuyType.Ad);
        GoodsImage.Owner.SetActive(Currency != 0);
        // The meaning of buyVar follows the buy type: an amount for coins and diamonds, a product
        // for Iap, and a push scene for HierarchyIap. If no pushed product is found, no offer is
        // made.
        if (Currency != 0) (GoodsImage.Sprite, Price.Text) = (IconOf(Currency), Texts.Number(buyVar));
        else if (BuyType == SaleGiftBuyType.Iap) Offer((PayProductEnum)buyVar);
        else if (BuyType == SaleGiftBuyType.HierarchyIap
            && ProductPush.FindPushProduct(PlayerHierarchyHelper.GetPlayerHierarchy(), (PushScene)buyVar,
            !IsFromEntrance) is { } pushed)
        {
            Offer(PayMgr.Instance.GetProductIdEnumByProductId(pushed.ProductId));
        }
    }

    /// <summary>
    /// Adds up the second numbers of the entries that start with CityTicket. Entries parsed as [1,
    /// 5], [2, 300] and [1, 2] give 7; an entry with fewer than two numbers counts as 0.
    /// </summary>
    private int CityTickets() =>
        gift!.clientRewards.Split('|').Sum(entry => IdList.Parse(entry) is [CityTicket, var count, ..] ? count : 0);

    /// <summary>
    /// Keeps an existing subscription, since OnBuyClick and then Claim both call this for one
    /// purchase and a second one would handle the reply twice.
    /// </summary>
    private void AwaitReply() => replies ??= this.Listen(Gifts.RewardAnswered, OnReply);

    private void StopWaiting(bool isLocked = false)
    {
        // Ending and clearing go together, because OnPurchased reads null as nobody waiting.
        replies?.End();
        replies = null;
        Lock(isLocked);
    }

    private void Lock(bool isLocked) => CloseBtn.Interactable = BuyBtn.Get<Button>()!.Interactable = !isLocked;

    /// <summary>
    /// Reached from a currency purchase, a watched video or a finished payment. It subscribes
    /// before it sends the request, so that the reply finds a listener.
    /// </summary>
    private void Claim()
    {
        if (TryOfferCurrency()) return;
        AwaitReply();
        Lock(true);
        Gifts.RequestSaleGiftRewardData(ConfigId);
    }

    /// <summary>
    /// Returns true if the player is short of the currency and has been offered more, in which case
    /// the caller must stop. For a price of 500 coins with 320 in hand, it offers the missing 180;
    /// for diamonds it passes the whole price.
    /// </summary>
    private bool TryOfferCurrency()
    {
        if (Currency == 0 || PlayerData.CanPay(Currency, gift!.buyVar)) return false;
        if (Currency == GoodsType.Diamond) OfferDiamonds(gift.buyVar);
        else CoinShortage.Offer(gift.buyVar - PlayerData.GetGoods(GoodsType.Coin));
        return true;
    }

    private void OnReply(RemoteCallBackState state, SaleGiftRewardResData? reply)
    {
        // The signal is shared, so a reply that names another gift is left alone. One without data
        // cannot be told apart and is handled here.
        if (reply?.data is { } answered && answered.id != ConfigId) return;
        // After a success the buttons stay locked until WindUp closes the dialog, which keeps the
        // gift from being claimed again.
        StopWaiting(isLocked: reply?.code == NetWorkErrorCode.OK);
        if (reply is null) return;
        if (reply.code == NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH)
        {
            // What the player has spent on another device is still counted here.
            if (!TryOfferCurrency()) Tell(GoodItemsManager.Instance.TooFew(Currency));
        }
        else if (reply.code != NetWorkErrorCode.OK) TellCode(reply.code);
        else
        {
            // A success without a list counts as an empty one, not as null, so that WindUp still
            // runs.
            heldRewards = reply.data?.rewardList ?? [];
            if (!PayMgr.Instance.IsPurchaseSuccessDialogShown()) WindUp();
        }
    }

    private void WindUp()
    {
        // Both OnReply and the closing of the success dialog lead here. Clearing the field lets
        // one reply be wound up once.
        if (heldRewards is not { } rewards) return;
        heldRewards = null;
        if (rewards.FindLast(item => item.oldIdAndNewId > 0) is { } converted)
            Panels.ShowToast(Texts.Get(TextId.StoreConverted, converted.flowerSum));
        Report(Bought);
        Close();
        // An item with a positive oldIdAndNewId was converted: with 5 there and a flowerSum of 20,
        // 20 of goods 5 fly instead of the goodId and goodSum.
        var goods = rewards.ConvertAll(item => item.oldIdAndNewId > 0
            ? new GoodsItemData((GoodsType)item.oldIdAndNewId, item.flowerSum)
            : new GoodsItemData((GoodsType)item.goodId, item.goodSum));
        Fly(goods, cityTickets: CityTickets());
        Gifts.GiftBought.Raise();
    }

    private void Report(int step) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_gift_sales, step, gift!.id, showCount, mode: panelData?.FromConfigId ?? -1);
}

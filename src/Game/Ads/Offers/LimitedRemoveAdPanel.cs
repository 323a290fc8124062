/*
 * Offers the limited ad-free product and, after the purchase, fetches the time until which it
 * holds. Opening the panel fixes the start of the day's offer and shows the countdown. A purchase
 * arrives as RemoveAdsBought, after which OnBought waits briefly and requests the expiry;
 * RemoveAdsAnswered then closes the panel or brings the retry button back into play. The retry
 * button sends the same request without another purchase.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Sells some days without interstitials, during a few hours from its first showing of the day.</summary>
public sealed class LimitedRemoveAdPanel : Component
{
    private const float SecondsForBooking = 1;
    private const PayProductEnum Product = PayProductEnum.Removeadslimit;

    public Text TitleText = null!;
    public Text LeftTimeText = null!;
    public Text PriceText = null!;
    public SceneObject TimeChip = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject RetryBtn = null!;

    private static UIManager Ui => UIManager.Instance;

    private static StoreManager Store => StoreManager.Instance;

    /// <summary>A buyer whose ad-free time is not known yet can only ask for it again.</summary>
    public void UpdateBtnStatus()
    {
        var isBought = Store.IsLimitedAdHadBuy(Product);
        RetryBtn.SetActive(isBought);
        BuyBtn.SetActive(!isBought);
        TimeChip.SetActive(!isBought);
    }

    public void OnBuyBtnClick()
    {
        // VIP players and owners of the permanent removal get a message instead of a payment, as
        // this product would give them nothing more.
        if (VipDataManager.Instance.IsVip() || PlayerDataManager.Instance.IsBuyRemoveAd()) AdDialogs.Tell(TextId.AdsAlreadyRemoved);
        else PayMgr.Instance.BuyProduct(Product, PurchaseEnterType.None, true, true);
    }

    public void OnRetryBtnClick() => RequestRemoveAdData();

    public void OnCloseBtnClick() => Ui.HideOwn(GameState.LimitedRemoveAdPanel, this);

    protected override void OnCreated()
    {
        this.Listen(Store.RemoveAdsBought, _ => OnBought());
        this.Listen(Store.RemoveAdsAnswered, OnExpiryKnown);
        UpdateBtnStatus();
        // The window is started before the countdown below reads the time left, so that the first
        // opening of the day already has a stored start.
        StartWindow();
        TitleText.Text = Texts.Get(TextId.AdFreeDays, StoreTerms.AdFreeDays);
        PriceText.Text = PayMgr.Instance.GetPriceByProductID(PayMgr.Instance.GetProductIdByProductIdEnum(Product));

        // The countdown is hidden for a buyer, and a hidden one never ends.
        Countdown.Show(LeftTimeText, Deadline.In(TimeSpan.FromMilliseconds(Store.GetLeftTimeByDateTime())), onEnded: OnCloseBtnClick);
        HomeEntrances.Instance.Changed.Raise();
    }

    private static void StartWindow()
    {
        Store.SetDailyFirstRemoveAdPanelShow();
        Store.ResetDailyWatchInterAdCount();
        // A value below 1 means that no start is stored yet. Later openings keep the first moment,
        // so reopening the panel does not prolong the offer.
        if (Store.GetDailyFirstShowLimitedRemoveAdTime() < 1)
            Store.SetDailyFirstShowLimitedRemoveAdTime(TimeManager.Moment.ToUnixTimeMilliseconds());
    }

    private void OnBought()
    {
        // The buttons change before the request, so that a buyer whose request fails finds the
        // retry button and not a second chance to pay.
        UpdateBtnStatus();
        Ui.ShowUIWithInputData(GameState.NetLoadingPanel, UIGroup.SECOND, false);
        // The request waits one second behind the loading panel, which gives the purchase time to
        // be booked before its expiry is asked for.
        Animate.Call(SecondsForBooking, () =>
        {
            Ui.HideUI(GameState.NetLoadingPanel);
            RequestRemoveAdData();
        });
    }

    /// <summary>
    /// The answer does not come back here but through RemoveAdsAnswered. The panel closes if the
    /// online check is given up.
    /// </summary>
    private void RequestRemoveAdData() =>
        RequestDialogs.WhenOnline(() => Store.RequestStoreRemoveAdsData(StoreRequest.Chosen), OnCloseBtnClick);

    private void OnExpiryKnown(RemoteCallBackState state, StoreRemoveAdsResData? reply)
    {
        // Without a reply the panel stays open with refreshed buttons. Code OK means that the
        // expiry is known and closes it; another code is told first, and the buttons are refreshed
        // afterwards.
        if (reply is null) UpdateBtnStatus();
        else if (reply.code == NetWorkErrorCode.OK) OnCloseBtnClick();
        else AdDialogs.TellCode(reply.code, UpdateBtnStatus);
    }
}

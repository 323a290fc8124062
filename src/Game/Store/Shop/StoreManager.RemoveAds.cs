/*
 * Tracks the time without ads that the player has bought and decides when the limited offer may be
 * seen. Init registers the popup and refreshes the entrances; the server's answer to
 * RequestStoreRemoveAdsData sets the end of the bought period, which IsLimitedRemoveAdActivated
 * compares with the clock. The offer itself runs from the first showing noted for the day, for
 * OfferHours at most. The ad counts are stored, and ShowRemoveAdDialog resets them.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The bought time without ads, and the counts and times by which <see cref="RemoveAdsOffer"/> offers it.</summary>
public sealed partial class StoreManager
{
    public const IaaConfigType LimitedRemoveAdType = IaaConfigType.EffectiveTimeAdPop;

    private readonly DatedValue adsToday = new(new("DailyWatchInterAdCountKey", KeyStore.Account));
    private readonly DatedValue firstShown = new(new("DailyFirstShowLimitedRemoveAdTimeKey"));
    private static readonly StoredInt adsSinceOffer = new("TotalWatchInterAdCountKey", KeyStore.Account);
    private static readonly StoredText offerDay = new("DailyFirstRemoveAdPanelHadShownKey", KeyStore.Account);
    private static readonly StoredDate periodEnd = new("LimitedRemoveAdEndTimeStampKey");

    public Signal<RemoteCallBackState, StoreRemoveAdsResData?> RemoveAdsAnswered { get; } = new();
    public Signal<PayProductEnum> RemoveAdsBought { get; } = new();
    private long removeAdExpireTime;
    private int offerHours;

    /// <summary>How long the limited offer stays after its first showing of a day.</summary>
    internal int OfferHours
    {
        // A positive value that was set wins over the configuration; setting 0 returns to the
        // configured hours. Without a configuration the result is 0, and IsLimitedRemoveAdValid
        // then refuses the offer.
        get => offerHours > 0 ? offerHours : AdUserManager.Instance.GetIaaConfigByType(LimitedRemoveAdType)?.EffectiveTime ?? 0;
        set => offerHours = value;
    }

    private static bool NeedsNoOffer => Channel.IsHardCodeChannel() || VipDataManager.Instance.IsVip() || PlayerData.IsBuyRemoveAd();

    public void Init()
    {
        PopupWindowManager.Instance.Offer(GameState.LimitedRemoveAdPanel, TryShowPopUp, true);
        RefreshLimitedRemoveAdEntrance();
    }

    public void RefreshLimitedRemoveAdEntrance() => RefreshAllEntrances();

    public void LoadLimitedRemoveAdDataFromServer()
    {
        if (!NeedsNoOffer) RequestStoreRemoveAdsData(StoreRequest.Quiet);
    }

    internal void RequestStoreRemoveAdsData(SendOptions options) => StoreRequest.Send<StoreRemoveAdsResData, StoreRemoveAdsData>(
        NetMessageId.REMOVEADS_QUERYDATA, null, options, reply =>
        {
            // The assignment runs only for an OK reply with data. An expiry of 0 or less is kept
            // in the field but leaves the stored end and the entrances as they were.
            if (reply is { code: NetWorkErrorCode.OK, data: { } data } && (removeAdExpireTime = data.adsExpireTime) > 0)
            {
                periodEnd.Set(CurrencyVerificationManager.Instance.ConvertLongToDateTime(removeAdExpireTime));
                RefreshLimitedRemoveAdEntrance();
            }

            // Comes last, so that listeners who ask IsLimitedRemoveAdActivated already see the new
            // end.
            RemoveAdsAnswered.Announce(reply);
        });

    /// <summary>
    /// Without a stored end the comparison with null is false, so no period counts as active. The
    /// end moment itself still belongs to the period.
    /// </summary>
    public bool IsLimitedRemoveAdActivated() => TimeManager.Now <= periodEnd.Value;

    /// <summary>The open panel asks the server for the new end; without one it is asked here.</summary>
    public void PurchaseLimitBuySuccess(PayProductEnum product)
    {
        if (product != PayProductEnum.Removeadslimit) return;
        if (!RemoveAdsBought.HasListeners) RequestStoreRemoveAdsData(StoreRequest.Quiet);
        else RemoveAdsBought.Raise(product);
    }

    public bool IsLimitedAdHadBuy(PayProductEnum product) => PlayerPurchaseData.CountOf(
        product == PayProductEnum.NONE ? ProductOrderID.RemoveadsLimit : PayMgr.Instance.GetProductIdByProductIdEnum(product)) > 0;

    public bool IsShowLimitedRemoveAdEntrance()
    {
        if (NeedsNoOffer) return false;
        // IAA players see the entrance while today's offer has time left; others see it when the
        // limited product was bought but no end of its period is stored.
        return AdUserManager.Instance.GetAdUserType() == AdUserType.IAA
            ? IsLimitedRemoveAdValid(OfferHours)
            : IsLimitedAdHadBuy(PayProductEnum.Removeadslimit) && periodEnd.Value is null;
    }

    public long GetDailyFirstShowLimitedRemoveAdTime() => firstShown.Value;

    public void SetDailyFirstShowLimitedRemoveAdTime(long milliseconds) => firstShown.Value = milliseconds;

    public bool IsLimitedRemoveAdPanelHadShown() => firstShown.Value > 0;

    public bool IsLimitedRemoveAdValid(int hours) => hours > 0 && IsLimitedRemoveAdPanelHadShown() && GetLeftTimeByDateTime() > 0;

    /// <summary>The milliseconds left of today's limited offer, which never runs past the end of the day.</summary>
    public long GetLeftTimeByDateTime()
    {
        var dayEnd = U2TimeUtils.ConvertDateTimeToInt(TimeManager.Now.Date.AddDays(1).AddSeconds(-1));
        // Example: first shown at 22:00 with 6 hours, the offer would end at 04:00 but is cut to
        // 23:59:59, so at 23:00 there are 3,599,000 milliseconds left. A start of 0 lies so far
        // back that the difference is negative, and the result is 0.
        return Math.Max(Math.Min(firstShown.Value + (OfferHours * TimeSpan.MillisecondsPerHour), dayEnd) - NowMillis, 0);
    }

    public int GetDailyWatchInterAdCount() => (int)adsToday.Value;

    public void AddDailyWatchInterAdCount(int count) => adsToday.Value += count;

    public void ResetDailyWatchInterAdCount() => adsToday.Value = 0;

    public int GetIaaTotalWatchInterAdCount() => adsSinceOffer.Value;

    public void AddIaaTotalWatchInterAdCount(int count) => adsSinceOffer.Value += count;

    public void ResetIaaTotalWatchInterAdCount() => adsSinceOffer.Value = 0;

    /// <summary>
    /// The stored day is compared with today, so the mark lapses by itself when the day changes.
    /// </summary>
    public bool IsDailyFirstRemoveAdPanelHadShown() => offerDay.Value == DatedValue.Today;

    public void SetDailyFirstRemoveAdPanelShow() => offerDay.Value = DatedValue.Today;

    public void ShowRemoveAdDialog()
    {
        Panels.ShowCommonBuy(new CommonBuyData
        {
            BuyItem = PayProductEnum.RemoveAd_Id,
            Title = Texts.Get(TextId.RemoveAdsTitle),
            Desc = Texts.Get(TextId.RemoveAdsDescription),
        });
        // Showing the dialog marks the day and sets both counts to 0, so that counting starts
        // afresh.
        SetDailyFirstRemoveAdPanelShow();
        ResetDailyWatchInterAdCount();
        ResetIaaTotalWatchInterAdCount();
    }

    public bool TryShowPopUp() => RemoveAdsOffer.TryShow();
}

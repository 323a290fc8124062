/*
 * Keeps interstitials, videos and a banner loaded through the desktop ad kit, and leaves native
 * ads to a MaxNativeAds component. Initialize connects the kit, and after a short delay the first
 * ads are requested. Calls from the game go through Request and Show, which ask the format's slot
 * whether a load or a show may begin. Events of the kit come back through OnKitEvent, are passed
 * on, and then move the slot along, which leads to the next request. OnCreated must run before any
 * call for native ads.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Wraps the overseas mediation: it loads ads ahead of need, retries with a growing delay, and reports revenue.</summary>
[ObjectName("MaxUtil")]
public sealed class MaxManager : AdWrapper
{
    private const float FirstRequestDelay = 3;
    private const int LongestBackOffPower = 6;

    private readonly AdSlot interstitial;
    private readonly AdSlot video;
    private readonly AdSlot banner;
    private BannerPosition bannerPosition = BannerPosition.BottomCenter;
    /// <summary>
    /// Set in OnCreated; the null here only holds until then.
    /// </summary>
    private MaxNativeAds native = null!;
    /// <summary>
    /// Null until Initialize gets a key. It also marks that the start has been made, and while it
    /// is null no format is ready and nothing loads.
    /// </summary>
    private DesktopAdNetwork? kit;

    public MaxManager()
    {
        var source = new AdReportSource("1.0.0", MediationType: 1, Sink: ReportData) { HasContextAtVideoStart = false };
        (interstitial, video, banner) = (new(AdScene.Interstitial, source), new(AdScene.Video, source), new(AdScene.Banner, source));
    }

    public Signal OnSdkInitialized { get; } = new();

    public static MaxManager Instance => Kept<MaxManager>();

    public bool IsAgreeGDPR { get; set; } = true;

    public bool IsInitialized { get; private set; }

    public bool IsBannerReady { get; private set; }

    public bool IsInterstitialAdLoading => interstitial.IsLoading;

    public bool IsRewardedVideoAdLoading => video.IsLoading;

    /// <summary>Starts with the key and the units of the settings.</summary>
    public void Initialize(bool isAgreed) => Initialize(
        PELLIXIronSourceSetting.max_appkey, PELLIXIronSourceSetting.max_interstitialAdUnitId, PELLIXIronSourceSetting.max_rewardedAdUnitId,
        PELLIXIronSourceSetting.max_bannerAdUnitId, PELLIXIronSourceSetting.max_nativeAdUnitId, isAgreed);

    /// <summary>Without a key, or a second time, only the consent is taken.</summary>
    public void Initialize(string appKey, string interstitialId, string videoId, string bannerId, string nativeId, bool isAgreed)
    {
        // Taken before the check, so that a later call can still change the consent.
        IsAgreeGDPR = isAgreed;
        if (string.IsNullOrEmpty(appKey) || kit is not null) return;
        (interstitial.Units, video.Units, banner.Units) = (interstitialId, videoId, bannerId);
        // The units are set before this, as events and requests that follow the connection work
        // with them.
        kit = App.Current.Get<DesktopAds>().Connect(OnKitEvent);
        native.Initialize(nativeId);
        PELLIXThreadDispatcher.RunOnMainThread(OnKitStarted);
        if (PELLIXIronSourceSetting.OPEN_AD_TEST_VIEW) PELLIXSDKTest.Initialize(appKey);
    }

    /// <summary>Holds for the banners that are requested afterwards.</summary>
    public void SetBannerInfo(BannerPosition position) => bannerPosition = position;

    /// <summary>
    /// Works from the next request on. Readiness is asked for the new unit at once, so an ad loaded
    /// for the old one no longer counts.
    /// </summary>
    public void ResetInterstitialAdUnitId(string unit) => interstitial.Units = unit;

    public void ResetRewardVideoAdUnitId(string unit) => video.Units = unit;

    public void RequestInterstitialAd(string unit) => Request(interstitial, unit);

    public void RequestRewardedVideoAd(string unit) => Request(video, unit);

    public override void RequestInterstitialAd(bool isRetry) => Request(interstitial);

    public override void RequestRewardedVideoAd(bool isRetry) => Request(video);

    public override bool IsInterstitialReady() => IsReady(interstitial);

    public override bool IsRewardedVideoReady() => IsReady(video);

    public override bool ShowInterstitialAd(AdContext context) => Show(interstitial, context);

    public override bool ShowRewardedVideoAd(AdContext context) => Show(video, context);

    public override void RequestBanner()
    {
        if (banner.Units != "") RequestBannerAd(banner.Units);
    }

    /// <summary>
    /// The banner counts as not ready until its Loaded event arrives. The state is set before
    /// CreateBanner, so that an answer within that call is not overwritten.
    /// </summary>
    public void RequestBannerAd(string unit)
    {
        (banner.Units, IsBannerReady, banner.IsLoading) = (unit, false, true);
        kit?.CreateBanner(unit, bannerPosition);
        banner.Report(AdAction.LoadSent);
    }

    public override void ShowBannerView()
    {
        if (!banner.TryBeginShow(default, IsBannerReady)) return;
        // Reported here, as the banner is shown, and not on an event of the kit.
        banner.Report(AdAction.Opened);
        kit?.ShowBanner(banner.Units);
    }

    public override void HiddenBannerView() => kit?.HideBanner();

    public override float GetAdaptiveBannerHeight(float width) => DesktopAdNetwork.BannerHeight;

    public override void RequestNativeAd() => native.Send("loadNativeAd");

    public override bool IsNativeAdReady() => native.IsReady;

    public override bool ShowNativeAd() => native.Send("showNativeAd");

    public override bool HideNativeAd() => native.Send("hideNativeAd");

    public override void SetCloseButtonDelay(int delayMs) => native.Send("setCloseButtonDelay", delayMs);

    public void SetNativeAdDebug(bool isOn) => native.Send("setDebug", isOn);

    public override void DestroyAds() => native.Send("destroy");

    public void ReportRewardVideoBtnAvailable(bool isAvailable) => video.ReportButton(isAvailable);

    /// <summary>Reports a made-up revenue, as if a video had paid.</summary>
    public void TestOnAdRevenuePaidEvent() => Raise(MaxRevenue.Paid(AdsStyles.Video, video.Units, 0.003));

    /// <summary>Called by the native ad utilities when a network appears.</summary>
    public void onNetWorkAviable(string networkType)
    {
        // Needs no check for a load under way, since TryBeginLoad decides that within Request.
        if (!IsReady(interstitial)) Request(interstitial);
        if (!IsReady(video)) Request(video);
    }

    protected override void OnCreated()
    {
        native = Owner.Add<MaxNativeAds>();
        native.Reported.Add(Raise);
    }

    /// <summary>
    /// Registers this object by name, so that the receiver can call onNetWorkAviable on it.
    /// </summary>
    protected override void OnStart() =>
        LoadJavaClassHelper.getAdUtilsClass()?.Call("registeredNetWorkChangeReceiver", PlatformActivity.Current, Owner.Name);

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus && !IsReady(interstitial)) Request(interstitial);
    }

    private static void ReportData(string row) =>
        LoadJavaClassHelper.getReportUtilsClass()?.Call("reportData", LoadJavaClassHelper.AndroidReportTableName, row);

    private void OnKitStarted()
    {
        IsInitialized = true;
        OnSdkInitialized.Raise();
        CallLater(RequestFirstAds, FirstRequestDelay);
    }

    /// <summary>
    /// The banner is left out; it is loaded when RequestBanner or RequestBannerAd is called.
    /// </summary>
    private void RequestFirstAds()
    {
        Request(video);
        Request(interstitial);
        RequestNativeAd();
    }

    private bool IsReady(AdSlot slot) => kit?.IsReady(slot.Format, slot.Units) == true;

    /// <summary>
    /// Without a unit it does nothing and reports nothing, unlike the overload below, which reports
    /// the call first.
    /// </summary>
    private void Request(AdSlot slot)
    {
        if (slot.Units != "") Request(slot, slot.Units);
    }

    private void Request(AdSlot slot, string unit)
    {
        slot.Report(AdAction.RequestCalled);
        // A slot that is showing counts as ready, so no load begins during a video. An empty unit
        // or a missing kit ends the method before the slot is asked.
        if (unit == "" || kit is null || !slot.TryBeginLoad(kit.IsReady(slot.Format, unit) || slot.IsShowing)) return;
        // Adopted only when the load goes out, so a refused request leaves the slot with its old
        // unit.
        slot.Units = unit;
        kit.Load(slot.Format, unit);
    }

    private bool Show(AdSlot slot, AdContext context)
    {
        // A refused show requests the ad for the next time. IsReady is false without a kit, and
        // the kit! below relies on TryBeginShow refusing a slot that is not ready.
        if (!slot.TryBeginShow(context, IsReady(slot)))
        {
            Request(slot, slot.Units);
            return false;
        }

        // Reset before the show, so that a reward arriving during it is not wiped out.
        if (slot == video) Reward.Reset();
        return kit!.Show(slot.Format, slot.Units);
    }

    /// <summary>
    /// Listeners hear the event before the slot changes and before a new request goes out. A
    /// revenue event is replaced by one that carries the amount held by DesktopAds. Any format
    /// other than banner and video is followed as an interstitial.
    /// </summary>
    private void OnKitEvent(AdEvent ad)
    {
        Pass(ad.Step == AdStep.RevenuePaid ? MaxRevenue.Paid(ad.Format, ad.UnitId, App.Current.Get<DesktopAds>().Revenue) : ad);
        if (ad.Format == AdsStyles.Banner) FollowBanner(ad.Step);
        else Follow(ad.Format == AdsStyles.Video ? video : interstitial, ad);
    }

    private void FollowBanner(AdStep step)
    {
        // Other steps leave the readiness alone, so a banner stays ready after it was opened or
        // clicked.
        if (step is AdStep.Loaded or AdStep.FailedToLoad) IsBannerReady = step == AdStep.Loaded;
        banner.Follow(step);
    }

    private void Follow(AdSlot slot, AdEvent ad)
    {
        // A click or a reward that was not earned does not touch the slot.
        if (ad is { Step: AdStep.Click } or { Step: AdStep.Rewarded, ShouldReward: false }) return;
        // The slot takes in the step before the switch, because the requests below depend on its
        // state.
        slot.Follow(ad.Step);
        switch (ad.Step)
        {
            case AdStep.Loaded:
                slot.RetryCount = 0;
                break;
            case AdStep.FailedToLoad:
                // The count is raised first, so the waits are 2, 4, 8, 16, 32 and 64 seconds, and
                // stay at 64 from the sixth failure on. A successful load sets the count back to
                // 0.
                CallLater(() => Request(slot), 1 << Math.Min(++slot.RetryCount, LongestBackOffPower));
                break;
            case AdStep.Opening:
                // True for videos only, so an interstitial may load its successor while it is
                // still open.
                slot.IsShowing = slot == video;
                break;
            case AdStep.Closed or AdStep.ShowFailed:
                // Loads the next ad right after a close or a failed show, so that one is at hand
                // for the next call.
                Request(slot);
                break;
        }
    }
}

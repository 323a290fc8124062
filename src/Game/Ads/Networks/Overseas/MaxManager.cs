using Brenvale.Engine;
using Brenvale.Game.Framework;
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
    private string nativeUnit = "";
    private bool isBannerAdLoaded;
    private DesktopAdNetwork? kit;

    public MaxManager()
    {
        var source = new AdReportSource("1.0.0", MediationType: 1, Sink: ReportData);
        (interstitial, video, banner) = (new(AdScene.Interstitial, source), new(AdScene.Video, source), new(AdScene.Banner, source));
    }

    public event Action? OnSdkInitialized;

    public static MaxManager Instance => Kept<MaxManager>();

    public bool IsAgreeGDPR { get; set; } = true;

    /// <summary>Starts with the key and the units of the settings.</summary>
    public void Initialize(bool isAgreed) => Initialize(
        PELLIXIronSourceSetting.max_appkey, PELLIXIronSourceSetting.max_interstitialAdUnitId, PELLIXIronSourceSetting.max_rewardedAdUnitId,
        PELLIXIronSourceSetting.max_bannerAdUnitId, PELLIXIronSourceSetting.max_nativeAdUnitId, isAgreed);

    /// <summary>Without a key, or a second time, only the consent is taken.</summary>
    public void Initialize(string appKey, string interstitialId, string videoId, string bannerId, string nativeId, bool isAgreed)
    {
        IsAgreeGDPR = isAgreed;
        if (string.IsNullOrEmpty(appKey) || kit is not null) return;
        (interstitial.Units, video.Units, banner.Units, nativeUnit) = (interstitialId, videoId, bannerId, nativeId);
        kit = App.Current.Get<DesktopAds>().Connect(OnKitEvent);
        PELLIXThreadDispatcher.RunOnMainThread(() => OnSdkInitialized.Raise());
        CallLater(RequestFirstAds, FirstRequestDelay);
        if (PELLIXIronSourceSetting.OPEN_AD_TEST_VIEW) PELLIXSDKTest.Instance.OpenMaxTestUI(appKey);
    }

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
        if (banner.Units == "") return;
        (isBannerAdLoaded, banner.IsLoading) = (false, true);
        kit?.Load(AdsStyles.Banner, banner.Units);
        banner.Report(AdAction.LoadSent);
    }

    public override void ShowBannerView()
    {
        if (!banner.TryBeginShow(default, isBannerAdLoaded)) return;
        banner.Report(AdAction.Opened);
        kit?.ShowBanner(banner.Units);
    }

    public override void HiddenBannerView() => kit?.HideBanner();

    public override float GetAdaptiveBannerHeight(float width) => DesktopAdNetwork.BannerHeight;

    public override void RequestNativeAd() => kit?.Load(AdsStyles.Native, nativeUnit);

    public override bool IsNativeAdReady() => kit?.IsReady(AdsStyles.Native) == true;

    public override bool ShowNativeAd() => kit?.Show(AdsStyles.Native) == true;

    public override bool HideNativeAd()
    {
        kit?.HideNative();
        return kit is not null;
    }

    public override void SetCloseButtonDelay(int delayMs) => kit?.NativeCloseDelay = delayMs / 1000f;

    public void ReportRewardVideoBtnAvailable(bool isAvailable) =>
        video.Report(isAvailable ? AdAction.ButtonAvailable : AdAction.ButtonUnavailable);

    /// <summary>Called by the native ad utilities when a network appears.</summary>
    public void onNetWorkAviable(string networkType)
    {
        if (!IsReady(interstitial)) Request(interstitial);
        if (!IsReady(video)) Request(video);
    }

    protected override void OnStart()
    {
        LoadJavaClassHelper.getAdUtilsClass()?.Call("registeredNetWorkChangeReceiver", PlatformActivity.Current, Owner.Name);
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus && !IsReady(interstitial)) Request(interstitial);
    }

    private static void ReportData(string row) =>
        LoadJavaClassHelper.getReportUtilsClass()?.Call("reportData", LoadJavaClassHelper.AndroidReportTableName, row);

    private static Dictionary<string, object> RevenueRecord(AdEvent ad) => new()
    {
        ["value"] = App.Current.Get<DesktopAds>().Revenue,
        ["currency"] = "USD",
        ["adNetwork"] = "House",
        ["adFormat"] = AdRevenue.LabelOf(ad.Format) ?? "",
        ["adUnitIdentifier"] = ad.UnitId,
        ["placement"] = "",
        ["countryCode"] = "",
    };

    private void RequestFirstAds()
    {
        Request(video);
        Request(interstitial);
        RequestNativeAd();
    }

    private bool IsReady(AdSlot slot) => kit?.IsReady(slot.Format, slot.Units) == true;

    private void Request(AdSlot slot)
    {
        if (slot.Units != "") Request(slot, slot.Units);
    }

    private void Request(AdSlot slot, string unit)
    {
        slot.Report(AdAction.RequestCalled);
        if (unit == "" || kit is null || !slot.TryBeginLoad(kit.IsReady(slot.Format, unit) || slot.IsShowing)) return;
        slot.Units = unit;
        kit.Load(slot.Format, unit);
    }

    private bool Show(AdSlot slot, AdContext context)
    {
        if (!slot.TryBeginShow(context, IsReady(slot)))
        {
            Request(slot, slot.Units);
            return false;
        }

        if (slot == video) Reward.Reset();
        return kit!.Show(slot.Format, slot.Units);
    }

    private void OnKitEvent(AdEvent ad)
    {
        Pass(ad.Step == AdStep.RevenuePaid ? ad with { Revenue = RevenueRecord(ad) } : ad);
        if (ad.Format == AdsStyles.Banner) FollowBanner(ad.Step);
        else if (ad.Format != AdsStyles.Native) Follow(ad.Format == AdsStyles.Video ? video : interstitial, ad);
        else if (ad.Step is AdStep.Closed or AdStep.ShowFailed) RequestNativeAd();
    }

    private void FollowBanner(AdStep step)
    {
        if (step is AdStep.Loaded or AdStep.FailedToLoad) isBannerAdLoaded = step == AdStep.Loaded;
        banner.Follow(step);
    }

    private void Follow(AdSlot slot, AdEvent ad)
    {
        if (ad is { Step: AdStep.Click } or { Step: AdStep.Rewarded, ShouldReward: false }) return;
        slot.Follow(ad.Step);
        switch (ad.Step)
        {
            case AdStep.Loaded:
                slot.RetryCount = 0;
                break;
            case AdStep.FailedToLoad:
                CallLater(() => Request(slot), 1 << Math.Min(++slot.RetryCount, LongestBackOffPower));
                break;
            case AdStep.Opening:
                slot.IsShowing = slot == video;
                break;
            case AdStep.Closed or AdStep.ShowFailed:
                Request(slot);
                break;
        }
    }
}

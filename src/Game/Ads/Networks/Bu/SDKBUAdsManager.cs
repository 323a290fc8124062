using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Wraps the native utility of the BU network. It has interstitials, static interstitials and videos.</summary>
[ObjectName("SDKBUAdsUtil")]
public sealed class SDKBUAdsManager : AdWrapper
{
    internal const string Utility = "com.pellix.toutiao.TouTiaoUtil";
    private const string InterstitialAdapter = "WMInterstitialCustomEvent";
    private const int LeastSecondsBetweenVideos = 2;

    private readonly BuAdKind interstitial;
    private readonly BuAdKind still;
    private readonly BuAdKind video;
    private JavaObject? touTiaoUtil;

    public SDKBUAdsManager()
    {
        interstitial = new(new(AdScene.Interstitial, Reports, InterstitialAdapter), BuMethods.Interstitial, new(), () => touTiaoUtil);
        still = new(new(AdScene.StaticInterstitial, Reports, InterstitialAdapter), BuMethods.StaticInterstitial, null, () => touTiaoUtil);
        video = new(new(AdScene.Video, Reports, "WMRewardVideoCustomEvent"), BuMethods.Video, new(), () => touTiaoUtil);
    }

    public static SDKBUAdsManager Instance => Kept<SDKBUAdsManager>();

    private static AdReportSource Reports => new("1.3.4", MediationType: 10, AdSource: 10);

    /// <param name="timerInterval">Missing ads are requested again every so many seconds; never with 0.</param>
    public void Initialize(string appId, string interstitialId, string videoId, string staticInterstitialId, float timerInterval)
    {
        if (string.IsNullOrEmpty(appId))
        {
            Log.Error("SDKBUAdsManager Initialize error: please input correct appid");
            return;
        }

        (interstitial.Slot.Units, video.Slot.Units, still.Slot.Units) = (interstitialId, videoId, staticInterstitialId);
        touTiaoUtil = LoadJavaClassHelper.LoadJavaClass(Utility);
        touTiaoUtil?.Call("initTT", PlatformActivity.Current, Owner.Name, appId);
        CancelCalls(TryRequestAdsTimed);
        CallLater(TryRequestAdsTimed, 0, timerInterval);
    }

    public void enableDebugLog(bool isEnabled) => touTiaoUtil?.Call("enableDebugLog", isEnabled);

    public override void RequestInterstitialAd(bool isRetry) => interstitial.Request(isRetry);

    public override void RequestRewardedVideoAd(bool isRetry) => video.Request(isRetry);

    public override bool IsInterstitialReady() => interstitial.IsReady();

    public override bool IsRewardedVideoReady() => video.IsReady();

    public bool IsStaticInterstitialReady() => still.IsReady();

    public override bool ShowInterstitialAd(AdContext context) => interstitial.Show(context);

    public bool ShowInterstitialAdWithAdUnitId(string unit, AdContext context) => interstitial.Show(context, unit);

    public bool ShowStaticInterstitialAd(AdContext context, string? unit = null) => still.Show(context, unit);

    public override bool ShowRewardedVideoAd(AdContext context) => ShowRewardedVideoAdWithAdUnitId(null, context);

    public bool ShowRewardedVideoAdWithAdUnitId(string? unit, AdContext context) =>
        video.Slot.SecondsSinceShowCall is not < LeastSecondsBetweenVideos && video.Show(context, unit);

    // The utility calls the following methods by name, with the unit that the message is about.
    public void SDKBUStaticInterstitialDidLoad(string unit) => On(still, AdStep.Loaded, unit);

    public void SDKBUStaticInterstitialDidOpen(string unit) => On(still, AdStep.Opening, unit);

    public void SDKBUStaticInterstitialDidClose(string unit) => On(still, AdStep.Closed, unit);

    public void SDKBUStaticInterstitialDidClick(string unit) => On(still, AdStep.Click, unit);

    public void SDKBUStaticInterstitialDidFailToLoad(string unit) => On(still, AdStep.FailedToLoad, unit);

    public void SDKBUInterstitialDidLoad(string unit) => On(interstitial, AdStep.Loaded, unit);

    public void SDKBUInterstitialDidOpen(string unit) => On(interstitial, AdStep.Opening, unit);

    public void SDKBUInterstitialDidClose(string unit) => On(interstitial, AdStep.Closed, unit);

    public void SDKBUInterstitialDidClick(string unit) => On(interstitial, AdStep.Click, unit);

    public void SDKBUInterstitialDidFailToLoad(string unit) => On(interstitial, AdStep.FailedToLoad, unit);

    public void SDKBUInterstitialShowFailed(string unit) => On(interstitial, AdStep.ShowFailed, unit);

    public void SDKBURewardVideoDidLoad(string unit) => On(video, AdStep.Loaded, unit);

    public void SDKBURewardVideoDidShow(string unit) => On(video, AdStep.Opening, unit);

    public void SDKBURewardVideoShowFailed(string unit) => On(video, AdStep.ShowFailed, unit);

    public void SDKBURewardVideoDidClose(string unit) => On(video, AdStep.Closed, unit);

    public void SDKBURewardVideoDidClick(string unit) => On(video, AdStep.Click, unit);

    public void SDKBURewardVideoDidFailToLoad(string unit) => On(video, AdStep.FailedToLoad, unit);

    public void SDKBURewardVideoDidReward(string unit) => On(video, AdStep.Rewarded, unit);

    public void onNetWorkAviable(string networkType)
    {
        if (IsOnline) RequestMissing();
    }

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused && !interstitial.Slot.IsShowing && !video.Slot.IsShowing) RequestMissing();
    }

    private void On(BuAdKind kind, AdStep step, string unit)
    {
        kind.Follow(step, unit);
        Pass(new AdEvent(kind.Slot.Format, step, unit) { ShouldReward = step == AdStep.Rewarded });
    }

    private void RequestMissing()
    {
        video.RequestIfMissing();
        interstitial.RequestIfMissing();
    }

    private void TryRequestAdsTimed()
    {
        RequestMissing();
        still.RequestIfMissing();
    }
}

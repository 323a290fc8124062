/*
 * Connects the ad calls of the game with the native utility of the network. Each format has its
 * own kind with a slot for units and state: three BuAdKind objects load and show through the
 * utility, while banners and native ads are only recorded. Initialize must come first, since it
 * sets the units, creates the utility and starts the timer that requests missing ads. Answers come
 * back as named messages and reach On, which updates the kind and raises the event.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Wraps the native utility of the BU network. It shows interstitials, static interstitials and videos.</summary>
[ObjectName("SDKBUAdsUtil")]
public sealed class SDKBUAdsManager : BuMessageReceiver
{
    internal const string Utility = "com.pellix.toutiao.TouTiaoUtil";
    private const string InterstitialAdapter = "WMInterstitialCustomEvent";
    private const int LeastSecondsBetweenVideos = 2;

    private readonly BuAdKind interstitial;
    private readonly BuAdKind still;
    private readonly BuAdKind video;
    private readonly BuUnloadedKind banner = new(new(AdScene.Banner, Reports));
    private readonly BuUnloadedKind native = new(new(AdScene.Native, Reports));
    private JavaObject? touTiaoUtil;

    /// <summary>
    /// The kinds get a function instead of the utility itself, because touTiaoUtil is still null
    /// here and is set by Initialize. Until then their readiness checks give false. The static kind
    /// gets no load marks, so its units may be requested while they load.
    /// </summary>
    public SDKBUAdsManager()
    {
        interstitial = new(new(AdScene.Interstitial, Reports, InterstitialAdapter), BuMethods.Interstitial, new(), () => touTiaoUtil);
        still = new(new(AdScene.StaticInterstitial, Reports, InterstitialAdapter), BuMethods.StaticInterstitial, null, () => touTiaoUtil);
        video = new(new(AdScene.Video, Reports, "WMRewardVideoCustomEvent"), BuMethods.Video, new(), () => touTiaoUtil);
    }

    public static SDKBUAdsManager Instance => Kept<SDKBUAdsManager>();

    private static AdReportSource Reports => new("1.3.4", MediationType: 10, AdSource: 10);

    /// <param name="timerInterval">Missing ads are requested again every so many seconds; never with 0.</param>
    public void Initialize(
        string appId, string interstitialId, string videoId, string staticId, string bannerId, string nativeId, float timerInterval)
    {
        // Without an app id nothing changes: the units, the utility and a running timer stay as
        // they were.
        if (string.IsNullOrEmpty(appId))
        {
            Log.Error("SDKBUAdsManager Initialize error: please input correct appid");
            return;
        }

        (interstitial.Slot.Units, video.Slot.Units, still.Slot.Units) = (interstitialId, videoId, staticId);
        (banner.Slot.Units, native.Slot.Units) = (bannerId, nativeId);
        touTiaoUtil = LoadJavaClassHelper.LoadJavaClass(Utility);
        // Hands over the name of this object, under which the utility can address its messages.
        touTiaoUtil?.Call("initTT", PlatformActivity.Current, Owner.Name, appId);
        // Cancelled first, so that a second Initialize replaces the timer instead of adding
        // another. The new one makes its first call without delay.
        CancelCalls(TryRequestAdsTimed);
        CallLater(TryRequestAdsTimed, 0, timerInterval);
    }

    public void enableDebugLog(bool isEnabled) => touTiaoUtil?.Call("enableDebugLog", isEnabled);

    /// <summary>
    /// Only replaces the units, here and in the three methods below; nothing is loaded until the
    /// next request.
    /// </summary>
    public void ResetInterstitialAdUnitId(string units) => interstitial.Slot.Units = units;

    public void ResetRewardVideoAdUnitId(string units) => video.Slot.Units = units;

    public void ResetBannerAdUnitId(string units) => banner.Slot.Units = units;

    public void ResetNativeAdUnitId(string units) => native.Slot.Units = units;

    public override void RequestInterstitialAd(bool isRetry) => interstitial.Request(isRetry);

    public void RequestInterstitialAd(string units, bool isRetry) => interstitial.Request(isRetry, units);

    public override void RequestRewardedVideoAd(bool isRetry) => video.Request(isRetry);

    public void RequestRewardedVideoAd(string units, bool isRetry) => video.Request(isRetry, units);

    /// <summary>The utility chooses the size itself.</summary>
    public void RequestStaticInterstitialAd(string units, SDKBUStaticInterstitialSize size, bool isRetry) => still.Request(isRetry, units);

    /// <summary>Only the request is recorded, so size, position and interval have no effect.</summary>
    public void RequestBanner(string unit, SDKBUBannerViewSize size, SDKBUBannerViewPosition position, float refreshInterval) =>
        banner.Request(unit);

    public void RequestNativeAd(string unit) => native.Request(unit);

    public override bool IsInterstitialReady() => interstitial.IsReady();

    public override bool IsRewardedVideoReady() => video.IsReady();

    public bool IsStaticInterstitialReady() => still.IsReady();

    public void ShowBanner(AdContext context) => banner.Show(context);

    public void ShowNativeAd(AdContext context) => native.Show(context);

    public override bool ShowInterstitialAd(AdContext context) => interstitial.Show(context);

    public bool ShowInterstitialAdWithAdUnitId(string unit, AdContext context) => interstitial.Show(context, unit);

    public bool ShowStaticInterstitialAd(AdContext context, string? unit = null) => still.Show(context, unit);

    public override bool ShowRewardedVideoAd(AdContext context) => ShowRewardedVideoAdWithAdUnitId(null, context);

    /// <summary>
    /// A null unit leaves the choice to the utility. Within 2 seconds of the last show call the
    /// method returns before video.Show, so no request is made either. Reward is reset only when a
    /// show has started, so a refused call leaves it as it was.
    /// </summary>
    public bool ShowRewardedVideoAdWithAdUnitId(string? unit, AdContext context)
    {
        if (video.Slot.SecondsSinceShowCall < LeastSecondsBetweenVideos || !video.Show(context, unit)) return false;
        Reward.Reset();
        return true;
    }

    public void onNetWorkAviable(string networkType)
    {
        if (IsOnline) RequestMissing();
    }

    /// <summary>
    /// Unloaded must be asked first, because Loaded answers with the static kind for any scene it
    /// does not know, banners included.
    /// </summary>
    internal bool IsLoading(AdScene scene) => (Unloaded(scene)?.Slot ?? Loaded(scene).Slot).IsLoading;

    internal bool IsReady(AdScene scene, string unit) => Unloaded(scene) is null && Loaded(scene).IsReady(unit);

    /// <summary>
    /// On return to the game nothing is requested while an interstitial or a video counts as
    /// showing.
    /// </summary>
    protected override void OnPause(bool isPaused)
    {
        if (!isPaused && !interstitial.Slot.IsShowing && !video.Slot.IsShowing) RequestMissing();
    }

    /// <summary>
    /// For banners and native ads the text is a message, and the event takes its unit from the
    /// slot. For the others the text is the unit. The kind follows the step before the event goes
    /// out, so listeners find its state up to date and a reload after a close already requested.
    /// </summary>
    private protected override void On(AdScene scene, AdStep step, string text)
    {
        if (Unloaded(scene) is { } unloaded)
        {
            Raise(unloaded.Follow(step, text));
            return;
        }

        var kind = Loaded(scene);
        kind.Follow(step, text);
        Pass(new AdEvent(kind.Slot.Format, step, text) { ShouldReward = step == AdStep.Rewarded });
    }

    private BuUnloadedKind? Unloaded(AdScene scene) => scene switch { AdScene.Banner => banner, AdScene.Native => native, _ => null };

    private BuAdKind Loaded(AdScene scene) => scene switch { AdScene.Video => video, AdScene.Interstitial => interstitial, _ => still };

    /// <summary>
    /// Leaves out static interstitials, which only the timer adds. A kind without units, or with an
    /// ad ready, is skipped.
    /// </summary>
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

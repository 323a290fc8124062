/*
 * Loads interstitials and videos through one waterfall each, whose entries are GDT units, Mtg
 * units and the mediation's key, and leaves banners to the mediation. Initialize starts the three
 * sources and then both waterfalls, which call TryLoad for an entry. The answers come back as
 * events through OnMediationEvent or OnSourceEvent into Follow, which updates the format's
 * waterfall and starts the next load, a delayed retry or the repeating timer. The failure count,
 * the pending retry and the timer are shared by both formats. Showing tries a ready Mtg unit first
 * and then the mediation.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Fills interstitials and videos from three sources, each format by its <see cref="AdWaterfall"/>.</summary>
[ObjectName("ISExternalGDTAdImplObj")]
public sealed class ISExternalGDTAdImpl : AdWrapper
{
    private const int MaxAdFailedCount = 15;
    private const float DelayedRetrySeconds = 10;
    private const float TimerSeconds = 15;

    private readonly Dictionary<AdsStyles, AdWaterfall> waterfalls = [];
    private MtgSource mtg = null!;
    private int adFailedCount;
    private bool isRetryPending;
    private bool isTimerRunning;

    public static ISExternalGDTAdImpl Instance => Kept<ISExternalGDTAdImpl>();

    private static PELLIXIronSourceManager Mediation => PELLIXIronSourceManager.Instance;

    private static string MediationKey => PELLIXIronSourceSetting.IRONSOURCE_APP_KEY_IOS;

    public override void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
        // Filled waterfalls mark a finished start; a second pass would add the listeners again,
        // and each event would then be handled twice.
        if (waterfalls.Count > 0) return;
        Mediation.Reported.Add(OnMediationEvent);
        Mediation.Initialize(
            PELLIXIronSourceSetting.IronsourceAppId, isAgreedGDPRPolicy, IronSourceAdType.IronSourceAdType_Banner_Interstitial_RewardVideo);
        GDTAdsManager.Instance.Reported.Add(OnSourceEvent);
        GDTAdsManager.Instance.InitGDTSDK(PELLIXIronSourceSetting.GdtAppId);
        // The Mtg source has to exist before Begin, because a starting waterfall may call TryLoad,
        // which uses it.
        mtg = new MtgSource(isAgreedGDPRPolicy, OnSourceEvent);
        Begin(AdsStyles.Interstitial, PELLIXIronSourceSetting.GdtInterAdUnitId, PELLIXIronSourceSetting.MtgInterAdUnitId);
        Begin(AdsStyles.Video, PELLIXIronSourceSetting.GdtVideoAdUnitId, PELLIXIronSourceSetting.MtgVideoAdUnitId);
    }

    public override void RequestBanner() => Mediation.RequestBanner(BannerViewSize.BANNER, BannerViewPostion.Bottom);

    public override void ShowBannerView() => Mediation.ShowBannerView();

    public override void HiddenBannerView() => Mediation.HiddenBannerView();

    public override bool IsInterstitialReady() => ReadyUnit(AdsStyles.Interstitial) is not null || Mediation.IsInterstitialReady();

    public override bool IsRewardedVideoReady() => ReadyUnit(AdsStyles.Video) is not null || Mediation.IsRewardedVideoReady();

    public override bool ShowInterstitialAd(AdContext context) =>
        Show(AdsStyles.Interstitial) || (Mediation.IsInterstitialReady() && Mediation.ShowInterstitialAd(default));

    public override bool ShowRewardedVideoAd(AdContext context) =>
        Show(AdsStyles.Video) || (Mediation.IsRewardedVideoReady() && Mediation.ShowRewardedVideoAd(default));

    /// <summary>
    /// Before Initialize there is no waterfall for the format, and the request does nothing.
    /// </summary>
    public override void RequestInterstitialAd(bool isRetry) => waterfalls.GetValueOrDefault(AdsStyles.Interstitial)?.Run();

    public override void RequestRewardedVideoAd(bool isRetry) => waterfalls.GetValueOrDefault(AdsStyles.Video)?.Run();

    public override void DestroyAds() => Mediation.DestroyAds();

    public override void SetAdaptersDebug() => Mediation.SetAdaptersDebug();

    public override void ValidateIntegration() => Mediation.ValidateIntegration();

    public void OnNetworkChangeCallback(string networkType)
    {
        if (!IsInterstitialReady()) RequestInterstitialAd(false);
        if (!IsRewardedVideoReady()) RequestRewardedVideoAd(false);
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused) return;
        foreach (var waterfall in waterfalls.Values.Where(waterfall => !waterfall.HasAd)) waterfall.Run();
    }

    private void Begin(AdsStyles format, string gdtUnits, string mtgUnits)
    {
        // The waterfall is stored before it starts, so that an event raised during the start
        // already finds it in Follow.
        waterfalls[format] = new AdWaterfall(AdWaterfall.Order(gdtUnits, mtgUnits, MediationKey), entry => TryLoad(format, entry))
        {
            SelfLoadedUnit = () => format == AdsStyles.Video && Mediation.IsRewardedVideoReady() ? MediationKey : null,
        };
        waterfalls[format].Start();
    }

    /// <summary>
    /// Tells the waterfall whether a load is now under way for the entry. False means that nothing
    /// was requested, for example because the Mtg unit or the mediation's interstitial is ready
    /// already.
    /// </summary>
    private bool TryLoad(AdsStyles format, ExternalAdsInfoData entry)
    {
        switch (entry.AdType)
        {
            case ExternalAdType.Gdt:
                GDTAdsManager.Instance.Request(format, entry.AdUnitId);
                return true;
            case ExternalAdType.Mtg when !mtg.IsReady(format, entry.AdUnitId):
                mtg.Load(format, entry.AdUnitId);
                return true;
            case ExternalAdType.Irons when format == AdsStyles.Video:
                // No request is sent for a mediation video: while none is ready the entry counts
                // as loading, and a ready one is found through SelfLoadedUnit.
                return !Mediation.IsRewardedVideoReady();
            case ExternalAdType.Irons when !Mediation.IsInterstitialReady():
                Mediation.RequestInterstitialAd(false);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Find takes the first match, so of two ready Mtg units the one earlier in the priorities is
    /// shown. Null means that no Mtg unit is ready or that the waterfalls are not started.
    /// </summary>
    private string? ReadyUnit(AdsStyles format) => waterfalls.GetValueOrDefault(format)?.Priorities
        .Find(entry => entry.AdType == ExternalAdType.Mtg && mtg.IsReady(format, entry.AdUnitId))?.AdUnitId;

    private bool Show(AdsStyles format)
    {
        if (ReadyUnit(format) is not { } unit) return false;
        // The reward state is reset before the video starts, so that what an earlier video left
        // there is not taken for this one.
        if (format == AdsStyles.Video) Reward.Reset();
        return mtg.Show(format, unit);
    }

    /// <summary>The mediation's wrapper has waited for a late reward itself.</summary>
    private void OnMediationEvent(AdEvent ad)
    {
        Raise(ad);
        // The waterfall knows the mediation as a single entry, so the event's own unit is replaced
        // by that entry's key.
        Follow(ad with { UnitId = MediationKey });
    }

    private void OnSourceEvent(AdEvent ad)
    {
        Pass(ad);
        Follow(ad);
    }

    private void Follow(AdEvent ad)
    {
        if (ad.Step is not (AdStep.Loaded or AdStep.FailedToLoad or AdStep.Closed or AdStep.ShowFailed)) return;
        if (!waterfalls.TryGetValue(ad.Format, out var waterfall)) return;
        // The waterfall has to learn of the step first, since the HasAd and IsLast checks below
        // depend on its state.
        waterfall.Follow(ad.Step, ad.UnitId);
        // A closed ad is used up, so the next one is loaded at once. After a load, the timer stops
        // as soon as both formats have an ad.
        if (ad.Step == AdStep.Closed) waterfall.Run();
        else if (ad.Step != AdStep.Loaded) OnFailed(waterfall, ad.UnitId);
        else if (waterfalls.Values.All(each => each.HasAd)) RunTimer(false);
    }

    private void OnFailed(AdWaterfall waterfall, string unit)
    {
        // Exhausted means that the last entry of the order has failed and no other entry holds an
        // ad; from there the timer starts the next round.
        var isExhausted = !waterfall.HasAd && waterfall.IsLast(unit);
        // The count is compared before it grows: with a limit of 15, the failures that find counts
        // 0 to 15 move on at once, and the one that finds 16 waits for the delayed retry.
        if (!isExhausted && adFailedCount > MaxAdFailedCount)
        {
            RetryLater(waterfall, unit);
            return;
        }

        adFailedCount++;
        if (isExhausted) RunTimer(true);
        else waterfall.RunAfter(unit);
    }

    private void RetryLater(AdWaterfall waterfall, string unit)
    {
        // One retry can wait at a time, for both formats together; a failure that arrives
        // meanwhile schedules nothing and leaves the count as it is.
        if (isRetryPending) return;
        isRetryPending = true;
        Animate.Call(DelayedRetrySeconds, () =>
        {
            waterfall.RunAfter(unit);
            (isRetryPending, adFailedCount) = (false, 0);
        });
    }

    private void RunTimer(bool isOn)
    {
        // The flag keeps repeated exhausted rounds from scheduling a second timer beside the
        // running one.
        if (!isOn) CancelCalls(RequestAdsTimer);
        else if (!isTimerRunning) CallLater(RequestAdsTimer, TimerSeconds, TimerSeconds);
        isTimerRunning = isOn;
    }

    private void RequestAdsTimer()
    {
        // A waterfall that is still loading is passed over, so that the timer does not start a
        // second round on top of open requests.
        foreach (var waterfall in waterfalls.Values.Where(waterfall => waterfall is { HasAd: false, LoadingCount: 0 })) waterfall.Run();
    }
}

using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>The game's way to show ads. It turns what the ad network reports into notices and callbacks.</summary>
public sealed class AdsMgr : InnerSingleton<AdsMgr>
{
    public const string InterstitialAfBaseKey = "ad_interstitial";
    public const string RewardAfBaseKey = "ad_reward";

    /// <summary>An interstitial, or the ad in its place, has closed or failed.</summary>
    public Signal<InterstitialScene> InterstitialClosed { get; } = new();

    /// <summary>A rewarded video has ended; false when it earned nothing.</summary>
    public Signal<bool> VideoEnded { get; } = new();

    /// <summary>A video or a ticket has been rewarded.</summary>
    public Signal<WatchVideoRewardType> VideoRewarded { get; } = new();

    /// <summary>Raised with true when an interstitial, or an ad in its place, opens and with false when it closes.</summary>
    public Signal<bool> InterstitialAdShowState { get; } = new();

    /// <summary>Raised with true when a rewarded video starts and with false when it is over, or fails.</summary>
    public Signal<bool> WatchVideoShowState { get; } = new();

    /// <summary>Like <see cref="WatchVideoShowState"/>, which dialogs raise too, but for videos only.</summary>
    public Signal<bool> WatchVideoShow { get; } = new();

    /// <summary>Raised with whether a banner could be loaded.</summary>
    public Signal<bool> BannerLoaded { get; } = new();

    /// <summary>The kind of the video that is running; who starts a video sets it.</summary>
    public WatchVideoRewardType EnterRewardType;

    /// <summary>The kind of the video whose success is being posted.</summary>
    public WatchVideoRewardType CloseRewardType;

    private bool isRegistered;

    public AdsMgr()
    {
        Interstitials = new InterstitialShow(this);
        Videos = new VideoShow(this);
        Strategy = new InterstitialStrategy(this);
    }

    internal InterstitialShow Interstitials { get; }

    internal VideoShow Videos { get; }

    internal InterstitialStrategy Strategy { get; }

    internal AdRevenue Revenue { get; } = new();

    internal AdInterval SinceInterstitial { get; } = new();

    internal AdInterval SinceAnyAd { get; } = new();

    private static SDKSAdManager Kit => SDKSAdManager.Instance;

    public void Init()
    {
        if (isRegistered) return;
        isRegistered = true;
        Kit.Reported.Add(OnReported);
        PellixUtils.OnRewardVideoClosed.Add(() => OnReported(new AdEvent(AdsStyles.Video, AdStep.Closed)));
        PellixUtils.OnRewardVideoRewarded.Add(isEarned => OnReported(AdEvent.Reward(isEarned)));
        TimeManager.OnSecondsChange.Add(OnSecond);
    }

    public void AfterCloudDataLoaded() => Strategy.LoadPhase();

    /// <summary>The server's records are not in use: the built-in one, which replaces nothing, always holds.</summary>
    public void UpdateInterstitialShowCfgDatas(List<InterstitialShowCfgData> interstitialShowCfgDataList) => Strategy.UseDefault();

    public void OnConversionDataSuccessAct(Dictionary<string, object?>? conversionDataDictionary) => Strategy.UseDefault();

    public void ShowInterstitialAd(InterstitialScene scene1) => Interstitials.Show(scene1);

    /// <summary>After true, <see cref="InterstitialClosed"/> is always raised, also when the ad fails.</summary>
    public bool ShowInterstitialAdWithResult(InterstitialScene scene1) => Interstitials.Show(scene1);

    /// <summary>Shows an interstitial, or what the replacement strategy puts in its place.</summary>
    public bool DoShowAd(InterstitialScene scene) => Strategy.Show(scene);

    public ReplaceAdsType GetNeedReplaceAdsType() => Strategy.Replacement;

    public void RequestInterstitialAd()
    {
        if (!Kit.IsInterstitialReady() && !PlayerDataManager.Instance.IsShieldInterstitial()) Kit.RequestInterstitialAd(false);
    }

    public bool CheckRewardedVideoAdIsReady() => Kit.IsRewardedVideoReady();

    /// <summary>After true, <see cref="VideoEnded"/> follows.</summary>
    public bool ShowRewardVideoAd(long scene1, int cid, int completion, int retry_show) =>
        Videos.Show(new AdContext(scene1, cid, completion, retry_show));

    public void ShowBannerAd() => Kit.ShowBannerView();

    public void HiddenBannerAd() => Kit.HiddenBannerView();

    public float GetAdaptiveBannerHeight(float width = -1) => Kit.GetAdaptiveBannerHeight(width);

    public InterstitialScene GetInterstitialScene() => Interstitials.Scene;

    /// <summary>Seconds since the last interstitial or native ad.</summary>
    public int GetInterstitialTime() => SinceInterstitial.Seconds;

    /// <summary>Seconds since the last interstitial, native ad or video.</summary>
    public int GetInterstitialAndVideoTime() => SinceAnyAd.Seconds;

    /// <summary>What the last ad earned in US dollars, if it was of that style.</summary>
    public float GetAdRevenueValue(AdsStyles adStyle) => Revenue.ValueOf(adStyle);

    /// <summary>Adds the last ad's revenue to the sums; <see cref="WatchVideoBtn"/> does that for its own videos.</summary>
    public void ReportAdRevenue() => Revenue.Report();

    public void SendAfInfo(string baseKey, int iScene) => OstrelMgr.Instance.SendAfData($"{baseKey}_{iScene}", "1");

    private void OnReported(AdEvent ad)
    {
        if (ad.Step == AdStep.RevenuePaid) Revenue.HandleAdRevenuePaid(ad.Revenue);
        else if (ad.Format == AdsStyles.Video) Videos.On(ad);
        else if (ad.Format != AdsStyles.Banner) Interstitials.On(ad);
        else if (ad.Step is AdStep.Loaded or AdStep.FailedToLoad) BannerLoaded.Raise(ad.Step == AdStep.Loaded);
    }

    private void OnSecond(DateTime now)
    {
        SinceInterstitial.Tick();
        SinceAnyAd.Tick();
    }
}

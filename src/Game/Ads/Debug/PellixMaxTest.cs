using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Buttons on the debug page that drive <see cref="MaxManager"/> with test units of their own, and log what it reports.</summary>
public sealed class PellixMaxTest : IDebugOptions
{
    private const string LogPrefix = "!!!!!";

    private bool isLogging;

    private static MaxManager Wrapper => MaxManager.Instance;

    private static string appkey => Setting(new string('t', 86));

    private static string interstitialAdUnitId => Setting("5000000000000001");

    private static string rewardedAdUnitId => Setting("5000000000000002");

    private static string bannerAdUnitId => Setting("5000000000000003");

    public void init()
    {
        var nativeAdUnitId = PELLIXIronSourceSetting.max_nativeAdUnitId;
        Wrapper.Initialize(appkey, interstitialAdUnitId, rewardedAdUnitId, bannerAdUnitId, nativeAdUnitId, isAgreed: true);
        if (!isLogging) MaxEventLog.Start(LogPrefix);
        isLogging = true;
    }

    public void LoadBanner() => Run(Wrapper.RequestBanner);

    public void ShowBanner() => Run(Wrapper.ShowBannerView);

    public void HideBanner() => Run(Wrapper.HiddenBannerView);

    public void LoadInterstitial() => Run(() => Wrapper.RequestInterstitialAd(interstitialAdUnitId));

    public void showInterstitial() => Run(() => Wrapper.ShowInterstitialAd(default));

    public void LoadRewardedAd() => Run(() => Wrapper.RequestRewardedVideoAd(rewardedAdUnitId));

    public void showRewardedAd() => Run(() => Wrapper.ShowRewardedVideoAd(default));

    private static string Setting(string usual, [CallerMemberName] string name = "") => PELLIXIronSourceSetting.Read(usual, "Test." + name);

    private static void Run(Action operation, [CallerMemberName] string name = "")
    {
        Log.Info(LogPrefix + name);
        operation();
    }
}

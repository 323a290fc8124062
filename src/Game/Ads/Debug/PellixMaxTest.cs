/*
 * Drives MaxManager straight from debug buttons. Init hands over the ad units and starts the event
 * log; the other buttons go through Run, which logs the button's name and then calls the wrapper.
 * The show buttons do not ask first whether an ad is ready.
 */
using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Buttons on the debug page that drive <see cref="MaxManager"/> with test units of their own, and log what it reports.</summary>
public sealed class PellixMaxTest : IDebugOptions
{
    private const string LogPrefix = "!!!!!";

    private bool isLogging;

    private static MaxManager Wrapper => MaxManager.Instance;

    private static string Appkey => Setting(new string('t', 86));

    private static string InterstitialAdUnitId => Setting("5000000000000001");

    private static string RewardedAdUnitId => Setting("5000000000000002");

    private static string BannerAdUnitId => Setting("5000000000000003");

    public void Init()
    {
        // The native unit comes from the shared settings; the other units and the key are read
        // under "Test." names.
        var nativeAdUnitId = PELLIXIronSourceSetting.max_nativeAdUnitId;
        Wrapper.Initialize(Appkey, InterstitialAdUnitId, RewardedAdUnitId, BannerAdUnitId, nativeAdUnitId, isAgreed: true);
        // Init may be pressed again, but a second listener would log each event twice.
        if (!isLogging) MaxEventLog.Start(LogPrefix);
        isLogging = true;
    }

    public void LoadBanner() => Run(Wrapper.RequestBanner);

    public void ShowBanner() => Run(Wrapper.ShowBannerView);

    public void HideBanner() => Run(Wrapper.HiddenBannerView);

    public void LoadInterstitial() => Run(() => Wrapper.RequestInterstitialAd(InterstitialAdUnitId));

    public void ShowInterstitial() => Run(() => Wrapper.ShowInterstitialAd(default));

    public void LoadRewardedAd() => Run(() => Wrapper.RequestRewardedVideoAd(RewardedAdUnitId));

    public void ShowRewardedAd() => Run(() => Wrapper.ShowRewardedVideoAd(default));

    /// <summary>
    /// The compiler fills in the calling property's name, so BannerAdUnitId is read as
    /// "Test.BannerAdUnitId"; renaming the property changes the setting that is read.
    /// </summary>
    private static string Setting(string usual, [CallerMemberName] string name = "") => PELLIXIronSourceSetting.Read(usual, "Test." + name);

    private static void Run(Action operation, [CallerMemberName] string name = "")
    {
        Log.Info(LogPrefix + name);
        operation();
    }
}

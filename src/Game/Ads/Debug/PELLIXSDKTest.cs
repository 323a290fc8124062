/*
 * Passes test commands on to MaxManager, logging each under "CP:" through Run before it is carried
 * out. Initialize opens the native screen and starts the event log. MaxManager has to be
 * initialized by the caller, since nothing here does it.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Carries out what the native test screen or the debug console asks of <see cref="MaxManager"/>, and logs its signals.</summary>
[ObjectName("PELLIXSDKTest")]
public sealed class PELLIXSDKTest : KeptSingleton<PELLIXSDKTest>
{
    private bool isOpen;

    private static MaxManager Wrapper => MaxManager.Instance;

    /// <summary>Opens the test screen, the first time only.</summary>
    public static void Initialize(string appKey)
    {
        Log.Info("into Initialize");
        Instance.OpenMaxTestUI(appKey);
    }

    public void RequestInterstitialAd(string unit) => Run(nameof(RequestInterstitialAd), () => Wrapper.RequestInterstitialAd(unit));

    public void RequestRewardVideoAd(string unit) => Run(nameof(RequestRewardVideoAd), () => Wrapper.RequestRewardedVideoAd(unit));

    /// <summary>
    /// The text is ignored. Readiness is asked first, so without a ready ad only the log line
    /// appears.
    /// </summary>
    public void ShowInterstitialAd(string text) =>
        Run(nameof(ShowInterstitialAd), () => _ = Wrapper.IsInterstitialReady() && Wrapper.ShowInterstitialAd(default));

    public void ShowRewardVideoAd(string text) =>
        Run(nameof(ShowRewardVideoAd), () => _ = Wrapper.IsRewardedVideoReady() && Wrapper.ShowRewardedVideoAd(default));

    /// <summary>
    /// With no operation to run, this request is only logged.
    /// </summary>
    public void RequestBannerAd(string unit) => Run(nameof(RequestBannerAd), null);

    public void ShowBannerAd(string text) => Run(nameof(ShowBannerAd), Wrapper.ShowBannerView);

    public void HiddenBannerAd(string text) => Run(nameof(HiddenBannerAd), Wrapper.HiddenBannerView);

    /// <summary>The key is ignored, and never logged.</summary>
    public void SetAdTestId(string key)
    {
    }

    private static void Run(string name, Action? operation)
    {
        Log.Info("CP:" + name);
        operation?.Invoke();
    }

    private void OpenMaxTestUI(string appKey)
    {
        // The flag is set before the work, so a later call adds no second listener and its key is
        // ignored.
        if (isOpen) return;
        isOpen = true;
        MaxEventLog.Start("CP:");
        // If the helper gives no class, no screen opens, but the event log stays on.
        LoadJavaClassHelper.getAdTestViewClass()?.Call("showAdTestUI", PlatformActivity.Current, Owner.Name, appKey);
    }
}

/*
 * Maps test commands, each with one text argument, to calls on MaxManager. Those that go through
 * Run log their name before they act, so the log shows a command ahead of the events it causes.
 * InitSingleton subscribes to the wrapper's events to log them.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Carries out what the native test screen, or the debug console, asks of <see cref="MaxManager"/>, and logs its events.</summary>
[ObjectName("PELLIXSDKTest")]
public sealed class PELLIXSDKTest : KeptSingleton<PELLIXSDKTest>
{
    private static MaxManager Wrapper => MaxManager.Instance;

    /// <summary>
    /// Gives the Java view this object's name along with the key; nothing happens when there is no
    /// view class.
    /// </summary>
    public void OpenMaxTestUI(string appKey) =>
        LoadJavaClassHelper.getAdTestViewClass()?.Call("showAdTestUI", PlatformActivity.Current, Owner.Name, appKey);

    public void RequestInterstitialAd(string unit) => Run(nameof(RequestInterstitialAd), () => Wrapper.RequestInterstitialAd(unit));

    public void RequestRewardVideoAd(string unit) => Run(nameof(RequestRewardVideoAd), () => Wrapper.RequestRewardedVideoAd(unit));

    /// <summary>
    /// The &amp;&amp; skips the show when no ad is ready, so only the name is logged then.
    /// </summary>
    public void ShowInterstitialAd(string text) =>
        Run(nameof(ShowInterstitialAd), () => _ = Wrapper.IsInterstitialReady() && Wrapper.ShowInterstitialAd(default));

    public void ShowRewardVideoAd(string text) =>
        Run(nameof(ShowRewardVideoAd), () => _ = Wrapper.IsRewardedVideoReady() && Wrapper.ShowRewardedVideoAd(default));

    /// <summary>
    /// With null as its operation, Run only logs the name.
    /// </summary>
    public void RequestBannerAd(string unit) => Run(nameof(RequestBannerAd), null);

    /// <summary>
    /// The method group reads Wrapper before Run logs, while the lambdas above read it afterwards.
    /// </summary>
    public void ShowBannerAd(string text) => Run(nameof(ShowBannerAd), Wrapper.ShowBannerView);

    public void HiddenBannnerAd(string text) => Run(nameof(HiddenBannnerAd), Wrapper.HiddenBannerView);

    /// <summary>The key is ignored, and never logged.</summary>
    public void setAdTestId(string key)
    {
    }

    protected override void InitSingleton() => Wrapper.Reported += ad =>
        Log.Info($"CP:{ad.Format} {ad.Step} hasReward : {ad.ShouldReward}");

    private static void Run(string name, Action? operation)
    {
        Log.Info("CP:" + name);
        operation?.Invoke();
    }
}

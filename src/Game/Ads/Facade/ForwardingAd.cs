/*
 * Passes ad operations on to the connected source and sends that source's reports out through its
 * own Reported signal, so that callers and listeners need not know which source is at work.
 * Reports come back through Forward, which asks Forwards whether to raise them. Initialize is not
 * passed on here: a subclass that wants its source initialized must override it and call Connect
 * first, as SDKSAdManager does.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>Hands every operation to another source of ads and raises that source's signals as its own.</summary>
public abstract class ForwardingAd : PELLIXAbstractAd
{
    /// <summary>Null until one is connected; all questions are then answered with false or 0.</summary>
    protected PELLIXAbstractAd? Source { get; private set; }

    public override void RequestBanner() => Source.OrNone()?.RequestBanner();

    public override void ShowBannerView() => Source.OrNone()?.ShowBannerView();

    public override void HiddenBannerView() => Source.OrNone()?.HiddenBannerView();

    public override float GetAdaptiveBannerHeight(float width) => Source.OrNone()?.GetAdaptiveBannerHeight(width) ?? 0;

    public override bool ShowInterstitialAd(AdContext context) => Source != null && Source.ShowInterstitialAd(context);

    public override bool IsInterstitialReady() => Source != null && Source.IsInterstitialReady();

    public override void RequestInterstitialAd(bool isRetry) => Source.OrNone()?.RequestInterstitialAd(isRetry);

    public override bool IsRewardedVideoReady() => Source != null && Source.IsRewardedVideoReady();

    public override bool ShowRewardedVideoAd(AdContext context) => Source != null && Source.ShowRewardedVideoAd(context);

    public override void RequestRewardedVideoAd(bool isRetry) => Source.OrNone()?.RequestRewardedVideoAd(isRetry);

    public override void SetCloseButtonDelay(int delayMs) => Source.OrNone()?.SetCloseButtonDelay(delayMs);

    public override void RequestNativeAd() => Source.OrNone()?.RequestNativeAd();

    public override bool ShowNativeAd() => Source != null && Source.ShowNativeAd();

    public override bool HideNativeAd() => Source != null && Source.HideNativeAd();

    public override bool IsNativeAdReady() => Source != null && Source.IsNativeAdReady();

    public override void DestroyAds() => Source.OrNone()?.DestroyAds();

    public override void SetAdaptersDebug() => Source.OrNone()?.SetAdaptersDebug();

    public override void ValidateIntegration() => Source.OrNone()?.ValidateIntegration();

    /// <summary>Replaces the former source, so that no signal is raised twice.</summary>
    protected void Connect(PELLIXAbstractAd source)
    {
        // The handler has to come off while Source still names the former source. Connecting the
        // same source again removes and adds it, which leaves one subscription.
        if (Source != null) Source.Reported.Remove(Forward);
        Source = source;
        source.Reported.Add(Forward);
    }

    /// <summary>
    /// A subclass overrides this to hold reports back: false drops the report for listeners of this
    /// object, while those on the source itself still get it.
    /// </summary>
    protected virtual bool Forwards(AdEvent ad) => true;

    private void Forward(AdEvent ad)
    {
        if (Forwards(ad)) Raise(ad);
    }
}

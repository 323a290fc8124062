using System.Reflection;
using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>A source of ads. Every operation does nothing unless the source overrides it; signals are raised on the main thread.</summary>
public abstract class PELLIXAbstractAd : Component
{
    public Signal<AdEvent> Reported { get; } = new();

    protected static bool IsOnline => App.Current.Get<Device>().IsOnline;

    public virtual void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId) { }

    public virtual void RequestBanner() { }

    public virtual void ShowBannerView() { }

    public virtual void HiddenBannerView() { }

    public virtual float GetAdaptiveBannerHeight(float width) => 0;

    /// <summary>True when the show has started; its progress is reported later, never inside the call.</summary>
    public virtual bool ShowInterstitialAd(AdContext context) => false;

    public virtual bool IsInterstitialReady() => false;

    public virtual void RequestInterstitialAd(bool isRetry) { }

    public virtual bool IsRewardedVideoReady() => false;

    /// <inheritdoc cref="ShowInterstitialAd"/>
    public virtual bool ShowRewardedVideoAd(AdContext context) => false;

    public virtual void RequestRewardedVideoAd(bool isRetry) { }

    /// <summary>How long a native ad hides its close button.</summary>
    public virtual void SetCloseButtonDelay(int delayMs) { }

    public virtual void RequestNativeAd() { }

    public virtual bool ShowNativeAd() => false;

    public virtual bool HideNativeAd() => false;

    public virtual bool IsNativeAdReady() => false;

    public virtual void DestroyAds() { }

    public virtual void SetAdaptersDebug() { }

    public virtual void ValidateIntegration() { }

    /// <summary>The one component of a class, on a kept object whose name the native kits address.</summary>
    protected static T Kept<T>()
        where T : PELLIXAbstractAd, new() =>
        Registry<T>.One.Value ??=
            new SceneObject(typeof(T).GetCustomAttribute<ObjectNameAttribute>()?.Name ?? typeof(T).Name) { IsKept = true }.Add<T>();

    protected void Raise(AdEvent ad) => Reported.Raise(ad);

    protected void Raise(AdsStyles format, AdStep step) => Raise(new AdEvent(format, step));

    private static class Registry<T>
    {
        public static readonly AppLocal<T?> One = new();
    }
}

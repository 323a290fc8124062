/*
 * Links the Java native-ad plugin to the game's events. Initialize must come first: it loads the
 * Java object and hands it the unit and the owner's name, and until then Send and IsReady answer
 * false. The plugin's messages then become events on Reported, except an expiry, which just asks
 * for a new ad.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Talks to the native-ad plugin for <see cref="MaxManager"/>, on whose object it receives the plugin's messages.</summary>
public sealed class MaxNativeAds : Component
{
    internal const string PluginClassName = "com.pellix.maxnativead.MaxNativeAdPlugin";

    private JavaObject? nativeAdPlugin;

    public Signal<AdEvent> Reported { get; } = new();

    public bool IsReady => nativeAdPlugin?.Call<bool>("isNativeAdReady") == true;

    public void Initialize(string unit)
    {
        nativeAdPlugin = LoadJavaClassHelper.LoadJavaClass(PluginClassName);
        Send("initialize", unit, Owner.Name);
    }

    /// <summary>False when there is no plugin.</summary>
    public bool Send(string method, params object?[] arguments)
    {
        nativeAdPlugin?.Call(method, arguments);
        return nativeAdPlugin is not null;
    }

    public void OnNativeAdShowed(string message) => Raise(AdStep.Opening, message);

    public void OnNativeAdExpired(string message) => Send("loadNativeAd");

    public void HandleOnNativeAdClosed(string message)
    {
        // Raised before the next load is asked for, so listeners learn of the close first.
        Raise(AdStep.Closed, message);
        Send("loadNativeAd");
    }

    public void OnNativeAdRevenuePaid(string message)
    {
        // A message that gives no event is dropped.
        if (MaxRevenue.FromPlugin(message) is { } paid) Reported.Raise(paid);
    }

    private void Raise(AdStep step, string message) => Reported.Raise(new AdEvent(AdsStyles.Native, step) { Message = message });
}

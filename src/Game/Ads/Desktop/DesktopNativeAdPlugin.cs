/*
 * Runs native ads for one receiver, which gets events as messages named after MaxNativeAds
 * methods. Before initialize the calls do nothing, so a close delay set earlier is lost.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Gives <see cref="DesktopAds"/> the names of the native-ad plugin.</summary>
internal sealed class DesktopNativeAdPlugin
{
    private DesktopAdNetwork? network;
    private string unit = "";

    public void initialize(string unitId, string receiver)
    {
        unit = unitId;
        // A later call changes the unit to load but keeps the first receiver.
        network ??= App.Current.Get<DesktopAds>().Connect(ad => Answer(receiver, ad));
    }

    public void loadNativeAd() => network?.Load(AdsStyles.Native, unit);

    public bool isNativeAdReady() => network?.IsReady(AdsStyles.Native) == true;

    public void showNativeAd() => network?.Show(AdsStyles.Native);

    public void hideNativeAd() => network?.HideNative();

    public void destroy() => hideNativeAd();

    /// <summary>
    /// The network counts in seconds, so 2000 becomes 2.
    /// </summary>
    public void setCloseButtonDelay(int delayMs) => network?.NativeCloseDelay = delayMs / 1000f;

    public void setDebug(bool isOn) { }

    private static void Answer(string receiver, AdEvent ad)
    {
        var message = ad.Step switch
        {
            AdStep.Opening => nameof(MaxNativeAds.OnNativeAdShowed),
            AdStep.Closed => nameof(MaxNativeAds.HandleOnNativeAdClosed),
            AdStep.ShowFailed => nameof(MaxNativeAds.OnNativeAdExpired),
            AdStep.RevenuePaid => nameof(MaxNativeAds.OnNativeAdRevenuePaid),
            _ => null,
        };
        // Loads, failed loads and clicks send no message; readiness has to be asked through
        // isNativeAdReady.
        if (message is null) return;
        // Each message carries the revenue as JSON, not only the one for revenue paid.
        KitAnswer.Send(receiver, message, Json.Write(MaxRevenue.Paid(ad.Format, ad.UnitId, App.Current.Get<DesktopAds>().Revenue).Revenue));
    }
}

/*
 * Lets BuAdKind serve several formats with the same code, by handing it the method names to call.
 */
namespace Brenvale.Game.Ads;

/// <summary>The names of the native utility's methods for one format.</summary>
internal sealed record BuMethods(string Request, string IsReady, string IsUnitReady, string Show, string ShowUnit)
{
    /// <summary>
    /// The names are passed on as plain strings, so spelling and case count, and no compiler checks
    /// them.
    /// </summary>
    public static readonly BuMethods Interstitial = new(
        "requestInterstitialAd", "IsInterstitialReady", "IsInterstitialReadyWithAdUnitId", "showInterstitialAd",
        "ShowInterstitialAdWithAdUnitId");

    public static readonly BuMethods StaticInterstitial = new(
        "requestStaticInterstitialAd", "isStaticInterstitialReady", "isStaticInterstitialReadyWithAdUnitId", "showStaticInterstitialAd",
        "showStaticInterstitialAdWithAdUnitId");

    /// <summary>
    /// Both variants share a name here; only the unit argument tells them apart.
    /// </summary>
    public static readonly BuMethods Video = new(
        "requestRewardedVideoAd", "isRewardedVideoReady", "isRewardedVideoReady", "showRewardedVideoAd", "showRewardedVideoAd");
}

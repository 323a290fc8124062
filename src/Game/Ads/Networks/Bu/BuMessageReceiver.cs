/*
 * Gives each named message of the native utility a public method, and reduces it to a scene, a
 * step and the text that came with it. All of them end in the abstract On, where the derived class
 * updates its bookkeeping and raises the event. The methods hold no state and check nothing, so
 * the text arrives in On just as it was sent. Since the messages find their method by name,
 * renaming one here cuts off its message.
 */
using static Brenvale.Game.Ads.AdScene;

namespace Brenvale.Game.Ads;

/// <summary>Receives the named messages of the BU network's native utility.</summary>
public abstract class BuMessageReceiver : AdWrapper
{
    public void SDKBUStaticInterstitialDidLoad(string unit) => On(StaticInterstitial, AdStep.Loaded, unit);

    public void SDKBUStaticInterstitialDidOpen(string unit) => On(StaticInterstitial, AdStep.Opening, unit);

    public void SDKBUStaticInterstitialDidClose(string unit) => On(StaticInterstitial, AdStep.Closed, unit);

    public void SDKBUStaticInterstitialDidClick(string unit) => On(StaticInterstitial, AdStep.Click, unit);

    public void SDKBUStaticInterstitialDidFailToLoad(string unit) => On(StaticInterstitial, AdStep.FailedToLoad, unit);

    public void SDKBUStaticInterstitialShowFailed(string unit) => On(StaticInterstitial, AdStep.ShowFailed, unit);

    public void SDKBUInterstitialDidLoad(string unit) => On(Interstitial, AdStep.Loaded, unit);

    public void SDKBUInterstitialDidOpen(string unit) => On(Interstitial, AdStep.Opening, unit);

    public void SDKBUInterstitialDidClose(string unit) => On(Interstitial, AdStep.Closed, unit);

    public void SDKBUInterstitialDidClick(string unit) => On(Interstitial, AdStep.Click, unit);

    public void SDKBUInterstitialDidFailToLoad(string unit) => On(Interstitial, AdStep.FailedToLoad, unit);

    public void SDKBUInterstitialShowFailed(string unit) => On(Interstitial, AdStep.ShowFailed, unit);

    /// <summary>
    /// The scene is what tells the formats apart from here on: equal steps of interstitials, static
    /// interstitials and videos differ in nothing else but the unit.
    /// </summary>
    public void SDKBURewardVideoDidLoad(string unit) => On(Video, AdStep.Loaded, unit);

    public void SDKBURewardVideoDidShow(string unit) => On(Video, AdStep.Opening, unit);

    public void SDKBURewardVideoShowFailed(string unit) => On(Video, AdStep.ShowFailed, unit);

    public void SDKBURewardVideoDidClose(string unit) => On(Video, AdStep.Closed, unit);

    public void SDKBURewardVideoDidClick(string unit) => On(Video, AdStep.Click, unit);

    public void SDKBURewardVideoDidFailToLoad(string unit) => On(Video, AdStep.FailedToLoad, unit);

    /// <summary>
    /// Only videos have this step. The message carries no verdict on the reward, just the unit, so
    /// its arrival alone has to count as earned.
    /// </summary>
    public void SDKBURewardVideoDidReward(string unit) => On(Video, AdStep.Rewarded, unit);

    /// <summary>
    /// From here on the text is a message and not a unit, so On has to take the unit from its own
    /// bookkeeping.
    /// </summary>
    public void SDKBUBannerAdLoaded(string message) => On(Banner, AdStep.Loaded, message);

    public void SDKBUBannerAdFailedToLoad(string message) => On(Banner, AdStep.FailedToLoad, message);

    public void SDKBUBannerAdOpened(string message) => On(Banner, AdStep.Opening, message);

    public void SDKBUBannerAdClosed(string message) => On(Banner, AdStep.Closed, message);

    /// <summary>
    /// Banners and native ads report leaving the application where the other formats report a
    /// click.
    /// </summary>
    public void SDKBUBannerAdLeavingApplication(string message) => On(Banner, AdStep.LeavingApplication, message);

    public void SDKBUNativeAdLoaded(string message) => On(Native, AdStep.Loaded, message);

    public void SDKBUNativeAdFailedToLoad(string message) => On(Native, AdStep.FailedToLoad, message);

    public void SDKBUNativeAdOpened(string message) => On(Native, AdStep.Opening, message);

    public void SDKBUNativeAdClosed(string message) => On(Native, AdStep.Closed, message);

    public void SDKBUNativeAdLeavingApplication(string message) => On(Native, AdStep.LeavingApplication, message);

    /// <param name="text">The unit concerned; for banners and native ads, a message.</param>
    private protected abstract void On(AdScene scene, AdStep step, string text);
}

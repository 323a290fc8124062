/*
 * Gives each named message of the channel's utility a public method that raises the matching event
 * for interstitials or videos. It keeps no state, and the methods must keep their names because
 * the messages are addressed by them. The text is ignored except for rewards, where it decides the
 * outcome.
 */
using static Brenvale.Game.Ads.AdsStyles;

namespace Brenvale.Game.Ads;

/// <summary>Turns the named messages of the channel's native utility into ad events.</summary>
public abstract class ChannelAdReceiver : PELLIXAbstractAd
{
    /// <summary>
    /// The event carries only format and step, as the text is not passed on.
    /// </summary>
    public void HandleCNChannelAdImplInterstitialOnAdLoaded(string text) => Raise(Interstitial, AdStep.Loaded);

    public void HandleCNChannelAdImplInterstitialOnAdFailedToLoad(string text) => Raise(Interstitial, AdStep.FailedToLoad);

    public void HandleCNChannelAdImplInterstitialOnAdOpening(string text) => Raise(Interstitial, AdStep.Opening);

    public void HandleCNChannelAdImplInterstitialOnAdClosed(string text) => Raise(Interstitial, AdStep.Closed);

    public void HandleCNChannelAdImplInterstitialOnAdClick(string text) => Raise(Interstitial, AdStep.Click);

    public void HandleCNChannelAdImplInterstitialShowFailed(string text) => Raise(Interstitial, AdStep.ShowFailed);

    public void HandleCNChannelAdImplRewardVideoOnAdLoaded(string text) => Raise(Video, AdStep.Loaded);

    public void HandleCNChannelAdImplRewardVideoOnAdFailedToLoad(string text) => Raise(Video, AdStep.FailedToLoad);

    public void HandleCNChannelAdImplRewardVideoOnAdOpening(string text) => Raise(Video, AdStep.Opening);

    public void HandleCNChannelAdImplRewardVideoOnAdClosed(string text) => Raise(Video, AdStep.Closed);

    public void HandleCNChannelAdImplRewardVideoOnAdClick(string text) => Raise(Video, AdStep.Click);

    public void HandleCNChannelAdImplRewardVideoShowFailed(string text) => Raise(Video, AdStep.ShowFailed);

    public void HandleCNChannelAdImplRewardVideoOnAdRewarded(string text)
    {
        // "1" raises an earned reward and "0" one that was not earned. Any other text, such as an
        // empty one, raises nothing, so it counts neither as a reward nor as a skip.
        if (text is "0" or "1") Raise(AdEvent.Reward(text == "1"));
    }
}

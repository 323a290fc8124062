/*
 * Runs one network with a single unnamed unit for each format, and turns its events into handler
 * messages for the receiver. Before ChannelAdsInit, loads do nothing and the other calls return
 * false.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Gives <see cref="DesktopAds"/> the names of the channel's native utility. It loads its ads without being asked.</summary>
internal abstract class DesktopChannelAds
{
    private DesktopAdNetwork? network;

    public void ChannelAdsInit(object activity, string receiver)
    {
        // A second call keeps the first network, and with it the first receiver, but loads both
        // formats again.
        network ??= App.Current.Get<DesktopAds>().Connect(ad => Answer(receiver, ad));
        network.LoadsByItself = true;
        network.Load(AdsStyles.Interstitial);
        network.Load(AdsStyles.Video);
    }

    public void AsyncLoadAd(int adType) => network?.Load(FormatOf(adType));

    public bool AsyncCanShowAd(int adType) => network?.IsReady(FormatOf(adType)) == true;

    public bool AsyncShowAd(int adType) => network?.Show(FormatOf(adType)) == true;

    private static AdsStyles FormatOf(int adType) =>
        adType == CNChannelAdImpl.AD_TYPE_Interstitial ? AdsStyles.Interstitial : AdsStyles.Video;

    private static void Answer(string receiver, AdEvent ad)
    {
        if (ad.Step == AdStep.RevenuePaid) return;
        var format = ad.Format == AdsStyles.Video ? "RewardVideo" : "Interstitial";
        // A closed interstitial becomes "HandleCNChannelAdImplInterstitialOnAdClosed"; a failed
        // show goes without the "OnAd".
        var step = ad.Step == AdStep.ShowFailed ? "ShowFailed" : $"OnAd{ad.Step}";
        KitAnswer.Send(receiver, $"HandleCNChannelAdImpl{format}{step}", ad.ShouldReward ? "1" : "0");
    }
}

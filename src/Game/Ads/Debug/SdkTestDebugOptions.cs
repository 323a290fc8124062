/*
 * Offers debug buttons that call PELLIXSDKTest with the units from the settings, and pass empty
 * text where the method ignores it. OpenSdkTest should come first, as it starts MaxManager and the
 * event log.
 */
using static Brenvale.Game.Ads.PELLIXIronSourceSetting;

namespace Brenvale.Game.Ads;

/// <summary>Stands in for the native test screen, whose buttons call <see cref="PELLIXSDKTest"/>.</summary>
public sealed class SdkTestDebugOptions : IDebugOptions
{
    private static PELLIXSDKTest Test => PELLIXSDKTest.Instance;

    public void OpenSdkTest()
    {
        // PELLIXSDKTest does not start the wrapper, and MaxEventLog drops events until it is
        // initialized.
        MaxManager.Instance.Initialize(isAgreed: true);
        PELLIXSDKTest.Initialize(max_appkey);
    }

    public void RequestInterstitialAd() => Test.RequestInterstitialAd(max_interstitialAdUnitId);

    public void ShowInterstitialAd() => Test.ShowInterstitialAd("");

    public void RequestRewardVideoAd() => Test.RequestRewardVideoAd(max_rewardedAdUnitId);

    public void ShowRewardVideoAd() => Test.ShowRewardVideoAd("");

    public void ShowBannerAd() => Test.ShowBannerAd("");

    public void HiddenBannerAd() => Test.HiddenBannerAd("");
}

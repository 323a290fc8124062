namespace Brenvale.Game.Ads;

/// <summary>Leaves everything to <see cref="SDKBUAdsManager"/>, with the app id and the units of the settings.</summary>
[ObjectName("BuChannelAdImplObj")]
public sealed class BuChannelAdImpl : ForwardingAd
{
    private const float TimerSeconds = 15;

    public static BuChannelAdImpl Instance => Kept<BuChannelAdImpl>();

    public override void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
        var wrapper = SDKBUAdsManager.Instance;
        Connect(wrapper);
        wrapper.Initialize(
            PELLIXIronSourceSetting.buAdsAppId, PELLIXIronSourceSetting.buInterstitialAdUnitId,
            PELLIXIronSourceSetting.buRewardVideoAdUnitId, staticId: "", bannerId: "", nativeId: "", TimerSeconds);
        wrapper.enableDebugLog(PELLIXIronSourceSetting.OPEN_DEBUG_LOG);
    }

    /// <summary>The wrapper loads its videos by itself.</summary>
    public override void RequestRewardedVideoAd(bool isRetry) { }

    /// <summary>This channel has no banners and no native ads, whatever the wrapper reports.</summary>
    protected override bool Forwards(AdEvent ad) => ad.Format is AdsStyles.Interstitial or AdsStyles.Video;
}

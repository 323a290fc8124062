namespace Brenvale.Game.Ads;

/// <summary>The overseas edition's ads: everything goes to <see cref="MaxManager"/>, with the unit ids of the settings.</summary>
[ObjectName("OverSeaAdImplObj")]
public sealed class OverSeaAdImpl : ForwardingAd
{
    public static OverSeaAdImpl Instance => Kept<OverSeaAdImpl>();

    public override void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
        Connect(MaxManager.Instance);
        MaxManager.Instance.Initialize(isAgreedGDPRPolicy);
    }

    /// <summary>The wrapper loads its videos by itself.</summary>
    public override void RequestRewardedVideoAd(bool isRetry) { }

    public override void DestroyAds() { }

    protected override bool Forwards(AdEvent ad) => ad.Step is not (AdStep.Expanded or AdStep.Collapsed);
}

using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The facade of the ad networks: it installs the implementation of the release channel.</summary>
public sealed class SDKSAdManager : ForwardingAd
{
    public static SDKSAdManager Instance => Kept<SDKSAdManager>();

    /// <summary>A channel type without an implementation keeps the one that was installed earlier, if any.</summary>
    public void Initialize(ReleaseChannelType type, bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
        if (type == ReleaseChannelType.Oversea_GP) Connect(OverSeaAdImpl.Instance);
        else if (type == ReleaseChannelType.CN) Connect(CNChannelAdImpl.Instance);
        Initialize(isAgreedGDPRPolicy, appKey, interstitialId, videoId);
    }

    public override void Initialize(bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId) =>
        Source.OrNone()?.Initialize(isAgreedGDPRPolicy, appKey, interstitialId, videoId);

    /// <summary>For the debug console, which also tries the implementations that no channel uses.</summary>
    internal void Install(PELLIXAbstractAd implementation) => Connect(implementation);
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Chooses the service that ads come from.</summary>
public sealed class SDKSAdManager : InnerSingleton<SDKSAdManager>
{
    /// <param name="isAgreedGDPRPolicy">The player agreed to be observed.</param>
    [Pending("ads")]
    public void Initialize(ReleaseChannelType type, bool isAgreedGDPRPolicy, string appKey, string interstitialId, string videoId)
    {
    }
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>One of the services that ads come from.</summary>
public sealed class ABUAdsManager : InnerSingleton<ABUAdsManager>
{
    /// <summary>What a thousand ads like the latest one earn.</summary>
    [Pending("ads")]
    public string GetInterstitialAdEcpm() => "0";

    /// <summary>What a thousand videos like the latest one earn.</summary>
    [Pending("ads")]
    public string GetRewardVideoAdEcpm() => "0";
}

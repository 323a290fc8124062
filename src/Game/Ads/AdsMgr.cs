using Brenvale.Game.Framework;

namespace Brenvale.Game.Ads;

/// <summary>Shows ads.</summary>
[Pending("ads")]
public sealed class AdsMgr : InnerSingleton<AdsMgr>
{
    /// <summary>Raised with true when an ad fills the screen and with false when it is over.</summary>
    public Action<bool>? InterstitialAdShowState;

    /// <summary>Raised with true when a rewarded video starts and with false when it is over, or fails.</summary>
    public Action<bool>? WatchVideoShowState;

    public void Init()
    {
    }

    public void ShowInterstitialAd(InterstitialScene scene1)
    {
    }
}

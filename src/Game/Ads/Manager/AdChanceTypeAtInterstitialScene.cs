namespace Brenvale.Game.Ads;

/// <summary>Which format had its turn at a place for an interstitial.</summary>
public enum AdChanceTypeAtInterstitialScene
{
    None = -1,
    NoAd = 0,
    Interstitial = 1,
    Native = 2,
    Reward = 3,
    NoNetWork = 4,
}

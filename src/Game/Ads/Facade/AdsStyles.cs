namespace Brenvale.Game.Ads;

/// <summary>The kinds of ads.</summary>
public enum AdsStyles
{
    Video = 1,
    Interstitial = 2,
    Banner = 3,
    Native = 4,
}

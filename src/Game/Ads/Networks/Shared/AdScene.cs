namespace Brenvale.Game.Ads;

/// <summary>The formats of ads as the report rows number them.</summary>
internal enum AdScene
{
    Interstitial = 1,
    Video = 5,
    Banner = 6,
    Native = 7,
    StaticInterstitial = 8,
}

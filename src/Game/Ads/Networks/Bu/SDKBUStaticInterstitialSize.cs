namespace Brenvale.Game.Ads;

/// <summary>The sizes of a static interstitial, as width and height.</summary>
public enum SDKBUStaticInterstitialSize
{
    SDKBUStaticInterstitialSize600_400,
    SDKBUStaticInterstitialSize600_600,
    SDKBUStaticInterstitialSize600_900,
}

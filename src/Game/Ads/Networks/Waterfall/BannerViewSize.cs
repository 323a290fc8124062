namespace Brenvale.Game.Ads;

/// <summary>The banner sizes of the mediation service.</summary>
public enum BannerViewSize
{
    BANNER,
    LARGE,
    RECTANGLE,
    SMART,
}

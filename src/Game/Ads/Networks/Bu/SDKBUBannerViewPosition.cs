namespace Brenvale.Game.Ads;

/// <summary>Where a banner of the BU network is asked to lie.</summary>
public enum SDKBUBannerViewPosition
{
    Top,
    Bottom,
}

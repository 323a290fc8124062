namespace Brenvale.Game.Ads;

/// <summary>The banner sizes of the BU network, as width and height.</summary>
public enum SDKBUBannerViewSize
{
    SDKBUBannerViewSize_Banner600_90,
    SDKBUBannerViewSize_Banner600_100,
    SDKBUBannerViewSize_Banner600_150,
    SDKBUBannerViewSize_Banner600_260,
    SDKBUBannerViewSize_Banner600_286,
    SDKBUBannerViewSize_Banner600_300,
    SDKBUBannerViewSize_Banner600_388,
    SDKBUBannerViewSize_Banner600_400,
    SDKBUBannerViewSize_Banner600_500,
}

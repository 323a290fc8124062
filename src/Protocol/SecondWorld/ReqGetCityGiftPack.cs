namespace Brenvale.Protocol;

/// <summary>Takes a gift for a city's stars.</summary>
public class ReqGetCityGiftPack
{
    public int cityId;

    /// <summary>From 1 to 3.</summary>
    public int giftId;
    public int isVip;
}

namespace Brenvale.Protocol;

/// <summary>Claims the coins of an ad rule.</summary>
public class StoreAdRewardGoodsReqData
{
    public int id;
    public int costAds;
}

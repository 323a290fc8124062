namespace Brenvale.Protocol;

/// <summary>Claims the coins of an ad rule.</summary>
public class StoreAdRewardGoodsReqData : IAdTicketRequest
{
    public int id;

    public int costAds { get; set; }
}

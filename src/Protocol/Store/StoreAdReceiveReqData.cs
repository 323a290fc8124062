namespace Brenvale.Protocol;

/// <summary>Claims a row of the ad shop; costAds is 1 when an ad ticket pays instead of a video.</summary>
public class StoreAdReceiveReqData : IAdTicketRequest
{
    public int shopId;
    public int type;

    public int costAds { get; set; }
}

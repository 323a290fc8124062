namespace Brenvale.Protocol;

/// <summary>Buys a shop row once.</summary>
public class BuyShopReqData
{
    public int activeId;
    public int id;
}

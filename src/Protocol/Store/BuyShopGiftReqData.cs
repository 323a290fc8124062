namespace Brenvale.Protocol;

/// <summary>Claims a fund's daily reward.</summary>
public class BuyShopGiftReqData
{
    public int id;
}

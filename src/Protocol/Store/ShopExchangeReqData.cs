namespace Brenvale.Protocol;

/// <summary>Buys a row of the mystery store.</summary>
public class ShopExchangeReqData
{
    public int id;
}

namespace Brenvale.Protocol;

/// <summary>Buys props at their listed price.</summary>
public class BuyItemReq
{
    public int itemId;
    public int itemNum;
}

namespace Brenvale.Protocol;

/// <summary>Buys ad tickets for diamonds.</summary>
public class BuyAdTicketReqData
{
    public int num;
}

namespace Brenvale.Protocol;

/// <summary>Buys tickets of a gacha for diamonds.</summary>
public sealed record BuyTicketReqData(int buyNum)
{
    public const int Most = 9999;
}

namespace Brenvale.Protocol;

/// <summary>The player's diamonds and tickets after buying tickets or taking the free ones.</summary>
public sealed record BuyTicketData(int diamond, CBagItem tickItem);

namespace Brenvale.Protocol;

/// <summary>Pays for a round.</summary>
public sealed record ConsumeTicketsReq(int activityId, WorkShopTicketType type);

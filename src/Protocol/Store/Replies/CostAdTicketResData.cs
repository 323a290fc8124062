namespace Brenvale.Protocol;

/// <summary>The reply to spending ad tickets.</summary>
public sealed class CostAdTicketResData : MessageDataTemplate<CostAdTicketData>;

namespace Brenvale.Protocol;

/// <summary>The reply to buying ad tickets.</summary>
public sealed class BuyAdTicketResData : MessageDataTemplate<BuyAdTicketData>;

namespace Brenvale.Protocol;

/// <summary>Buys a sky.</summary>
public sealed record BuySkyItemReq(int id);

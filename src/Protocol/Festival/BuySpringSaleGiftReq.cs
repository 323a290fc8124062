namespace Brenvale.Protocol;

/// <summary>Buys an offer for goods.</summary>
public sealed record BuySpringSaleGiftReq(int id);

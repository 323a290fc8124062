namespace Brenvale.Protocol;

/// <summary>Buys gifts of one kind.</summary>
public sealed record BuyGiftReq(int id, int num);

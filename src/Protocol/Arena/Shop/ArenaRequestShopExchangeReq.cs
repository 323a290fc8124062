namespace Brenvale.Protocol;

/// <summary>Buys a row of the arena's shop.</summary>
/// <param name="down">1 for a row whose rank was lowered.</param>
public sealed record ArenaRequestShopExchangeReq(int shopConfigId, int down);

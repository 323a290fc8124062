namespace Brenvale.Protocol;

/// <summary>Goods that are sold for diamonds, as many at once.</summary>
public sealed record DiamondPack(int Goods, int Count, int Diamonds);

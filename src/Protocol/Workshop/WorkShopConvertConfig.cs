namespace Brenvale.Protocol;

/// <summary>What a fragment is worth in coins.</summary>
/// <param name="var1">Thousandths of a coin for one that is left over.</param>
/// <param name="var2">The coins for one that is missing; 0 when it can't be bought.</param>
public sealed record WorkShopConvertConfig(int id, int goodid, int var1, int var2);

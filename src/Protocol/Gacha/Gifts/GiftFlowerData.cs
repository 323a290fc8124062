namespace Brenvale.Protocol;

/// <summary>Flowers of a gift, and the second tree's flowers that replaced them.</summary>
public sealed record GiftFlowerData(int itemId, int itemNum, int oldIdAndNewId, int flowerSum);

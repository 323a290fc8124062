namespace Brenvale.Game.Store;

/// <summary>A character that may still open a gift; <paramref name="isHetero"/> when it was its second form.</summary>
public sealed record SaleGiftRoleData(bool isHetero, int roleId, int rarityLevel);

namespace Brenvale.Game.Store;

/// <summary>The stored list of characters that wait for a gift.</summary>
public sealed record SaleGiftAllRoleData(List<SaleGiftRoleData> roleDatas);

namespace Brenvale.Game.Player;

/// <summary>One item of a gift package; what its value means depends on its type.</summary>
public readonly record struct GiftItemInfo(string GiftItemId, string GiftItemNameId, GiftItemType GiftItemType, string GiftItemVal);

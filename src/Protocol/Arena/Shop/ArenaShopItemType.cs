namespace Brenvale.Protocol;

/// <summary>What the arena's shop sells.</summary>
public enum ArenaShopItemType
{
    None = 0,
    KitLevel = 1,
    Charactor_First = 2,
    Charactor_Second = 3,
    Goods = 4,
    Charactor_Piece = 5,
}

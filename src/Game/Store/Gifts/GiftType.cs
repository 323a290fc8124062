namespace Brenvale.Game.Store;

/// <summary>The kinds of sky-drop offers.</summary>
public enum GiftType
{
    None = 0,
    SkyDropGoldGift = 1,
    SkyDropDiamondGift = 2,
    SkyDropSuperGift = 3,
}

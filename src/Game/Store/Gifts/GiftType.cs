namespace Brenvale.Game.Store;

/// <summary>The gifts that drop from the sky.</summary>
public enum GiftType
{
    None = 0,
    SkyDropGoldGift = 1,
    SkyDropDiamondGift = 2,
    SkyDropSuperGift = 3,
}

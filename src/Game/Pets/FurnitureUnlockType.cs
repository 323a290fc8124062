namespace Brenvale.Game.Pets;

/// <summary>The ways to get the drawing of a piece of furniture, or a sky.</summary>
public enum FurnitureUnlockType
{
    None = 0,
    Free = 1,
    Lv = 2,
    Diamond = 3,
    Coin = 4,
    Token = 5,
    PetHomeBattle = 6,
    EndlessBag = 7,
    BpFurnitureToken = 8,
}

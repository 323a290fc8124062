namespace Brenvale.Game.Store;

/// <summary>The screens on which the sale gift of a character may open.</summary>
public enum SaleGiftShowScene
{
    None = 0,
    CharactorDetails = 1,
    CharactorPanel = 2,
    MyWorld = 3,
    Arena = 4,
    WanTower = 5,
}

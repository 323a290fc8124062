namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the gift pack of the diversified climb tower is sold.</summary>
public enum ClimbTowerDiversifiedBuyType
{
    DirectPurchase = 0, // for money
    Diamond = 1,
}

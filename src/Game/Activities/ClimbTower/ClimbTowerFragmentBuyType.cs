namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the gift pack of the fragment climb tower is sold.</summary>
public enum ClimbTowerFragmentBuyType
{
    DirectPurchase = 0, // for money
    Diamond = 1,
}

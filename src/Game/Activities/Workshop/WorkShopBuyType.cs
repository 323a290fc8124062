namespace Brenvale.Game.Activities.Workshop;

/// <summary>How the workshop's kit is sold.</summary>
public enum WorkShopBuyType
{
    DirectPurchase = 0, // for money
    Diamond = 1,
}

namespace Brenvale.Game.Store;

/// <summary>How a sale gift is paid.</summary>
public enum SaleGiftBuyType
{
    None = 0,
    Ad = 1,
    Iap = 2,
    Coin = 3,
    Diamond = 4,
    HierarchyIap = 5, // for money, at the price of the player's tier
}

namespace Brenvale.Game.Store;

/// <summary>The places that offer a product of their own.</summary>
public enum InAppPurchaseType
{
    DelayTipsProps = 0,
    ClimbingTowerDiamondTicket = 1,
    PuzzleModelBuyDiamond = 2,
    jigsawSkipBuyDiamond = 3,
}

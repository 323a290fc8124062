namespace Brenvale.Game.Kits;

/// <summary>How far a purchase came, for purchase reports.</summary>
public enum PurchaseAction
{
    PurchaseAction_None = 0,
    PurchaseAction_Click = 1,
    PurchaseAction_Failed = 2,
    PurchaseAction_Sucess = 3,
}

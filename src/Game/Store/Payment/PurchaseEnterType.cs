namespace Brenvale.Game.Store;

/// <summary>Where a purchase began.</summary>
public enum PurchaseEnterType
{
    None = 0,
    Store_Purchase = 1,
    Pop_Purchase = 2,
    Activity = 3,
    Pop_End = 4, // a pop-up near the end of an offer
    Store_CountinueBuy = 5, // again in the store while the product is still running
    Result_ContinueBuy = 6, // again on a result screen
}

namespace Brenvale.Game.Activities.Festival;

/// <summary>Where a limited festival offer is shown.</summary>
public enum FestivalPurchaseItemFromType
{
    None = 0,
    Store = 1,
    Activity = 2,
}

namespace Brenvale.Game.Store;

/// <summary>Where the purchase of a subscription began.</summary>
public enum SubscriptionEnterType
{
    None = -1,
    Shop = 0,
    Pop = 1,
    Activity_LasVegas = 2,
}

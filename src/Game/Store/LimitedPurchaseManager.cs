using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>The offer that sells a kit for coins for a limited time.</summary>
public sealed class LimitedPurchaseManager : PendingLimitedPurchase<LimitedPurchaseManager>
{
    [Pending("store")]
    public bool KitIsInActivity(Kit kit) => false;
}

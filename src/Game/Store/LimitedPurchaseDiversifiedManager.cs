namespace Brenvale.Game.Store;

/// <summary>The limited offer of every other release.</summary>
public sealed class LimitedPurchaseDiversifiedManager : PendingLimitedPurchase<LimitedPurchaseDiversifiedManager>;

/*
 * Names the numbers that Purchase.Status is compared with. Purchase.IsRestore is true for Restored
 * (300) alone, so that value decides whether ProductGrants takes its restore branches; Paid and
 * Remedied both count there as ordinary purchases.
 */
namespace Brenvale.Game.Store;

/// <summary>The status codes in the purchase kit's answers.</summary>
public static class PayStatus
{
    public const int Paid = 100;

    /// <summary>Paid earlier, but never granted.</summary>
    public const int Remedied = 101;
    public const int LastSuccess = 103;
    public const int Failed = 201;
    public const int Cancelled = 204;
    public const int Restoring = 205;
    public const int FailedSilently = 292;
    public const int AlreadyConsumed = 293;
    public const int Restored = 300;
    public const int NothingRestored = 301;
    public const int SubscriptionFound = 400;
    public const int SharedSubscriptionFound = 500;
    public const int NoStoreService = 900;
    public const int Aborted = 901;
    public const int StoreServerError = 910;
}

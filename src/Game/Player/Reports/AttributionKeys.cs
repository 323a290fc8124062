/*
 * Names the stored values behind the attribution counts, nearly all of them in the device's own
 * store. The key texts are what finds existing values again, so their spelling has to stay as it
 * is, odd or not; a changed key would start its count afresh.
 */
namespace Brenvale.Game.Player;

/// <summary>Where the device keeps the counts of <see cref="AfData"/>.</summary>
internal static class AttributionKeys
{
    /// <summary>
    /// A millisecond timestamp as text, since it is too large for an int.
    /// </summary>
    public static readonly StoredText FirstStart = new("firstLoginTime", KeyStore.Device);
    public static readonly StoredInt Day = new("CurrentDay", KeyStore.Device);
    /// <summary>
    /// Shares its key text with Day but not its store, so the two values stay apart.
    /// </summary>
    public static readonly StoredInt DayOfAccount = new("CurrentDay");
    public static readonly StoredInt Interstitials = new("interistialAdCount", KeyStore.Device);
    public static readonly StoredInt InterstitialsToday = new("CurrentInteristialAdCount", KeyStore.Device);
    public static readonly StoredInt Videos = new("rewardAdCount", KeyStore.Device);
    public static readonly StoredInt VideosToday = new("CurrentRewardAdCount", KeyStore.Device);
    public static readonly StoredInt Purchases = new("afPayCount", KeyStore.Device);
    public static readonly StoredInt PurchaseValue = new("afPayValue", KeyStore.Device);
    public static readonly StoredInt FailedPurchases = new("payFailCount", KeyStore.Device);
    public static readonly StoredInt Finishes = new("afFinishCount", KeyStore.Device);
    public static readonly StoredInt FinishesToday = new("afCurrentFinishCount", KeyStore.Device);
    public static readonly StoredInt Kits = new("affinishKitCount", KeyStore.Device);
    public static readonly StoredInt Cities = new("afFinishCityCount", KeyStore.Device);
    public static readonly StoredInt CoinRewardsToday = new("rewardCurrentCoinNum", KeyStore.Device);
    public static readonly StoredInt VideoUnlocksToday = new("rewardCurrentUnlockNum", KeyStore.Device);

    /// <summary>
    /// InitAfData zeroes these on a new day. A count that should restart daily has to be listed
    /// here, or it keeps growing.
    /// </summary>
    public static StoredInt[] Daily => [InterstitialsToday, VideosToday, FinishesToday, CoinRewardsToday, VideoUnlocksToday];
}

namespace Brenvale.Game.Player;

/// <summary>The counts behind the install-attribution milestones on this device. "Current" ones restart with each new day.</summary>
public struct AfData
{
    /// <summary>Days since the first start; the first 24 hours are day 1.</summary>
    public int day;

    /// <summary>Calendar days in universal time since the first start; 0 on that date.</summary>
    public int dayNative;

    public bool isFirstOpenCurrentDay;

    public readonly int interAdCount => AttributionKeys.Interstitials.Value;

    public readonly int currentInterialAdCount => AttributionKeys.InterstitialsToday.Value;

    public readonly int rewardAdCount => AttributionKeys.Videos.Value;

    public readonly int currentRewardAdCount => AttributionKeys.VideosToday.Value;

    public readonly int payCount => AttributionKeys.Purchases.Value;

    public readonly int payValue => AttributionKeys.PurchaseValue.Value;

    public readonly int finishLevelCount => AttributionKeys.Finishes.Value;

    public readonly int finishCurrentPuzzleCount => AttributionKeys.FinishesToday.Value;

    public readonly int payFailCount => AttributionKeys.FailedPurchases.Value;

    public readonly int finishKitCount => AttributionKeys.Kits.Value;

    public readonly int FinishCityCount => AttributionKeys.Cities.Value;

    public readonly int rewardCurrentCoinNum => AttributionKeys.CoinRewardsToday.Value;

    public readonly int rewardCurrentUnlockNum => AttributionKeys.VideoUnlocksToday.Value;
}

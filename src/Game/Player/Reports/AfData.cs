namespace Brenvale.Game.Player;

/// <summary>The counts behind the install-attribution milestones on this device. "Current" ones restart with each new day.</summary>
public struct AfData
{
    /// <summary>Days since the first start; the first 24 hours are day 1.</summary>
    public int Day;

    /// <summary>Calendar days in universal time since the first start; 0 on that date.</summary>
    public int DayNative;

    public bool IsFirstOpenCurrentDay;

    public readonly int InterAdCount => AttributionKeys.Interstitials.Value;

    public readonly int CurrentInterstitialAdCount => AttributionKeys.InterstitialsToday.Value;

    public readonly int RewardAdCount => AttributionKeys.Videos.Value;

    public readonly int CurrentRewardAdCount => AttributionKeys.VideosToday.Value;

    public readonly int PayCount => AttributionKeys.Purchases.Value;

    public readonly int PayValue => AttributionKeys.PurchaseValue.Value;

    public readonly int FinishLevelCount => AttributionKeys.Finishes.Value;

    public readonly int FinishCurrentPuzzleCount => AttributionKeys.FinishesToday.Value;

    public readonly int PayFailCount => AttributionKeys.FailedPurchases.Value;

    public readonly int FinishKitCount => AttributionKeys.Kits.Value;

    public readonly int FinishCityCount => AttributionKeys.Cities.Value;

    public readonly int RewardCurrentCoinNum => AttributionKeys.CoinRewardsToday.Value;

    public readonly int RewardCurrentUnlockNum => AttributionKeys.VideoUnlocksToday.Value;
}

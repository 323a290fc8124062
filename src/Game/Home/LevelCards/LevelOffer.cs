/*
 * Works out what a level's card shows as its badge: the kind, a price and a lock flag. Of settles
 * the plain cases itself and hands the activity play modes to OfActivity, which asks the activity
 * managers for prices in pieces, mileage or tokens. Nothing is kept between calls, so a card has
 * to ask again after player data or an activity changes.
 */
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The badge of a level that is not finished, with its price and whether its activity locks it.</summary>
public readonly record struct LevelOffer(LevelBadge Badge, int Price = 0, bool IsLocked = false)
{
    /// <summary>
    /// Shown as the price when the travel diary has no data for the level.
    /// </summary>
    private const int UnknownMileage = 999;

    /// <summary>A month card opens ad levels without a video.</summary>
    public static bool HasMonthCard => VipDataManager.Instance.MonthCardIsActivated();

    public static bool HasRemovedAds => StoreManager.Instance.IsLimitedRemoveAdActivated() || PlayerDataManager.Instance.IsBuyRemoveAd();

    public static LevelOffer Of(PuzzleName level, LevelData data)
    {
        var player = PlayerDataManager.Instance;
        if (data.IsFinish) return default;
        // Tested before the unlock, so a level in this mode keeps the badge even when it is
        // unlocked.
        if (data.PlayMode == PlayMode.PlayMode_CoomSoon) return new(LevelBadge.ComingSoon);
        if (player.GetIsUnlocked(level)) return default;
        // Arms are tried from the top, so an Arena level whose price is 0 misses its own arm and
        // goes on to the later ones.
        return data.PlayMode switch
        {
            PlayMode.PlayMode_Ad => new(HasMonthCard ? LevelBadge.MonthCard : HasRemovedAds ? LevelBadge.None : LevelBadge.Video),
            PlayMode.PlayMode_Pay => new(LevelBadge.Coins, player.GetPayNum(level, PlayMode.None)),
            PlayMode.PlayMode_Diamond => new(LevelBadge.Diamonds, player.GetPayNum(level, PlayMode.None)),
            PlayMode.PlayMode_Exchange => new(LevelBadge.LimitedSale),
            PlayMode.PlayMode_EntityModel => new(LevelBadge.Activity),
            PlayMode.PlayMode_Arena when ArenaLevels.PriceOf(level) is > 0 and var price => new(LevelBadge.ArenaTokens, price),
            >= PlayMode.PlayMode_Activity and <= PlayMode.PlayMode_ChallengeStar => OfActivity(level, data) with { IsLocked = true },
            _ => default,
        };
    }

    /// <summary>
    /// A piece event that is not activated for the kit falls through to the later arms, the last of
    /// which gives the plain Activity badge with price 0.
    /// </summary>
    private static LevelOffer OfActivity(PuzzleName level, LevelData data) => data.PlayMode switch
    {
        _ when PuzzleModelActivity.Of(data.PlayMode) is { } pieces && pieces.IsActivated(data.KitIndex) =>
            new(LevelBadge.Pieces, pieces.GetKitLevelExchangePiecesNumber(level)),
        PlayMode.PlayMode_TravelDiary when !TravelDiaryManager.Instance.IsEnd(data.KitIndex) =>
            new(LevelBadge.Mileage, TravelDiaryManager.Instance.GetModelDataByPuzzleName(level)?.LevelExchangeNum ?? UnknownMileage),
        PlayMode.PlayMode_MysteryStore => new(LevelBadge.MysteryTokens, SecretDataManager.Instance.GetShopPriceNum(level)),
        PlayMode.PlayMode_DailyGacha => new(LevelBadge.None),
        _ => new(LevelBadge.Activity),
    };
}

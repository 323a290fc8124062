/*
 * Asks the activity managers in a fixed order which kits they run now, and joins the answers into
 * a new list on each call. Managers that know their own theme go through Of; those that hand over
 * bare kit numbers go through When, which derives the theme. Both drop numbers of 0 or less.
 * Nothing sorts the list or removes duplicates, so the order in All is the order callers get, and
 * a kit named by two sources appears twice.
 */
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Player;

/// <summary>Collects the kits of all running activities but the arena.</summary>
internal static class RunningKits
{
    /// <summary>
    /// Goes through When, so its entry carries theme 73.
    /// </summary>
    private const int AnniversaryGiftKit = 72;

    /// <summary>
    /// The tower's kit leaves the list once its levels are finished, even if the big level is still
    /// open, because IsKitComplete does not count that one.
    /// </summary>
    public static List<RunningKit> All(PlayerDataManager player) =>
    [
        .. Of(ClimbTowerPuzzleModelDiversifiedActivityManager.Instance, ClimbTowerDiversifiedActivityManager.Instance),
        .. Of(ClimbTowerAroundWorldActivityManager.Instance, ClimbTowerFragmentActivityManager.Instance),
        .. Of(ClimbTowerPuzzleModelActivityManager.Instance),
        .. OfFortune(),
        .. Of(WorkShopManager.Instance),
        .. OfLimitedPurchase(),
        .. Of(TreasureHuntManager.Instance),
        .. Of(TowerDataManager.Instance).Where(entry => !player.IsKitComplete((Kit)entry.Kit)),
        .. Of(CombosPopManager.Instance, TravelDiaryManager.Instance, GraffitiChamberManager.Instance, AdventureManager.Instance),
        .. OfChampionships(),
        .. Of(ChallengeStarManager.Instance),
        .. OfDraws(player),
        .. OfFestivals(),
        .. Of(LimitedCollectManager.Instance, InviteManager.Instance),
    ];

    /// <summary>
    /// Called without a kit, the check asks about the activity as a whole; a kit number of 0 means
    /// it has none.
    /// </summary>
    private static IEnumerable<RunningKit> Of(params IKitActivity[] activities) => activities
        .Where(activity => activity.IsActived() && activity.GetLevelKitId() > 0)
        .Select(activity => new RunningKit(activity.GetLevelKitId(), activity.GetActivityThemeId(), activity.StartDate));

    /// <summary>
    /// Kits 0 and 40 give one entry, kit 40 with theme 41, since the short RunningKit constructor
    /// sets the theme to the kit plus 1.
    /// </summary>
    private static IEnumerable<RunningKit> When(bool isRunning, DateTime start, params IEnumerable<int> kits) =>
        isRunning ? kits.Where(kit => kit > 0).Select(kit => new RunningKit(kit, start)) : [];

    private static IEnumerable<RunningKit> OfFortune()
    {
        var fortune = FortuneManager.Instance;
        // With a selected index, 0 included, only the selected kit is listed; a negative index
        // lists all of them.
        return fortune.GetSelectAssociatedIndex() >= 0
            ? Of(fortune)
            : When(fortune.IsActived(), fortune.StartDate, fortune.GetFortuneAllKitIdList());
    }

    private static IEnumerable<RunningKit> OfLimitedPurchase()
    {
        if (KitActivities.LimitedPurchase is not { } offer) return [];

        // Must come before the offer's state and kit are read below, so building the list also
        // runs this initialisation.
        offer.InitLocalData();
        return offer.IsActive() ? [new RunningKit((int)offer.curLimitedPurchaseKit, offer.GetActivityThemeId(), offer.StartDate)] : [];
    }

    private static IEnumerable<RunningKit> OfChampionships()
    {
        var championships = ChampionshipsManager.Instance;
        return When(championships.IsActivedNotDelay(), championships.StartDate, championships.GetLevelKitId());
    }

    private static IEnumerable<RunningKit> OfDraws(PlayerDataManager player)
    {
        var (gacha, daily, store) = (GachaManager.Instance, DailyGachaManager.Instance, SecretDataManager.Instance);
        var timed = DailyTimeGachaManager.Instance;
        // A lazy query: the check of each kit runs only if the daily draw as a whole is active.
        var dailyKits = daily.orderKitIds.Where(kit => daily.IsActived((Kit)kit));
        // Finished kits are left out for the mystery store and the daily draw only. The daily kits
        // get the default date, year 1, as their start.
        return
        [
            .. When(gacha.IsActived(), gacha.StartDate, gacha.kitIds),
            .. When(daily.IsUpActived(), daily.Banner.Period.StartDate, daily.Banner.KitId),
            .. When(timed.IsRunning, timed.Period.StartDate, timed.TimeUpCurKit),
            .. When(store.IsMysteryStoreActived(), store.MysteryStoreStartDate, store.CurMysteryStoreKitId.Where(IsIncomplete)),
            .. When(daily.IsActived(), default, dailyKits.Where(IsIncomplete)),
        ];

        bool IsIncomplete(int kit) => !player.IsKitComplete((Kit)kit);
    }

    private static IEnumerable<RunningKit> OfFestivals()
    {
        var (festival, anniversary) = (FestivalManager.Instance, AnniversaryManager.Instance);
        return
        [
            .. When(festival.IsShowAnniversaryGiftEntrance(), festival.StartDate, AnniversaryGiftKit),
            .. When(anniversary.IsActived(), anniversary.StartDate, anniversary.KitIds.Where(kit => anniversary.IsActived((Kit)kit))),
            .. When(festival.IsActived(), anniversary.StartDate, festival.GetDiamondCostTotalKitId()),
        ];
    }
}

using Brenvale.Game.Activities.Anniversary;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Player;

/// <summary>Which activity a kit belongs to, and whether it runs.</summary>
public static class KitActivities
{
    /// <summary>The limited offer of the current release.</summary>
    internal static ILimitedPurchase? LimitedPurchase => Array.Find(Offers, offer => offer.IsMustRealeseLimited());

    /// <summary>These put their kit at the head of the catalogue while they run.</summary>
    internal static IStagedActivity[] LeadingStairEvents =>
    [
        UpStairsActivityManager.Instance, UpStairChangAnActivityManager.Instance, UpStairTroyActivityManager.Instance,
        ClimbTowerLostPiecesActivityManager.Instance,
    ];

    private static ILimitedPurchase[] Offers => [LimitedPurchaseManager.Instance, LimitedPurchaseDiversifiedManager.Instance];

    extension(PlayerDataManager player)
    {
        public bool IsKitInActivity(Kit kit, out bool isActivityGoing, out bool isEnd)
        {
            var state = kit == Kit.None ? null : InDraws(kit) ?? InChallenges(kit) ?? InArena(kit) ?? InTowersAndOffers(kit);
            (isActivityGoing, isEnd) = state ?? default;
            return state is not null;
        }

        public List<int> GetActivityKitList() => player.activityKitList;

        /// <param name="operation">0 removes the kit, anything else adds it.</param>
        public void ChangeActivityKitList(int kitId, int operation)
        {
            if (operation == 0) player.activityKitList.Remove(kitId);
            else if (!player.activityKitList.Contains(kitId)) player.activityKitList.Add(kitId);
        }

        /// <summary>The kit belongs to an activity that has not started yet.</summary>
        internal bool IsKitUpcoming(Kit kit) => player.IsKitInActivity(kit, out var isGoing, out var isEnd) && !isGoing && !isEnd;
    }

    /// <summary>The kits of draws and collections that have not started yet.</summary>
    internal static IEnumerable<int> UpcomingKits()
    {
        var (daily, store) = (DailyGachaManager.Instance, SecretDataManager.Instance);
        int[] kits =
        [
            .. Upcoming(GachaManager.Instance, GachaManager.Instance.kitIds),
            .. Upcoming(daily, daily.KitIdsAll),
            .. Upcoming(AnniversaryManager.Instance, AnniversaryManager.Instance.KitIds),
            .. Upcoming(LimitedCollectManager.Instance, [LimitedCollectManager.Instance.GetLevelKitId()]),
            .. Upcoming(InviteManager.Instance, [InviteManager.Instance.GetLevelKitId()]),
            .. store.IsMysteryStoreActived() || store.IsMysteryStoreEnd() ? [] : store.CurMysteryStoreKitId,
        ];
        return kits.Where(kit => kit > 0);
    }

    private static IEnumerable<int> Upcoming(IKitActivity activity, List<int> kits) =>
        kits.Where(kit => !activity.IsActived((Kit)kit) && !activity.IsEnd((Kit)kit));

    private static State? InDraws(Kit kit)
    {
        var daily = DailyGachaManager.Instance;
        return Listed(kit, GachaManager.Instance, GachaManager.Instance.kitIds)
            ?? Owned(kit, InviteManager.Instance)
            ?? Listed(kit, AnniversaryManager.Instance, AnniversaryManager.Instance.KitIds)
            ?? Owned(kit, LimitedCollectManager.Instance)
            ?? (daily.Banner.Features(kit) ? new State(daily.IsActived(kit), daily.IsEnd(kit)) : Listed(kit, daily, daily.KitIds));
    }

    private static State? InChallenges(Kit kit) => Owned(kit, TreasureHuntManager.Instance)
        ?? (Owned(kit, TowerDataManager.Instance) is { } tower ? tower with { IsGoing = true } : (State?)null)
        ?? Owned(kit, CombosPopManager.Instance, CumulateRechargeManager.Instance)
        ?? Owned(kit, GraffitiChamberManager.Instance, TravelDiaryManager.Instance);

    private static State? InArena(Kit kit)
    {
        var arena = ArenaManager.Instance;
        if (arena.GetLevelKitId() == (int)kit) return new State(arena.IsOpen() == ArenaOpenState.OPEN, arena.IsLastSeasonKit(kit));
        return arena.GetNextSeasonLevelKitId() == (int)kit ? new State(arena.IsNextSeasonKitOpen(), false) : null;
    }

    private static State? InTowersAndOffers(Kit kit)
    {
        var (workshop, fortune) = (WorkShopManager.Instance, FortuneManager.Instance);
        var first = Owned(kit, ClimbTowerPuzzleModelDiversifiedActivityManager.Instance, ClimbTowerAroundWorldActivityManager.Instance);
        if (first is not null) return first;
        if (Array.Find(Offers, each => each.curLimitedPurchaseKit == kit) is { } offer) return new State(offer.IsActive(), offer.IsEnd());
        if (workshop.Kit_IsWorkShopKit(kit)) return new State(workshop.Kit_IsActived(kit), workshop.Kit_IsEnd(kit));
        if (fortune.Kit_IsFortuneKit(kit)) return new State(true, fortune.Kit_IsEnd(kit));

        return Owned(
            kit,
            ClimbTowerFragmentActivityManager.Instance, ClimbTowerDiversifiedActivityManager.Instance,
            ClimbTowerPuzzleModelActivityManager.Instance, ClimbTowerFastFuriousActivityManager.Instance,
            ClimbTowerLostPiecesActivityManager.Instance, UpStairTroyActivityManager.Instance, UpStairChangAnActivityManager.Instance,
            UpStairsActivityManager.Instance);
    }

    private static State? Owned(Kit kit, params ReadOnlySpan<IKitActivity> activities)
    {
        foreach (var activity in activities)
        {
            if (activity.GetLevelKitId() == (int)kit) return new State(activity.IsActived(kit), activity.IsEnd(kit));
        }

        return null;
    }

    private static State? Listed(Kit kit, IKitActivity activity, List<int> kits) =>
        kits.Contains((int)kit) ? new State(activity.IsActived(kit), activity.IsEnd(kit)) : null;

    private readonly record struct State(bool IsGoing, bool IsEnd);
}

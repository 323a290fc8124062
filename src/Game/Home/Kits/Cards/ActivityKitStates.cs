using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Home;

/// <summary>Reads a kit's state from the activity that owns it.</summary>
internal sealed class ActivityKitStates(Kit kit)
{
    private bool IsUnlocked => PlayerDataManager.Instance.GetFirstUnLockLevelByKit(kit) == PuzzleName.None;

    public static ActivityKitSigns SignsOf(Kit kit)
    {
        if (KitUnlockGuard.ReleasedOffers is { } offers && offers.IsLimitedPurchaseKit(kit)) return SignsOfOffer(kit, offers);

        var states = new ActivityKitStates(kit);
        var mode = PlayerDataManager.Instance.GetPlayModeByKitId(kit);
        return (states.OfTower(mode) ?? states.OfChallenge(mode) ?? states.OfDraw(mode) ?? states.OfEvent(mode) ?? states.OfStairs())
            ?.ToSigns() ?? new();
    }

    internal static ActivityKitSigns SignsOfOffer(Kit kit, ILimitedPurchase offers)
    {
        var isEarlier = offers.GetEndActivityKitId().Contains(kit);
        if (offers.IsKitUnlockAll(isEarlier ? kit : offers.curLimitedPurchaseKit)) return new();
        return isEarlier || !offers.IsActive()
            ? new() { HasIcon = true, IsOver = true, HasMarker = true }
            : new() { HasIcon = true, IsLimitedOffer = true, Countdown = offers.GetKitBuyLeftTime() };
    }

    internal static string Clock(long milliseconds) => Texts.Get(TextId.TimeLeft)
        + (milliseconds < 1 ? Texts.Get(TextId.KitActivityEnded) : U2TimeUtils.CommonTimeFormat(milliseconds / 1000));

    private static ActivityKitState Finish(bool isRunning, bool isEnded, bool isFinished, TimeSpan left) =>
        new(ActivityKitLayout.Finish, isRunning, isEnded, isFinished, U2TimeUtils.TimeLeft(left));

    private static ActivityKitState Stairs(IKitCardActivity stairs) =>
        Finish(stairs.IsActived(), stairs.IsEnd(), stairs.IsFinished(), stairs.LeftTime());

    private ActivityKitState? OfStairs() => kit switch
    {
        Kit.Troy => Stairs(UpStairTroyActivityManager.Instance),
        Kit.DinosaurEmpire => Stairs(ClimbTowerFastFuriousActivityManager.Instance),
        Kit.PenaPalace => Stairs(ClimbTowerLostPiecesActivityManager.Instance),
        _ => null,
    };

    private ActivityKitState? OfTower(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_LasVegasPuzzle => Tower(ClimbTowerPuzzleModelActivityManager.Instance),
        PlayMode.PlayMode_LasVegasPuzzleDiversified => Tower(ClimbTowerPuzzleModelDiversifiedActivityManager.Instance),
        PlayMode.PlayMode_ClimbTowerFragmentPuzzle => Tower(ClimbTowerFragmentActivityManager.Instance),
        PlayMode.PlayMode_ClimbTowerAroundWorld => Tower(ClimbTowerAroundWorldActivityManager.Instance),
        PlayMode.PlayMode_ClimbTowerDiversified => Tower(ClimbTowerDiversifiedActivityManager.Instance),
        PlayMode.PlayMode_Fortune => Fortune(FortuneManager.Instance),
        PlayMode.PlayMode_WorkShop => Workshop(WorkShopManager.Instance),
        PlayMode.PlayMode_Arena => Arena(ArenaManager.Instance),
        _ => null,
    };

    private ActivityKitState? OfChallenge(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_TravelDiary => Turn(TravelDiaryManager.Instance, TravelDiaryManager.Instance.IsTravelDiaryKit(kit)),
        PlayMode.PlayMode_GraffitiChamber =>
            Turn(GraffitiChamberManager.Instance, GraffitiChamberManager.Instance.IsGraffitiChamberKit(kit)),
        PlayMode.PlayMode_CombosPop => Turn(CombosPopManager.Instance, CombosPopManager.Instance.IsCombosPopKit(kit)),
        PlayMode.PlayMode_TreasureHunt => Turn(TreasureHuntManager.Instance, TreasureHuntManager.Instance.IsTreasureHuntKit(kit)),
        PlayMode.PlayMode_Tower => Turn(TowerDataManager.Instance, TowerDataManager.Instance.IsTowerKit(kit)),
        PlayMode.PlayMode_Adventure => Turn(AdventureManager.Instance, AdventureManager.Instance.IsAdventureKit(kit)),
        PlayMode.PlayMode_ChallengeStar => Turn(ChallengeStarManager.Instance, ChallengeStarManager.Instance.IsActivityKit(kit)),
        PlayMode.PlayMode_Championships => Turn(ChampionshipsManager.Instance, ChampionshipsManager.Instance.IsChampionshipsKit(kit)) with
        {
            Layout = ActivityKitLayout.Championships,
            IsRunning = ChampionshipsManager.Instance.IsActivedNotDelay(kit),
        },
        _ => null,
    };

    private ActivityKitState? OfDraw(PlayMode mode)
    {
        var (daily, timed) = (DailyGachaManager.Instance, DailyTimeGachaManager.Instance);
        bool IsBuilt() => PlayerDataManager.Instance.IsAllLevelFinishedInKit(kit);
        return mode switch
        {
            PlayMode.PlayMode_Gacha => Unlock(GachaManager.Instance) with
            {
                Layout = ActivityKitLayout.Gacha,
                Countdown = U2TimeUtils.TimeLeft(GachaManager.Instance.LeftTime()),
            },
            PlayMode.PlayMode_DailyGacha when daily.Banner.Features(kit) => State(
                ActivityKitLayout.Gacha, daily.IsUpActived(kit), daily.IsEnd(kit), IsBuilt(),
                Clock(daily.Banner.MillisecondsLeft)),
            PlayMode.PlayMode_DailyTimeGacha =>
                State(
                    ActivityKitLayout.Gacha, timed.IsTimeUpActived(kit), timed.IsOtherKitPicked(kit), IsBuilt(),
                    Clock((long)timed.Period.End.Left.TotalMilliseconds)),
            _ => null,
        };
    }

    private ActivityKitState? OfEvent(PlayMode mode)
    {
        var (festival, store) = (FestivalManager.Instance, SecretDataManager.Instance);
        return mode switch
        {
            PlayMode.PlayMode_CumulateRecharge when CumulateRechargeManager.Instance.IsCurKit(kit) =>
                Unlock(CumulateRechargeManager.Instance),
            PlayMode.PlayMode_CumulateRecharge => Whole(festival, ActivityKitLayout.Unlock) with { IsUnlocked = festival.IsFinished() },
            PlayMode.PlayMode_Invite => Whole(InviteManager.Instance, ActivityKitLayout.Festival) with { BadgeText = TextId.InviteFriends },
            PlayMode.PlayMode_MysteryStore => State(
                    ActivityKitLayout.Festival, store.IsMysteryStoreActived(), store.IsMysteryStoreEnd(),
                        store.IsMysteryStoreFinished(), "") with
            {
                BadgeText = TextId.KitMysteryStore,
            },
            PlayMode.PlayMode_Anniversary => Unlock(festival) with { Layout = ActivityKitLayout.Festival, BadgeText = TextId.KitFestival },
            PlayMode.PlayMode_LimitedTimeGift => State(
                    ActivityKitLayout.Festival, festival.IsShowAnniversaryGiftEntrance(), !festival.IsShowAnniversaryGiftEntrance(),
                    festival.IsAnniversaryGiftFinish(), festival.GetRealLeftTime() is > 0 and var left ? Clock(left) : "") with
            {
                BadgeText = TextId.KitFestival,
            },
            PlayMode.PlayMode_LimitedCollect => Turn(LimitedCollectManager.Instance) with
            {
                Layout = ActivityKitLayout.LimitedCollect,
                BadgeText = TextId.TravelCollection,
            },
            _ => null,
        };
    }

    /// <summary>The kit of an earlier tower counts as ended.</summary>
    private ActivityKitState Tower(IKitCardActivity tower)
    {
        var isCurrent = tower.GetLevelKitId() == (int)kit;
        return Finish(isCurrent && tower.IsActived(), !isCurrent || tower.IsEnd(), tower.IsFinishedByKitId(kit), tower.LeftTime());
    }

    private ActivityKitState Fortune(FortuneManager fortune) =>
        Finish(fortune.Kit_IsActived(kit), fortune.Kit_IsEnd(kit), fortune.Kit_IsFinished(kit), fortune.Kit_LeftTime(kit)) with
        {
            AlwaysHasIcon = true,
        };

    private ActivityKitState Workshop(WorkShopManager workshop) =>
        Finish(workshop.Kit_IsActived(kit), workshop.Kit_IsEnd(kit), workshop.Kit_IsFinished(kit), workshop.Kit_LeftTime(kit));

    /// <summary>To a player who has not unlocked the arena yet, its season is not over.</summary>
    private ActivityKitState Arena(ArenaManager arena)
    {
        var state = arena.IsOpen();
        var isOver = state != ArenaOpenState.NOT_UNLOCKCITY && !arena.IsLastSeasonKit(kit);
        return Finish(state == ArenaOpenState.OPEN, isOver, false, arena.LeftTime()) with { BadgeText = TextId.KitArena };
    }

    /// <param name="ownsKit">False when the activity has moved on to another kit; this one then never counts as unlocked.</param>
    private ActivityKitState Unlock(IKitCardActivity activity, bool ownsKit = true) =>
        State(ActivityKitLayout.Unlock, activity.IsActived(kit), activity.IsEnd(kit), activity.IsFinished(),
            Clock(activity.GetLeftTime())) with
        {
            IsUnlocked = ownsKit && IsUnlocked,
        };

    /// <summary>An activity whose rounds offer kits in turn.</summary>
    private ActivityKitState Turn(CalendarActivity activity, bool ownsKit = true) =>
        Unlock(activity, ownsKit) with { IsLater = activity.OffersLater(kit) };

    /// <summary>An activity that answers for all its kits alike.</summary>
    private ActivityKitState Whole(IKitCardActivity activity, ActivityKitLayout layout) =>
        State(layout, activity.IsActived(), activity.IsEnd(), activity.IsFinished(), Clock(activity.GetLeftTime()));

    private ActivityKitState State(ActivityKitLayout layout, bool isRunning, bool isEnded, bool isFinished, string countdown) =>
        new(layout, isRunning, isEnded, isFinished, countdown) { IsUnlocked = IsUnlocked };
}

/*
 * Handles a tap on a locked level whose play mode belongs to an activity. Follow turns the mode
 * and kit into a Route, lets the timed draw replace it where LeadsToTimedGacha says so, and then
 * either explains in a toast why the player can't go or asks for confirmation. On a yes, Go checks
 * the route once more and runs its navigation. Several navigation methods record the kit and
 * screen the player came from before they open the target, so that it is known while the target
 * starts.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Invite;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Home;

/// <summary>The locked levels that are won inside an activity: the tap asks whether to go there.</summary>
internal static class GoToActivityRoutes
{
    private static UIManager Ui => UIManager.Instance;

    private static FestivalManager Festival => FestivalManager.Instance;

    /// <summary>
    /// Read when a navigation method runs, after the player's yes, so it is the kit current at that
    /// moment and not a value stored in the route.
    /// </summary>
    private static Kit CurrentKit => PlayerDataManager.Instance.currentKit;

    /// <summary>False when the level's play mode is none of these.</summary>
    public static bool Follow(LevelEntry entry)
    {
        if (RouteOf(entry.Data.playMode, entry.Kit) is not { } own) return false;
        var route = LeadsToTimedGacha(own, entry.Kit) ? TimedGachaRoute(entry.Kit) : own;
        // Later comes first, because such a kit may also count as ended or not running and would
        // then get a different toast. A route replaced by the timed draw loses its IsLater, since
        // the kit can be had there now.
        if (route.IsLater) HomeUi.Toast(TextId.KitComesLater);
        else if (route.IsEnded || !route.IsRunning()) ActivityLevelRoutes.ToastClosed(route.IsEnded);
        else ActivityLevelRoutes.AskToGo(route.Name, () => Go(route));
        return true;
    }

    // The activity may have ended while the question was open.
    private static void Go(Route route)
    {
        if (route.IsRunning()) route.Go();
        else ActivityLevelRoutes.LeaveEndedKit();
    }

    private static Route? RouteOf(PlayMode mode, Kit kit)
    {
        // IsEnd is asked once here, while IsActived is wrapped so that each check gets a fresh
        // answer. Turn adds the later round, and Tab adds opening a tab of the activity bar, which
        // closes the kit detail screen.
        Route Of(IKitActivity activity, int name, Action go) => new(activity.IsEnd(kit), () => activity.IsActived(kit), name, go);
        Route Turn(CalendarActivity activity, int name, Action go) => Of(activity, name, go) with { IsLater = activity.OffersLater(kit) };
        Route Tab(CalendarActivity activity, int name, OverallActivityType tab) =>
            Turn(activity, name, () => ActivityLevelRoutes.OpenBar(tab));

        // The guarded CumulateRecharge arm has to stand before the plain one: the current top-up
        // kit leads to its gifts, other kits to the festival's rebate. A mode without an arm gives
        // null, and Follow returns false.
        return mode switch
        {
            PlayMode.PlayMode_GraffitiChamber =>
                Tab(GraffitiChamberManager.Instance, TextId.GraffitiRoom, OverallActivityType.GraffitiChamber),
            PlayMode.PlayMode_CombosPop => Tab(CombosPopManager.Instance, TextId.ComboChallenge, OverallActivityType.CombosPop),
            PlayMode.PlayMode_LimitedCollect =>
                Tab(LimitedCollectManager.Instance, TextId.TravelCollection, OverallActivityType.LimitedCollect),
            PlayMode.PlayMode_TreasureHunt => Tab(TreasureHuntManager.Instance, TextId.TreasureHunt, OverallActivityType.TreasureHunt),
            PlayMode.PlayMode_Adventure => Tab(AdventureManager.Instance, TextId.AdventureBoard, OverallActivityType.Adventure),
            PlayMode.PlayMode_Championships => Tab(ChampionshipsManager.Instance, TextId.Championships, OverallActivityType.Championships),
            PlayMode.PlayMode_ChallengeStar => Tab(ChallengeStarManager.Instance, TextId.StarChallenge, OverallActivityType.ChallengeStar),
            PlayMode.PlayMode_Gacha => Of(GachaManager.Instance, TextId.LuckyDraw, GoToGacha),
            PlayMode.PlayMode_DailyGacha => Of(DailyGachaManager.Instance, TextId.DailyDraw, () => GoToDailyGacha()),
            PlayMode.PlayMode_Tower => Turn(TowerDataManager.Instance, TextId.SkyTower, GoToTower),
            PlayMode.PlayMode_Anniversary => Of(Festival, TextId.KitFestival, GoToAnniversary),
            PlayMode.PlayMode_LimitedTimeGift =>
                new(Festival.IsEnd(), () => Festival.IsShowAnniversaryGiftEntrance(), TextId.ValuePack, GoToAnniversaryGift),
            PlayMode.PlayMode_CumulateRecharge when CumulateRechargeManager.Instance.IsCurKit(kit) =>
                Of(CumulateRechargeManager.Instance, TextId.StoreTopUpGifts, GoToTopUpGifts),
            PlayMode.PlayMode_CumulateRecharge =>
                new(Festival.IsEnd(Kit.None), () => Festival.IsActived(Kit.None), TextId.DiamondRewards, GoToRebate),
            PlayMode.PlayMode_Invite => new(InviteManager.Instance.IsEnd(), IsInviteRunning, TextId.InviteFriends, GoToInvitations),
            PlayMode.PlayMode_DailyTimeGacha => TimedGachaRoute(kit),
            _ => null,
        };
    }

    /// <summary>Kits of other events return to the timed draw: the player's pick at once, others when their event is closed.</summary>
    private static bool LeadsToTimedGacha(Route own, Kit kit)
    {
        var gacha = DailyTimeGachaManager.Instance;
        // IsTimeUpActived wins even over a running event; otherwise the kit's own event must be
        // closed first. A kit whose own mode is the timed draw gets an equivalent route either
        // way.
        return gacha.IsTimeUpActived(kit) || ((own.IsEnded || !own.IsRunning()) && gacha.IsCurrentKitCanOpenInTimeUp(kit));
    }

    /// <summary>
    /// Having picked another kit counts as ended. IsRunning repeats the same check on each call, so
    /// a different pick made while the question is open stops Go.
    /// </summary>
    private static Route TimedGachaRoute(Kit kit)
    {
        var gacha = DailyTimeGachaManager.Instance;
        return new(gacha.IsOtherKitPicked(kit), () => !gacha.IsOtherKitPicked(kit), TextId.DailyDraw, () => GoToDailyGacha(gacha.Screen));
    }

    private static bool IsInviteRunning()
    {
        // A limit below 1 means no limit. Otherwise the running version must be lower: with limit
        // 30, 29 passes and 30 does not.
        var limit = InviteManager.Instance.GetLimitVersion();
        return InviteManager.Instance.IsActived(Kit.None) && (limit < 1 || NetWorkManager.Instance.GetCurrentVersionNum() < limit);
    }

    private static void GoToGacha()
    {
        GachaManager.Instance.Origin.SetFromKitAndUI(CurrentKit, GameState.KitInfoPanel);
        Ui.ShowUI(GameState.GachaPanel);
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private static void GoToDailyGacha(GameState screen = GameState.DailyGachaPanel)
    {
        DailyGachaManager.Instance.Origin.SetFromKitAndUI(CurrentKit, GameState.KitInfoPanel);
        Ui.ShowUI(screen);
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private static void GoToTower()
    {
        // Opens nothing itself: the way to the tower is left to the listeners of the action.
        TowerDataManager.Instance.OnGotoExploreAction.Raise();
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private static void GoToInvitations()
    {
        // Set before MyWorld opens, so it is in place while the screen starts; a page that Open
        // returns is told directly as well.
        InviteManager.Instance.IsShowInvitePanel = true;
        HomeUi.Open<MyWorldPanel>(GameState.MyWorld).OrNone()?.OnOpenInvitePanelAction();
    }

    private static void GoToTopUpGifts() => Ui.ShowUI(GameState.CumulateRechargePanel, UIGroup.SECOND);

    private static void GoToRebate()
    {
        // Away from the kit detail screen no kit is recorded, just the kit list as the origin.
        // This method closes no screen, unlike GoToAnniversary, which shows the same rebate view.
        if (LevelEntry.IsOnKitDetail) Festival.SetFromKitAndUI(CurrentKit, GameState.KitInfoPanel);
        else Festival.SetFromKitAndUI(Kit.None, GameState.KitUI);
        Festival.ShowFestivalUIByType(FestivalUIType.Rebate);
    }

    private static void GoToAnniversary()
    {
        Festival.SetFromKitAndUI(CurrentKit, GameState.KitInfoPanel);
        Festival.ShowFestivalUIByType(FestivalUIType.Rebate);
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private static void GoToAnniversaryGift()
    {
        // The three kit screens close at the end, so one of the home screens must be open beneath
        // the gift panel first.
        if (!Ui.IsOpenPanel(GameState.MainUI) && !Ui.IsOpenPanel(GameState.MyWorld)) Ui.ShowUI(GameState.MyWorld);
        Festival.SetFromKitAndUI(CurrentKit, GameState.KitInfoPanel);
        Festival.ShowAnniversaryGiftPanel();
        HomeUi.Close(GameState.KitInfoPanel, GameState.KitUI, GameState.KitCategoryPanel);
    }

    private sealed record Route(bool IsEnded, Func<bool> IsRunning, int Name, Action Go)
    {
        /// <summary>A later round offers the kit.</summary>
        public bool IsLater { get; init; }
    }
}

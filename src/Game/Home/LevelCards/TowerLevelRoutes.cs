/*
 * Decides what a tap on a locked event level does. Follow has RouteOf turn the level's play mode
 * into a Route, which holds the event's state at that moment, its poster and the action to run. It
 * then shows the closed toast, the poster or the activity, in that order of precedence. Event and
 * Tower build most of the routes, and Report, Challenge and LeaveFor are steps that their actions
 * share.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Home;

/// <summary>The locked levels of stair events, climb towers and the workshop: a poster at the first visit, then the activity.</summary>
internal static class TowerLevelRoutes
{
    /// <summary>False when the level's play mode is none of these.</summary>
    public static bool Follow(LevelEntry entry)
    {
        if (RouteOf(entry.Data.playMode, entry.Kit) is not { } route) return false;
        // An event that is over or not running stops here, so its poster is not shown even if the
        // first visit is still to come.
        if (route.IsEnded || !route.IsRunning) ActivityLevelRoutes.ToastClosed(route.IsEnded);
        else if (route.IsFirstVisit) UIManager.Instance.ShowUI(route.Poster, UIGroup.SECOND);
        else route.Go();
        // Also true after a toast: the level belongs to one of these activities, so the tap counts
        // as handled.
        return true;
    }

    /// <summary>
    /// The event's state is read while the route is built, but the action is only wrapped in a
    /// lambda, so nothing is reported or opened until Follow calls Go.
    /// </summary>
    private static Route? RouteOf(PlayMode mode, Kit kit) => mode switch
    {
        PlayMode.PlayMode_Activity => Event(
            UpStairsActivityManager.Instance, GameState.ChristmasPublicityPanel, () => Challenge(1, GameState.ActivityChallengePanel)),
        PlayMode.PlayMode_FlourishChangAn => Event(
            UpStairChangAnActivityManager.Instance, GameState.FlourishChangAnPublicityPanel,
            () => Challenge(2, GameState.FlourishChangAnChallengePanel)),
        PlayMode.PlayMode_Troy => Event(UpStairTroyActivityManager.Instance, GameState.TroyPublicityPanel, () =>
        {
            Report(4);
            LeaveFor(OverallActivityType.Troy);
        }),
        PlayMode.PlayMode_LostPieces => Event(ClimbTowerLostPiecesActivityManager.Instance, GameState.LostPiecesPublicPanel, () =>
        {
            OstrelMgr.Instance.SendActivityReport1((int)ActivityScene.ActivityScene_Detail, "0", 1, 1);
            LeaveFor(OverallActivityType.LostPieces);
        }),
        PlayMode.PlayMode_FastFurious => Event(ClimbTowerFastFuriousActivityManager.Instance, GameState.FastFuriousPublicityPanel, () =>
        {
            Report(6);
            ActivityLevelRoutes.OpenBar(OverallActivityType.FastFurious);
        }),
        PlayMode.PlayMode_ClimbTowerFragmentPuzzle => Tower(
            ClimbTowerFragmentActivityManager.Instance, kit, GameState.ClimbTowerFramentPublicityPanel,
                OverallActivityType.ClimbTowerFragment),
        PlayMode.PlayMode_ClimbTowerAroundWorld => Tower(
            ClimbTowerAroundWorldActivityManager.Instance, kit, GameState.ClimbTowerAroundWorldPublicityPanel,
            OverallActivityType.ClimbTowerAroundWorld),
        PlayMode.PlayMode_ClimbTowerDiversified => Tower(
            ClimbTowerDiversifiedActivityManager.Instance, kit, GameState.ClimbTowerDiversifiedPublicityPanel,
            OverallActivityType.ClimbTowerDiversified),
        PlayMode.PlayMode_WorkShop => new(
            WorkShopManager.Instance.Kit_IsEnd(kit), WorkShopManager.Instance.Kit_IsActived(kit),
            WorkShopManager.Instance.IsFirstParticipation(), GameState.WorkShopPopPanel, () => LeaveFor(OverallActivityType.WorkShop)),
        _ => null,
    };

    /// <summary>
    /// Takes no kit, so the state of a stair event holds for whichever of its levels was tapped.
    /// </summary>
    private static Route Event(IStagedActivity activity, GameState poster, Action go) =>
        new(activity.IsEnd(), activity.IsActived(), activity.IsFirstParticipation(), poster, go);

    private static Route Tower(IStagedActivity tower, Kit kit, GameState poster, OverallActivityType tab)
    {
        var route = Event(tower, poster, () => ActivityLevelRoutes.OpenBar(tab));
        // A tower names one kit, and a card of another kit counts as ended. With the tower on kit
        // 7, a card of kit 5 gets the closed toast although the tower itself is running.
        return route with { IsEnded = route.IsEnded || (int)kit != tower.GetLevelKitId() };
    }

    /// <summary>
    /// The number tells the events apart in the report: 1 for Activity, 2 for FlourishChangAn, 4
    /// for Troy and 6 for FastFurious.
    /// </summary>
    private static void Report(int eventNumber) =>
        OstrelMgr.Instance.SendActivityReport(ActivityScene.ActivityScene_Detail, "", ActivityAction.ActivityAction_None, eventNumber);

    private static void Challenge(int eventNumber, GameState panel)
    {
        Report(eventNumber);
        UIManager.Instance.ShowUI(panel);
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private static void LeaveFor(OverallActivityType tab)
    {
        HomeUi.Close(GameState.MainUI);
        ActivityLevelRoutes.OpenBar(tab);
    }

    private sealed record Route(bool IsEnded, bool IsRunning, bool IsFirstVisit, GameState Poster, Action Go);
}

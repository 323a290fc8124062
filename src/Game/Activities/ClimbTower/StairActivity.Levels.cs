/*
 * Builds the route from a level of the kit into the activity. RouteOf passes OpenFromKit as the
 * callback and adds a poster only while no participation is recorded. Poster and callback both
 * look up their screens by rules.Route, so an activity with a null route must not reach them.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How the player gets to its models.</summary>
public abstract partial class StairActivity
{
    private protected virtual GameState FirstPoster => StairScreens.Of(rules.Route!.Value).Poster;

    private protected override LevelRoute RouteOf(LevelEntry entry) => LevelRoute.To(this, entry.Kit, OpenFromKit) with
    {
        Poster = IsFirstParticipation() ? FirstPoster : GameState.NONE,
    };

    private protected virtual void OpenFromKit()
    {
        var screens = StairScreens.Of(rules.Route!.Value);
        OstrelMgr.Instance.SendActivityReport(
            ActivityScene.ActivityScene_Detail, "", ActivityAction.ActivityAction_None, screens.ReportNumber);
        // Without a hub kind the board is shown here and the kit panel closed after it; otherwise
        // ActivityLevelRoutes picks the screen by Kind.
        if (Kind == OverallActivityType.None)
        {
            UIManager.Instance.ShowUI(screens.Board);
            HomeUi.Close(GameState.KitInfoPanel);
        }
        else ActivityLevelRoutes.OpenBar(Kind);
    }
}

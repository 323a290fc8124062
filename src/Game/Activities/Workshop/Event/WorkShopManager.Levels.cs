/*
 * Routes a player from a kit's level to the workshop's tab, with the announcement as poster until
 * this season's first visit is counted.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>How the player gets to its models.</summary>
public sealed partial class WorkShopManager
{
    private protected override LevelRoute RouteOf(LevelEntry entry) => LevelRoute.To(this, entry.Kit, OpenFromKit) with
    {
        Poster = IsFirstParticipation() ? GameState.WorkShopPopPanel : GameState.NONE,
    };

    private void OpenFromKit()
    {
        HomeUi.Close(GameState.MainUI);
        ActivityLevelRoutes.OpenBar(Kind);
    }
}

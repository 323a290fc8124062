/*
 * Names the activity's first poster and opens its levels from the kit: the visit is reported, the
 * main UI closed, and then the level bar for this Kind opened.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>How the player gets to its models.</summary>
public sealed partial class ClimbTowerLostPiecesActivityManager
{
    private protected override GameState FirstPoster => GameState.LostPiecesPublicPanel;

    private protected override void OpenFromKit()
    {
        OstrelMgr.Instance.SendActivityReport1((int)ActivityScene.ActivityScene_Detail, "0", 1, 1);
        HomeUi.Close(GameState.MainUI);
        ActivityLevelRoutes.OpenBar(Kind);
    }
}

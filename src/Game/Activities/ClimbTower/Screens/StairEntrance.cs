using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>A climb tower's icon on the city list: to its poster at first, then to its board, and at last to its kit.</summary>
public sealed class StairEntrance : FeatureEntrance
{
    private const int ActivityReport = 6;

    public PuzzleLevelEnterType Route;

    protected override GameState Panel => StairScreens.Of(Route).Board;

    protected override bool IsOpen => Tower.IsActived();

    protected override bool HasRedPoint => Tower.IsShowRedPoint();

    private CardTower Tower => (CardTower)TimedActivities.Of(Route)!;

    public override void OnEnterClick()
    {
        if (Tower.IsFirstParticipation())
        {
            UIManager.Instance.ShowUI(StairScreens.Of(Route).Poster, UIGroup.SECOND);
            return;
        }

        OstrelMgr.Instance.SendActivityReport(
            ActivityScene.ActivityScene_Main, "", ActivityAction.ActivityAction_None, ActivityReport);
        HomeUi.Close(GameState.MainUI);
        if (Tower.IsFinished()) Tower.OpenDetails();
        else UIManager.Instance.ShowUI(Panel);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The icon of a stair event or climb tower: it leads to the poster at first, then to the board, and at last to the kit.</summary>
public sealed class StairEntrance : FeatureEntrance
{
    public PuzzleLevelEnterType Route;

    /// <summary>Moves while the player can play.</summary>
    public Tween Icon = null!;

    /// <summary>Seen while no other screen lies on the city list.</summary>
    public SceneObject Sparkle = null!;

    protected override GameState Panel => Screens.Board;

    protected override bool IsOpen => Activity.IsActivated();

    protected override int ModelsNeeded => 17;

    protected override bool HasRedPoint => Activity.IsShowRedPoint();

    protected override bool IsPrizeWaiting => Activity.IsPrizeWaiting;

    private StairActivity Activity => TimedActivities.Of(Route)!;

    private StairScreens Screens => StairScreens.Of(Route);

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(UIManager.PanelOpening, Glitter);
        this.Listen(UIManager.PanelHidden, (top, _) => Glitter(top));
    }

    public override void OnRefresh()
    {
        base.OnRefresh();
        Icon.Enabled = HasRedPoint;
    }

    public override void OnEnterClick()
    {
        if (Activity.IsFirstParticipation())
        {
            UIManager.Instance.ShowUI(Screens.Poster, UIGroup.SECOND);
            return;
        }

        OstrelMgr.Instance.SendActivityReport(
            ActivityScene.ActivityScene_Main, "", ActivityAction.ActivityAction_None, Screens.ReportNumber);
        if (Activity.IsFinished())
        {
            Activity.OpenDetails();
            return;
        }

        HomeUi.Close(GameState.MainUI);
        UIManager.Instance.ShowUI(Panel);
    }

    private void Glitter(GameState top) => Sparkle.SetActive(top == GameState.MainUI);
}

using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Announces a climb tower with its kit and the time left.</summary>
public sealed class StairPoster : StairPanel
{
    private const int ActivityReport = 6;

    public Text ActivityTimeText = null!;
    public Text KitText = null!;
    public RewardPicture KitPicture = null!;

    protected override void OnStart()
    {
        if (!Tower.IsActived())
        {
            Close();
            return;
        }

        ActivityTimeText.Text = ClimbTowerTexts.TimeLeft(Tower);
        KitText.Text = KitName;
        KitPicture.ShowKit((Kit)Tower.GetLevelKitId());
    }

    private void CloseHome()
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.MyWorld);
        Close();
    }

    private void OnStartBtnClick()
    {
        ActivityScene? from = Ui.LastState switch
        {
            GameState.KitInfoPanel => ActivityScene.ActivityScene_Detail,
            GameState.KitUI => ActivityScene.ActivityScene_Kit,
            GameState.MainUI => ActivityScene.ActivityScene_Main,
            _ => null,
        };
        if (from is { } scene)
            OstrelMgr.Instance.SendActivityReport(scene, "", ActivityAction.ActivityAction_None, ActivityReport);
        if (IsWorldTour) Tower.RecordParticipation();
        CloseHome();
        OverallActivityManager.Instance.OpenOverallActivityUI(Tower.Kind);
    }

    private void OnDetailBtnClick()
    {
        CloseHome();
        Tower.OpenDetails();
    }

    private void OnCloseBtnClick() => Close();
}

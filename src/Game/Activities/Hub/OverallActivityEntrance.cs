using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The way into the activity bar. It shows the icon of the first activity that wants attention.</summary>
public sealed class OverallActivityEntrance : ActivityEnterBase
{
    public Image Icon = null!;
    public SceneObject RedPoint = null!;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private static OverAllActivityBase? Featured => Hub.RunningActivities(ofTieIns: false).Find(activity => activity.WantsAttention);

    public override bool IsShow()
    {
        RefreshButton();
        return Owner.ActiveSelf;
    }

    public void RefreshButton()
    {
        var hasIcon = Hub.ActivitiesInOrder().Any(activity => !activity.IsEntityModel() && activity.IsShowMainIcon());
        Owner.SetActive(hasIcon && (Owner.ActiveSelf || PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi()));
        RefreshIcon();
    }

    public void OnClickButton()
    {
        if ((Featured ?? Hub.RunningActivities(ofTieIns: false).FirstOrDefault()) is not { } activity)
        {
            HomeUi.Tell(Texts.Get(TextId.NoActivityRuns));
            return;
        }

        Hub.RequestActivityOpenStateData(false);
        Hub.IsSendTravelDiaryRequest = true;
        HomeUi.Close(GameState.MainUI, GameState.MyWorld);
        PlayerWorldManager.Instance.HidePlayerWorld();
        Hub.OpenOverallActivityUI(activity.Kind);
        OstrelMgr.Instance.SendActivityReport1(2, "0", 1, 1);
        KeepAccountSDKDataManagerNew.Instance?.KeepAccountDeleteKey();
    }

    protected override void OnStart()
    {
        this.Listen(() => ref PlayerDataManager.RefreshDataFinish, RefreshButton);
        this.ListenToNotice("On_WorkShopRedFresh", RefreshButton);
        CallLater(RefreshIcon, 1, every: 1);
    }

    private void RefreshIcon()
    {
        if (!Owner.IsActive) return;

        var featured = Featured;
        Icon.Sprite = Hub.GetMainIcon(featured?.Kind ?? OverallActivityType.None);
        RedPoint.SetActive(featured is not null);
        if (featured is not null) Animate.Shake(Icon.Owner, 8, 4);
    }
}

/*
 * Fills in the dates and the kit once on start, then offers two ways on: into the workshop's tab
 * or to its details. Both close the home screens first, while the close button hides just this
 * panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Announces the workshop with its dates and its kit.</summary>
public sealed class WorkShopPublicityPanel : Component
{
    public Text ActivityTimeText = null!;
    public RewardPicture KitPicture = null!;

    private static WorkShopManager Manager => WorkShopManager.Instance;

    protected override void OnStart()
    {
        ActivityTimeText.Text = Texts.Labelled(TextId.EventTime, Manager.GetActivityDateStr());
        KitPicture.ShowKit((Kit)Manager.GetLevelKitId());
    }

    /// <summary>
    /// The list includes WorkShopPopPanel, the state of this very panel, so the callers need not
    /// hide it themselves.
    /// </summary>
    private static void CloseHome() => HomeUi.Close(
        GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.WorkShopPopPanel, GameState.MyWorld);

    private void OnClickStart()
    {
        CloseHome();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.WorkShop);
    }

    private void OnClickDetails()
    {
        CloseHome();
        Manager.OpenDetails();
    }

    private void OnClickClose() => UIManager.Instance.HideUI(GameState.WorkShopPopPanel);
}

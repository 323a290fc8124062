/*
 * Shows the free tickets against their maximum, and again whenever the manager reports a change.
 * On start it also puts itself into Manager.TopInfo, where the guide finds the help button and the
 * bought pack finds the ticket icon to fly to.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The strip above the workshop's tab: free tickets and the rules.</summary>
public sealed class WorkShopActivityTopInfo : Component
{
    public Image TicketIcon = null!;
    public Text TicketText = null!;
    public SceneObject HelpBtnObj = null!;

    private static WorkShopManager Manager => WorkShopManager.Instance;

    public void OpenGuideHelp() => OpenHelp(isGuide: true);

    protected override void OnStart()
    {
        Manager.TopInfo = this;
        this.Listen(Manager.Changed, ShowTickets);
        ShowTickets();
    }

    /// <summary>
    /// Both ways in open the same rules and differ only in the isGuide flag.
    /// </summary>
    private static void OpenHelp(bool isGuide) => UIManager.Instance.ShowUIWithInputData(GameState.ActivityHelpPanel, UIGroup.SECOND,
        new ActivityHelpData(0, false, GuideIdType.WorkShop, isGuide, Manager.Rules));

    private void ShowTickets() => TicketText.Text = $"{Manager.FreeTickets}/{WorkShopManager.GetMaxFreeTicketNum()}";

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);
}

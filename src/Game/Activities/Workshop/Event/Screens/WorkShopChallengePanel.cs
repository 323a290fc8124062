/*
 * Ties the parts of the tab to the manager: each event it listens to ends in a redraw, a reward or
 * a fresh request. On start it draws what the manager already holds, then asks the server and
 * greets the player once the reply is accepted. Refresh hands the work on to Pages, Start and
 * Offers, which read the manager themselves.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The workshop's tab: the models of its kit, what helps to get them, and the way into a round.</summary>
public sealed class WorkShopChallengePanel : Component
{
    public Text TimeText = null!;
    public Text CountText = null!;
    public Image Fill = null!;
    public WorkShopModelPages Pages = null!;
    public WorkShopStart Start = null!;
    public WorkShopOffers Offers = null!;
    public SceneObject WelfareDot = null!;

    private static WorkShopManager Manager => WorkShopManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Manager.Changed, Refresh);
        this.Listen(Manager.ModelUnlocked, ShowReward);
        this.Listen(OverallActivityManager.Instance.WelfareChanged, ShowWelfareDot);
        this.Listen(PayMgr.Instance.SuccessDialogClosed, _ => Refresh());
        this.Listen(WorkShopManager.Instance.TicketsGained, Renew);
        NewDayReload.Add(this, Renew);
        Refresh();
        Pages.ShowFirstPossible();
        Manager.SendReport();
        Manager.RequestGlobalResData(reply =>
        {
            // The panel can be gone before the reply comes, and a refused reply must neither count
            // a participation nor greet.
            if (IsDestroyed || !WorkShopManager.Accept(reply)) return;
            Manager.AddParticipationCount();
            Pages.ShowFirstPossible();
            // Greet returns true when it has opened something, so the guide does not start on top
            // of it.
            if (!Offers.Greet()) WorkShopGuide.Start(this);
        });
    }

    /// <summary>The server may pay for leftover fragments, which the player is told at once.</summary>
    private void Renew() => Manager.Refresh(() =>
    {
        // While the tab is hidden the leftover coins are not taken from the manager here.
        if (!IsDestroyed && Owner.IsActive) Offers.TellOfLeftovers();
    });

    private void Refresh()
    {
        var models = Manager.Models;
        TimeText.Text = Manager.GetActivityDateStr();
        CountText.Text = $"{Manager.UnlockedCount}/{models.Count}";
        // The cast keeps the fraction, so 2 of 8 gives 0.25, and Max turns an empty list into 0/1
        // instead of 0/0.
        Fill.FillAmount = Manager.UnlockedCount / (float)Math.Max(models.Count, 1);
        Pages.Show(models);
        Start.Show();
        Offers.Show();
        ShowWelfareDot();
    }

    private void ShowWelfareDot() => WelfareDot.SetActive(WorkShopManager.HasWelfare);

    private void ShowReward(PuzzleName level)
    {
        Refresh();
        HomeUi.Open<WorkShopRewardPanel>(GameState.WorkShopRewardPanel, UIGroup.SECOND).OrNone()?.Show(level);
    }

    private void OnClickDetails() => Manager.OpenDetails();

    private void OnClickWelfare() => WorkShopManager.OpenWelfare();
}

/*
 * Holds the daily and weekly tabs and redraws the chosen one from DailyTaskManager each time its
 * Changed signal is raised. On start it draws what the manager already has, then requests the
 * daily tasks; the weekly ones are requested when their tab is opened. A failed request offers a
 * retry. Giving up closes the panel for the daily tasks, but only shows a failure for the weekly
 * ones.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;

namespace Brenvale.Game.Progress;

/// <summary>The screen of the daily and the weekly tasks.</summary>
public sealed class DailyTaskPanel : Component
{
    private bool isWeekly;
    /// <summary>
    /// Follows the success of the last weekly reply, so after a failure the next opening of the tab
    /// asks again.
    /// </summary>
    private bool hasWeeklyList;

    public SceneObject DailyTaskParentObj = null!;
    public SceneObject WeeklyTaskParentObj = null!;
    public TaskList DailyList = null!;
    public TaskList WeeklyList = null!;
    public TaskGiftBar GiftBar = null!;
    public TaskTokenBar TokenBar = null!;
    public Text DescText = null!;
    public Text DailyRedPointText = null!;
    public Text WeeklyRedPointText = null!;

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Tasks.Changed, Refresh);
        this.Listen(MysteryManager.Instance.PanelClosed, Tasks.RequestLists);
        Refresh();
        RequestDaily();
    }

    private static void ShowBadge(Text label, int count)
    {
        label.Text = $"{count}";
        // The label's parent is switched, so a count of 0 hides the whole badge and not just its
        // number.
        label.Owner.Parent!.SetActive(count > 0);
    }

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.DailyTaskPanel);

    /// <summary>
    /// Gets false when the weekly tab is switched off, which brings the daily one back. The redraw
    /// comes before the request, so the tab changes without waiting for the server.
    /// </summary>
    private void OnWeeklyTaskTabClick(bool isActivated)
    {
        isWeekly = isActivated;
        Refresh();
        if (isWeekly && !hasWeeklyList) RequestWeekly();
    }

    private void RequestDaily() => RequestDialogs.WhenOnline(
        () => Tasks.RequestGlobalConfig(true, reply => OfferRetry(reply, RequestDaily, OnCloseClick)), OnCloseClick);

    private void RequestWeekly() => RequestDialogs.WhenOnline(() => Tasks.RequestWeeklyTaskGlobalConfig(true, reply =>
    {
        hasWeeklyList = reply.IsOk;
        OfferRetry(reply, RequestWeekly, ShowWeeklyFailure);
    }), ShowWeeklyFailure);

    private void OfferRetry(NetReply reply, Action retry, Action giveUp)
    {
        // A reply that comes after the panel is gone raises no dialog.
        if (!reply.IsOk && !IsDestroyed) RequestDialogs.AskToRetry(TextId.NoConnection, retry, giveUp);
    }

    private void ShowWeeklyFailure()
    {
        if (IsDestroyed) return;
        TokenBar.ShowFailure();
        ShowBadge(WeeklyRedPointText, 0);
        ShowCountdown(null);
    }

    private void Refresh()
    {
        DailyTaskParentObj.SetActive(!isWeekly);
        WeeklyTaskParentObj.SetActive(isWeekly);
        ShowBadge(DailyRedPointText, Tasks.DailyTaskRedDotNum);
        ShowBadge(WeeklyRedPointText, Tasks.WeeklyTaskRedDotNum);
        ShowCountdown(Tasks.GetRefreshTime(isWeekly));
        if (isWeekly)
        {
            WeeklyList.Show(Tasks.GetPlayerWeeklyTaskList(), isWeekly);
            TokenBar.Refresh();
            return;
        }

        DailyList.Show(Tasks.GetPlayerTaskList(), isWeekly);
        GiftBar.Refresh();
    }

    private void ShowCountdown(Deadline? end)
    {
        // Both a missing end and one that has passed fail this test and fall through to the ended
        // text.
        if (end is { IsOver: false } deadline)
        {
            Countdown.Show(DescText, deadline, seconds => Texts.Get(TextId.TasksNewIn) + U2TimeUtils.CommonTimeFormat(seconds), OnTimeOver);
            return;
        }

        // A countdown still running on this text would write over the words set next, so it is
        // stopped first.
        DescText.Get<Countdown>()?.Stop();
        DescText.Text = Texts.Get(TextId.KitActivityEnded);
    }

    private void OnTimeOver()
    {
        ShowCountdown(null);
        Tasks.RequestLists();
    }
}

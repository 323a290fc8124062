using Brenvale.Engine;
using Brenvale.Game.Activities.Mystery;

namespace Brenvale.Game.Progress;

/// <summary>The screen of the daily and the weekly tasks.</summary>
public sealed class DailyTaskPanel : Component
{
    private bool isWeekly;
    private bool hasWeeklyList;

    public SceneObject dailyTaskParentObj = null!;
    public SceneObject weeklyTaskParentObj = null!;
    public TaskList DailyList = null!;
    public TaskList WeeklyList = null!;
    public TaskGiftBar GiftBar = null!;
    public TaskTokenBar TokenBar = null!;
    public Text descText = null!;
    public Text dailyRedPointText = null!;
    public Text weeklyRedPointText = null!;

    private static DailyTaskManager Tasks => DailyTaskManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Tasks.Changed, Refresh);
        this.Listen(MysteryManager.Instance.OnMysteryPanelClosedAction, Tasks.RequestLists);
        Refresh();
        RequestDaily();
    }

    private static void ShowBadge(Text label, int count)
    {
        label.Text = $"{count}";
        label.Owner.Parent!.SetActive(count > 0);
    }

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.DailyTaskPanel);

    private void OnWeeklyTaskTabClick(bool isActived)
    {
        isWeekly = isActived;
        Refresh();
        if (isWeekly && !hasWeeklyList) RequestWeekly();
    }

    private void RequestDaily() => RequestDialogs.WhenOnline(
        () => Tasks.RequestGloableConfig(true, reply => OfferRetry(reply, RequestDaily, OnCloseClick)), OnCloseClick);

    private void RequestWeekly() => RequestDialogs.WhenOnline(() => Tasks.RequestWeeklyTaskGloableConfig(true, reply =>
    {
        hasWeeklyList = reply.IsOk;
        OfferRetry(reply, RequestWeekly, ShowWeeklyFailure);
    }), ShowWeeklyFailure);

    private void OfferRetry(NetReply reply, Action retry, Action giveUp)
    {
        if (!reply.IsOk && !IsDestroyed) RequestDialogs.AskToRetry(TextId.NoConnection, retry, giveUp);
    }

    private void ShowWeeklyFailure()
    {
        if (IsDestroyed) return;
        TokenBar.ShowFailure();
        ShowBadge(weeklyRedPointText, 0);
        ShowCountdown(null);
    }

    private void Refresh()
    {
        dailyTaskParentObj.SetActive(!isWeekly);
        weeklyTaskParentObj.SetActive(isWeekly);
        ShowBadge(dailyRedPointText, Tasks.DailyTaskRedDotNum);
        ShowBadge(weeklyRedPointText, Tasks.WeeklyTaskRedDotNum);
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
        if (end is { IsOver: false } deadline)
        {
            Countdown.Show(descText, deadline, seconds => Texts.Get(TextId.TasksNewIn) + U2TimeUtils.CommonTimeFormat(seconds), OnTimeOver);
            return;
        }

        descText.Get<Countdown>()?.Stop();
        descText.Text = Texts.Get(TextId.KitActivityEnded);
    }

    private void OnTimeOver()
    {
        ShowCountdown(null);
        Tasks.RequestLists();
    }
}

/*
 * Draws one task and passes its clicks on: Go hands the task's type to the TaskRoutes above it,
 * and Receive claims the reward by the daily or the weekly request. RefreshUI must run before a
 * click, since it sets the task and the tab that the click handlers use.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One task: its words, progress and reward, and the button that leads to it or claims it.</summary>
public sealed class DailyTaskItem : Component
{
    private DailyTaskData task = null!;
    private bool isWeekly;
    /// <summary>
    /// True from the sending of a claim until its reply, so that a second click sends nothing.
    /// </summary>
    private bool isClaiming;

    public Image Icon = null!;
    public Text DescText = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public Image RewardIcon = null!;
    public Text GoldNumText = null!;
    public SceneObject Tokens = null!;
    public Text WeeklyTokenNumText = null!;
    public SceneObject GoBtn = null!;
    public SceneObject ReceiveBtn = null!;
    public SceneObject AlreadyGotImg = null!;
    public SceneObject Highlight = null!;

    public void RefreshUI(DailyTaskData shown, bool isWeekly)
    {
        (task, this.isWeekly) = (shown, isWeekly);
        var target = task.TaskConditionNum;
        // The target of an ArenaMaxTier task is a tier's id, so the words get the tier's name
        // instead of the number.
        var goal = task.TaskType == DailyTaskNewType.ArenaMaxTier ? ArenaManager.Instance.GetTierNameById(target) : $"{target}";
        Icon.Sprite = Resources.Load<Sprite>("icons/" + IconOf(task.TaskType));
        DescText.Text = Texts.Get(task.TaskLanguageId, goal);
        ProgressText.Text = Texts.Progress(task.TaskProgress, target);
        // Max keeps a target of 0 from dividing by zero, and Min caps an overshoot: 7 of 5 gives
        // 1.4, drawn as a full bar.
        Fill.FillAmount = Math.Min(1f, (float)task.TaskProgress / Math.Max(target, 1));
        ShowReward();
        ReceiveBtn.SetActive(task.TaskStatus == DailyTaskStatus.CanReceive);
        Highlight.SetActive(ReceiveBtn.ActiveSelf);
        AlreadyGotImg.SetActive(task.TaskStatus == DailyTaskStatus.Received);
        // Reads the two objects set just above, so it must come after them: Go is left for a task
        // that is neither claimable nor claimed.
        GoBtn.SetActive(!ReceiveBtn.ActiveSelf && !AlreadyGotImg.ActiveSelf);
    }

    private static string IconOf(DailyTaskNewType type) => type switch
    {
        DailyTaskNewType.CompleteModels => "puzzle",
        DailyTaskNewType.Prompt => "bulb",
        DailyTaskNewType.JoinAreanTimes or DailyTaskNewType.ArenaWinTimes or DailyTaskNewType.ArenaMaxTier => "arena",
        DailyTaskNewType.JoinFortune => "wheel",
        DailyTaskNewType.JoinClimbTower or DailyTaskNewType.JoinTower => "tower",
        DailyTaskNewType.JoinWorkshop => "hammer",
        DailyTaskNewType.JoinGraffitiChamber => "brush",
        DailyTaskNewType.JoinCivilizationTree => "tree",
        DailyTaskNewType.JoinCombos => "bolt",
        DailyTaskNewType.JoinGacha => "capsules",
        DailyTaskNewType.JoinDailyGacha => "drum",
        DailyTaskNewType.JoinStoreWatchAd or DailyTaskNewType.WatchVideoAd => "video",
        DailyTaskNewType.JoinHunt or DailyTaskNewType.JoinAdventure => "map",
        DailyTaskNewType.SendPetGift => "paw",
        _ => "compass",
    };

    private void ShowReward()
    {
        var team = TaskRewards.OfTeam(task.TaskRewardGoodsId);
        var tokens = team.Find(item => item.Type == GoodsType.DailyWeeklyTaskToken);
        Tokens.SetActive(tokens is not null);
        WeeklyTokenNumText.Text = Texts.Number(tokens?.Count ?? 0);
        // Takes the last item that isn't the token; without a token nothing is passed over. A team
        // of tokens alone shows the coin icon with 0.
        var other = team.FindLast(item => item != tokens);
        RewardIcon.Sprite = TaskRewards.IconOf(other?.Type ?? GoodsType.Coin);
        GoldNumText.Text = Texts.Number(other?.Count ?? 0);
    }

    /// <summary>
    /// The row has to sit below a TaskRoutes in the scene, or there is nothing to call.
    /// </summary>
    private void OnGoClick() => Owner.GetAbove<TaskRoutes>()!.GoToTask(task.TaskType);

    private void OnRevClick() => RequestDialogs.WhenOnline(() =>
    {
        if (isClaiming) return;
        isClaiming = true;
        if (isWeekly) DailyTaskManager.Instance.RequestWeeklyTaskReward(task.TaskId, OnClaimed);
        else DailyTaskManager.Instance.ClaimTask(task.TaskId, OnClaimed);
    });

    private void OnClaimed(NetReply reply)
    {
        // Cleared before the reply is judged, so the player can claim again after a refusal.
        isClaiming = false;
        TaskDialogs.TellRefusal(reply);
        if (!reply.IsOk) return;

        TaskRewards.Fly(TaskRewards.OfTeam(task.TaskRewardGoodsId));
        TaskRewards.ReportTask(task.TaskId, isWeekly);
    }
}

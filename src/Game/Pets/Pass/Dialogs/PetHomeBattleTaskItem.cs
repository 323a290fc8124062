/*
 * Draws one task of the pass and passes its taps on: go leads to PassTaskRoutes.Follow, and
 * receive to the panel's Claim. Show has to run before either tap, because it stores the task and
 * the panel. The status allows at most one of go button, receive button and done mark at a time.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One task, with the way to where it is done or its hearts.</summary>
public sealed class PetHomeBattleTaskItem : Component
{
    private PetHomeBattleTaskData task = null!;
    private PetHomeBattleTaskPanel panel = null!;

    public Image Icon = null!;
    public Text DescText = null!;
    public SceneObject Progress = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public Text HeartsText = null!;
    public Text GoText = null!;
    public SceneObject GoBtn = null!;
    public SceneObject ReceiveBtn = null!;
    public SceneObject DoneMark = null!;
    public SceneObject DailyTag = null!;
    public SceneObject Highlight = null!;

    internal void Show(PetHomeBattleTaskData shown, PetHomeBattleTaskPanel list)
    {
        (task, panel) = (shown, list);
        DescText.Text = task.Description;
        // The purchase task keeps its price in TaskCurNum, so a progress bar would say nothing.
        Progress.SetActive(task.TaskType != PetHomeBattleTaskType.DiamondBuyToken);
        // Max keeps a goal of 0 from being a divisor, and Min caps the bar: 3 of 4 fills 0.75, and
        // 6 of 4 fills 1.
        Fill.FillAmount = Math.Min(1f, (float)task.TaskCurNum / Math.Max(task.Goal, 1));
        ProgressText.Text = Texts.Progress(task.TaskCurNum, task.Goal);
        HeartsText.Text = $"+{task.TaskRewardNum}";
        GoText.Text = Texts.Get(task.TaskType == PetHomeBattleTaskType.DiamondBuyToken ? TextId.GetMore : TextId.WelfareGo);
        Icon.Sprite = PassTaskRoutes.PictureOf(task.TaskType);
        DailyTag.SetActive(task.IsDaily);
        GoBtn.SetActive(task.Status == PetHomeBattleTaskStatus.UnReceive && PassTaskRoutes.Leads(task.TaskType));
        ReceiveBtn.SetActive(task.Status == PetHomeBattleTaskStatus.CanReceive);
        Highlight.SetActive(ReceiveBtn.ActiveSelf);
        DoneMark.SetActive(task.Status == PetHomeBattleTaskStatus.Received);
    }

    private void OnGoClick() => PassTaskRoutes.Follow(task);

    private void OnRevClick() => panel.Claim(task);
}

/*
 * Draws one row of the task list and passes its buttons on: the way to the task goes to
 * StarTaskRoutes, the claim to the panel that lists the row. Show must run before a press, as it
 * sets both the task and the panel.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>A daily task of the star challenge, with the way to it or its reward.</summary>
public sealed class ChallengeStarTaskItem : Component
{
    private StarChallengeDayTask task = null!;
    private ChallengeStarTaskPanel panel = null!;

    public Image Icon = null!;
    public Text TaskDescInfo = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public Text RewardNumText = null!;
    public SceneObject GoBtn = null!;
    public SceneObject ClaimBtn = null!;
    public SceneObject ClaimedMark = null!;
    public SceneObject Highlight = null!;

    public void Show(StarChallengeDayTask shown, ChallengeStarTaskPanel list)
    {
        (task, panel) = (shown, list);
        TaskDescInfo.Text = Texts.Get(task.taskLanguageId);
        // A divisor of at least 1 covers a goal of 0, and the cap stops the bar at full: 2 of 5
        // fills 0.4, 7 of 5 fills 1.
        Fill.FillAmount = Math.Min(1f, (float)task.num / Math.Max(task.taskNum, 1));
        ProgressText.Text = Texts.Progress(task.num, task.taskNum);
        RewardNumText.Text = U2TimeUtils.ExtraTime(task.taskReward);
        Icon.Sprite = StarTaskRoutes.PictureOf(task.taskType);
        // An open task that leads nowhere, such as spending coins, shows neither button.
        GoBtn.SetActive(task.status == ChallengeStarTaskStatus.Open && StarTaskRoutes.Leads(task.taskType));
        ClaimBtn.SetActive(task.status == ChallengeStarTaskStatus.Claimable);
        Highlight.SetActive(ClaimBtn.ActiveSelf);
        ClaimedMark.SetActive(task.status == ChallengeStarTaskStatus.Claimed);
    }

    private void OnTaskGoBtnCallBack() => StarTaskRoutes.Follow(task.taskType);

    private void OnGetRewardBtnCallBack() => panel.Claim(task);
}

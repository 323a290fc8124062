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
    public Text RewardNumText = null!;
    public SceneObject GoBtn = null!;
    public SceneObject ClaimBtn = null!;
    public SceneObject ClaimedMark = null!;

    public void Show(StarChallengeDayTask shown, ChallengeStarTaskPanel list)
    {
        (task, panel) = (shown, list);
        TaskDescInfo.Text = Texts.Get(task.taskLanguageId, $"({Texts.Progress(task.num, task.taskNum)})");
        RewardNumText.Text = U2TimeUtils.ExtraTime(task.taskReward);
        Icon.Sprite = StarTaskRoutes.PictureOf(task.taskType);
        GoBtn.SetActive(task.status == ChallengeStarTaskStatus.Open && StarTaskRoutes.Leads(task.taskType));
        ClaimBtn.SetActive(task.status == ChallengeStarTaskStatus.Claimable);
        ClaimedMark.SetActive(task.status == ChallengeStarTaskStatus.Claimed);
    }

    private void OnTaskGoBtnCallBack() => StarTaskRoutes.Follow(task.taskType);

    private void OnGetRewardBtnCallBack() => panel.Claim(task);
}

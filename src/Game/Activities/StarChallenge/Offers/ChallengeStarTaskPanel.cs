/*
 * Builds its rows from the list it is opened with and rebuilds them from later replies. A row's
 * claim and the end of the countdown both ask the manager, and the list in the reply goes through
 * Init again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The daily tasks that pay time for the star challenge. What can be claimed comes first.</summary>
public sealed class ChallengeStarTaskPanel : DataPanelBase
{
    /// <summary>
    /// The position is the rank: claimable 0, open 1, claimed 2. A status missing here would get -1
    /// from IndexOf and come first.
    /// </summary>
    private static readonly ChallengeStarTaskStatus[] order =
        [ChallengeStarTaskStatus.Claimable, ChallengeStarTaskStatus.Open, ChallengeStarTaskStatus.Claimed];

    public ChallengeStarTaskItem Item = null!;
    public Text LeftTimeText = null!;
    public Text TodayText = null!;

    public override void Init(object? data)
    {
        // Null or other data keeps the rows as they are, so a reply without a list changes
        // nothing.
        if (data is not ChallengeStarTaskListResData list) return;

        var tasks = list.starChallengeDayTask.OrderBy(task => Array.IndexOf(order, task.status)).ThenBy(task => task.id);
        Item.ShowCopies(tasks, (row, task) => row.Show(task, this));
        TodayText.Text = Texts.Get(TextId.TimeLeftToday) + U2TimeUtils.Amount(ChallengeStarManager.Instance.GetTodayLeftTime());
        // When the time to the new tasks has run out, AskAgain fetches the next list, whose Init
        // sets the next countdown.
        Countdown.Show(LeftTimeText, Deadline.In(TimeSpan.FromSeconds(list.zeroLeftTime)),
            seconds => seconds > 0 ? $"{Texts.Get(TextId.NewTasksIn)} {U2TimeUtils.CommonTimeFormat(seconds)}" : "", AskAgain);
    }

    public override void Reset()
    {
    }

    /// <summary>The list comes with refusals of a task that is unfinished or claimed, too.</summary>
    public void Claim(StarChallengeDayTask task) => ChallengeStarManager.Instance.RequestTaskReward(task.id, reply =>
    {
        // Redrawn before the code is looked at, so the row already shows its present status behind
        // a message of refusal.
        if (this != null) Init(reply.Data);
        if (reply.IsOk) HomeUi.PlaySound("reward");
        else if (reply.Code == NetWorkErrorCode.STAR_TASK_CLAIMED) ActivityDialogs.Tell(Texts.Get(TextId.RewardAlreadyTaken));
        else if (reply.Code == NetWorkErrorCode.STAR_TASK_UNFINISHED) ActivityDialogs.Tell(Texts.Get(TextId.TaskNotFinished));
        else ActivityDialogs.Accept(reply);
    });

    private void AskAgain() => ChallengeStarManager.Instance.RequestTaskList(reply =>
    {
        if (this != null && reply.IsOk) Init(reply.Data);
    });

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.ChallengeStarTaskPanel);
}

/*
 * Fills one row of a task list from its data: the text with its progress, the object for its
 * state, and a cell for each reward. Init keeps the task's id, which a click later hands to
 * InviteManager, so it has to run before the row can be clicked. The click changes nothing in the
 * row itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Invite;

/// <summary>One task with its rewards.</summary>
public sealed class InviteTaskItem : Component
{
    public Text TaskDes = null!;
    public SceneObject ReceiveBtnObj = null!;
    public SceneObject CannotReceiveBtnObj = null!;
    public Text LockText = null!;
    public SceneObject AlreadyGotObj = null!;
    public CommonRewardInfoItem RewardItemPrefab = null!;

    private int taskId;

    public void Init(InviteTaskData task)
    {
        (taskId, Owner.Name) = (task.id, $"Task{task.id}");
        TaskDes.Text = Describe(task);
        ReceiveBtnObj.SetActive(task.isReceive == InviteTaskData.CanClaim);
        CannotReceiveBtnObj.SetActive(task.isReceive == InviteTaskData.NotReached);
        var needsCode = task.bigType == InviteTaskData.BindTask && !InviteManager.Instance.GetIsBind();
        // Set in every state; a bind task asks for the code only while the player is not bound.
        LockText.Text = Texts.Get(needsCode ? TextId.InviteNeedsCode : TextId.InviteNotYet);
        AlreadyGotObj.SetActive(task.isReceive == InviteTaskData.Claimed);

        var rewards = task.RewardGoods()
            .ConvertAll(item => new CommonRewardInfoData(CommonRewardInfoType.Goods, item.itemId, item.itemNum));
        // A model id without level data adds no puzzle cell.
        if (PlayerDataManager.Instance.GetLevelDataById(task.taskRewardModel) is not null)
            rewards.Add(new(CommonRewardInfoType.Puzzle, task.taskRewardModel, 1));
        RewardItemPrefab.ShowCopies(rewards, (cell, reward) => cell.Init(reward));
    }

    public void OnClickReceiveBtn() => InviteManager.Instance.RequestReward(taskId);

    private static string Describe(InviteTaskData task)
    {
        // With scheduleSum1 1 and taskVar1 3 the text shows 1/3 in this colour.
        var color = task.isReceive == InviteTaskData.NotReached ? "#E4764A" : "#2AA74B";
        return Texts.Get(task.languageId, $"<color={color}>{task.scheduleSum1}/{task.taskVar1}</color>", task.taskVar2);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>
/// One point of the arena's upright track: its stretch of the bar, and the reward if the point is a mark. A tap claims a reached one.
/// </summary>
public sealed class Anniversary2ArenaTaskItem : Component
{
    /// <summary>The lit stretch of the bar, which grows.</summary>
    public Tween SliderImgTran = null!;
    public SceneObject RewardContentObj = null!;
    public SceneObject RedPointObj = null!;
    public SceneObject CanRewardImage = null!;
    public SceneObject Lock = null!;
    public SceneObject Done = null!;
    public Button ReceiveBtn = null!;
    public RewardPicture IconImage = null!;
    public Text NameText = null!;
    public Text ScaleText = null!;

    private AnniverTask? anniverTask;
    private bool isLightUp;
    private bool isClaiming;

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    /// <param name="task">Null for a point without a reward.</param>
    /// <param name="isLit">The player has won this point.</param>
    /// <param name="isGrowing">The bar grows into it.</param>
    /// <param name="isEnd">The upper or lower end of the track, which has no reward.</param>
    public void Init(AnniverTask? task, bool isLit, bool isGrowing = false, bool isEnd = false)
    {
        (anniverTask, isLightUp) = (isEnd ? null : task, isLit);
        SliderImgTran.Owner.SetActive(isLit);
        if (isGrowing) SliderImgTran.Restart();
        RewardContentObj.SetActive(anniverTask is not null);
        if (anniverTask is not null) ShowReward(anniverTask);
    }

    public void OnClickGetRewardBtn()
    {
        if (isClaiming || anniverTask is not { taskStatus: AnniverTaskStatus.CanExchange } task) return;

        isClaiming = true;
        Anniversary.RequestExchangeReward(this, [task.taskId], OnClaimed);
    }

    private void ShowReward(AnniverTask task)
    {
        var reward = AnniverReward.Parse(task.rewardItem);
        var isReached = task.taskStatus == AnniverTaskStatus.CanExchange;
        (ScaleText.Text, NameText.Text) = (Texts.Number(task.maxNum), reward.Name);
        IconImage.ShowReward(reward.Type, reward.Item);
        ReceiveBtn.Enabled = isReached;
        RedPointObj.SetActive(isReached);
        CanRewardImage.SetActive(isReached);
        Lock.SetActive(task.taskStatus == AnniverTaskStatus.UnExchange);
        Done.SetActive(task.taskStatus == AnniverTaskStatus.Exchanged);
    }

    private void OnClaimed(NetReply<AnniversaryConfigData> reply)
    {
        isClaiming = false;
        Init(Anniversary.Data.arenaTokenTasks.Find(task => task.taskId == anniverTask?.taskId), isLightUp);
        if (reply.Code == NetWorkErrorCode.ANNIVER_TASK_REWARD_REPEAT || !ActivityDialogs.Accept(reply)) return;

        foreach (var reward in reply.Data!.taskRewardList) Reveal(reward);
    }

    /// <summary>Goods fly to their counters, and a new model has a screen of its own.</summary>
    private static void Reveal(SpringRewardItemData reward)
    {
        if (reward is { rewardType: FestivalRewardType.Level, typeIdToId: 0 })
            UIManager.Instance.ShowUIWithInputData(GameState.AnniversaryLevelRewardPanel, UIGroup.SECOND, (PuzzleName)reward.typeId);
        else if (reward.rewardType == FestivalRewardType.Goods)
            OfferUi.Fly([new GoodsItemData((GoodsType)reward.typeId, reward.typeValue)]);
        else FestivalRoutes.ShowRewards(new([reward]));
    }
}

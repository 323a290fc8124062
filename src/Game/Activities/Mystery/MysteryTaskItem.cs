using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>One task of the list: what it pays and asks for, and whether it can be done.</summary>
public sealed class MysteryTaskItem : Component
{
    public Text Title = null!;
    public Text Needs = null!;
    public GoodsTile Reward = null!;
    public SceneObject NewTag = null!;
    public SceneObject DispatchBtn = null!;
    public SceneObject NotOpenBtn = null!;
    public SceneObject Finished = null!;
    public SceneObject Shade = null!;

    public MysteryBaseData? Task { get; private set; }

    public void Show(MysteryBaseData task)
    {
        Task = task;
        var status = task.TaskStatus;
        Title.Text = MysteryWords.TitleOf(task.Id);
        Needs.Text = status == MysteryTaskStatus.NotOpen
            ? MysteryWords.MissingFor(task, CharactorDataManager.Instance.UnLockCharactorCount)
            : MysteryWords.NeedsOf(task.Row);
        Reward.ShowCopies(RewardsOf(task), (tile, reward) => tile.Show(reward.Goods, reward.Count));
        NewTag.SetActive(task.IsNew);
        DispatchBtn.SetActive(status == MysteryTaskStatus.CanDispatch);
        NotOpenBtn.SetActive(status == MysteryTaskStatus.NotOpen);
        Finished.SetActive(status == MysteryTaskStatus.FinishDispatch);
        Shade.SetActive(status != MysteryTaskStatus.CanDispatch);
    }

    public void OnDispatchClick()
    {
        if (Task is null) return;

        MysteryManager.Instance.MarkSeen(Task);
        UIManager.Instance.ShowUIWithInputData(GameState.MysteryGoBattlePanel, UIGroup.SECOND, Task);
    }

    /// <summary>What the task pays before characters add to it.</summary>
    internal static List<(GoodsType Goods, int Count)> RewardsOf(MysteryBaseData task) =>
    [
        ((GoodsType)task.Row.rewardID, task.Row.Raised(task.Row.rewardNumber, MysteryManager.IsVip)),
        .. GoodItemsManager.Instance.ParseGoodsTeamByIdToDic(task.Row.rewardTeamId).Select(goods => (goods.Key, goods.Value)),
    ];

    private void OnNotOpenClick() => UIManager.Instance.ShowUIWithInputData(GameState.MysteryDispatchTipPanel, UIGroup.SECOND, Task);
}

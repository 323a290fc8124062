/*
 * Fills one entry of the list from a task and leads on to the screen that fits its status. Show
 * keeps the task and switches the button, the marks and the shade by TaskStatus, and the click
 * handlers later pass on the kept task. The panel's guide also reads Task to find an entry, and
 * uses OnDispatchClick as its action.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>One task of the list: what it pays and asks for, and whether it can be done.</summary>
public sealed class MysteryTaskItem : Component
{
    private const float AsleepAlpha = 0.6f;

    public Text Title = null!;
    public RewardPicture PlacePicture = null!;
    public Text PlaceName = null!;
    public Text Needs = null!;
    public GoodsTile Reward = null!;
    public SceneObject NewTag = null!;
    public SceneObject DispatchBtn = null!;
    public Text GoText = null!;
    public SceneObject Resting = null!;
    public Text BackText = null!;
    public SceneObject NotOpenBtn = null!;
    public SceneObject Finished = null!;
    public SceneObject Shade = null!;

    /// <summary>
    /// Null until Show has run, so readers must test it.
    /// </summary>
    public MysteryBaseData? Task { get; private set; }

    public void Show(MysteryBaseData task)
    {
        Task = task;
        var status = task.TaskStatus;
        Title.Text = MysteryWords.TitleOf(task.Id);
        PlaceName.Text = LevelNames.Of(MysteryPlaces.Of(task));
        PlacePicture.ShowLevel(MysteryPlaces.Of(task));
        // A closed task tells what is missing to open it; the others tell what the characters
        // need.
        Needs.Text = status == MysteryTaskStatus.NotOpen
            ? MysteryWords.MissingFor(task, CharacterDataManager.Instance.UnlockedCharacterCount)
            : MysteryWords.NeedsOf(task.Row);
        Reward.ShowCopies(RewardsOf(task), (tile, reward) => tile.Show(reward.Goods, reward.Count));
        NewTag.SetActive(task.IsNew);
        DispatchBtn.SetActive(status == MysteryTaskStatus.CanDispatch);
        // Rest is counted for each kind: characters who are all away on level tasks can still go
        // on star tasks. All is also true for an empty list.
        var isResting = CharacterDataManager.Instance.Owned.All(character => character.Dispatch.IsHasDispatched(task.Type));
        ShowResting(isResting);
        // Faded means that somebody is awake but the task is not possible; when all rest,
        // ShowResting dims the image instead.
        DispatchBtn.Get<Button>()!.IsFaded = !isResting && !task.IsPossible;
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

    /// <summary>While all characters rest the button sleeps, and tells when they are back: with the next tasks.</summary>
    private void ShowResting(bool isResting)
    {
        Resting.SetActive(isResting);
        GoText.Owner.SetActive(!isResting);
        // The full alpha is set again explicitly, because an entry that was dimmed can be shown
        // anew once the characters are back.
        DispatchBtn.Get<Image>()!.Alpha = isResting ? AsleepAlpha : 1;
        if (isResting && MysteryManager.Instance.NextTasks is { } back) Countdown.Show(BackText, back);
    }

    private void OnNotOpenClick() => UIManager.Instance.ShowUIWithInputData(GameState.MysteryDispatchTipPanel, UIGroup.SECOND, Task);
}

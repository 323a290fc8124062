/*
 * Draws one task and handles its two buttons. Show sets the whole item from the task's data, with
 * the lock taking precedence over the status, so that at most one of lock text, finished mark,
 * claim button and go button is visible. Go is passed to the panel; a claim goes to the manager,
 * and OnClaimed then lets the rewards fly.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One task of a day: still locked, on its way, ready to be claimed, or done.</summary>
public sealed class SevenSignTaskItem : Component
{
    public Text TitleText = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public SceneObject ProgressBgImage = null!;
    public SceneObject FinishedImage = null!;
    public SceneObject ReceiveButton = null!;
    public Button GoButton = null!;
    public Text GoText = null!;
    public Text LockText = null!;

    /// <summary>Hidden; every reward is a copy of it.</summary>
    public ExplainedReward RewardItem = null!;

    private SevenSignTaskData? data;
    private SevenSignPanel panel = null!;

    private static SevenSignManager Sign => SevenSignManager.Instance;

    /// <summary>
    /// Also called again for a new state, so it sets all parts both ways. The count can exceed the
    /// goal: 7 of 5 fills the bar and reads 5/5.
    /// </summary>
    public void Show(SevenSignTaskData task, SevenSignPanel owner)
    {
        (data, panel) = (task, owner);
        Name = $"Task{task.Id}";
        var (count, status, isLocked) = (task.Condition.Count, task.TaskStatus, Sign.HasLoginDays < task.TaskDay);
        TitleText.Text = Texts.Get(task.LanguageId, count, task.Condition.Threshold);
        (Fill.FillAmount, ProgressText.Text) = (Math.Clamp((float)task.Count / count, 0, 1), $"{Math.Min(task.Count, count)}/{count}");
        ProgressBgImage.SetActive(!isLocked);
        LockText.Owner.SetActive(isLocked);
        LockText.Text = Texts.Get(TextId.OpensOnDay, task.TaskDay);
        FinishedImage.SetActive(!isLocked && status == SevenSignStatus.Received);
        ReceiveButton.SetActive(!isLocked && status == SevenSignStatus.CanReceive);
        // A login task has nowhere to go, so it gets no button while it is unfinished.
        ShowGo(!isLocked && status == SevenSignStatus.UnReceive && task.TaskType != SevenSignTaskType.Login, task.TaskType);
        RewardItem.ShowCopies(task.RewardItemList, (copy, item) => copy.Show(item, panel.Explain));
    }

    private static void ShowNewCharacter() => Sign.ShowGetPlayerPanel();

    private void ShowGo(bool isShown, SevenSignTaskType type)
    {
        GoButton.Owner.SetActive(isShown);
        // A feature that is not open yet keeps its button visible but disabled, and the text below
        // tells why.
        GoButton.Interactable = SevenSignRoutes.IsOpen(type);
        GoText.Text = Texts.Get(GoButton.Interactable ? TextId.WelfareGo : TextId.TaskNotOpenYet);
    }

    private void OnGoBtnClick() => panel.GoToTask(data!.TaskType);

    private void OnReceiveBtnClick() => Sign.RequestSevenSignTaskReward(data!.Id, OnClaimed);

    private void OnClaimed(NetReply<SevenSignGlobalData> reply)
    {
        // The panel may have closed during the request, and then there is nothing for the rewards
        // to fly over.
        if (panel == null || !Sign.Accept(reply) || reply.Data is not { itemList: var rewards }) return;
        var piece = rewards.Find(item => GoodItemsManager.Instance.IsCharacterPiece(item.itemId));
        var character = piece is null ? null : CharacterDataManager.Instance.GetCharacterByPieceType((GoodsType)piece.itemId);
        // True for a reward without pieces and for pieces of a character still locked. These fly
        // at once, and on arrival the character panel gets its chance to show. For an owned
        // character the player first reads how many pieces came, and they fly after the dialog.
        if (character?.IsUnlocked() != true) panel.Fly(rewards, ShowNewCharacter);
        else
        {
            var text = Texts.Get(TextId.CharacterOwnedPieces, character.GetName(), piece!.itemNum);
            ActivityDialogs.Tell(text, () => panel.Fly(rewards));
        }
    }
}

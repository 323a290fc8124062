/*
 * Switches between three objects by the gift's status and hands the gift to the reward panel on a
 * click. Show must run before a click, since it sets the gift that is passed on.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Progress;

/// <summary>One gift box: locked, ready or opened.</summary>
public sealed class DailyTaskGiftItem : Component
{
    private DailyTaskGiftData gift = null!;

    public SceneObject NotOpenObj = null!;
    public SceneObject CanReceiveObj = null!;
    public SceneObject ReceivedObj = null!;
    public Text NeedText = null!;

    public void Show(DailyTaskGiftData shown)
    {
        gift = shown;
        NeedText.Text = $"{gift.GiftConditionNum}";
        NotOpenObj.SetActive(gift.TaskStatus == DailyTaskStatus.UnReceive);
        CanReceiveObj.SetActive(gift.TaskStatus == DailyTaskStatus.CanReceive);
        ReceivedObj.SetActive(gift.TaskStatus == DailyTaskStatus.Received);
    }

    /// <summary>
    /// Opens the panel whatever the status; the panel picks its own buttons by it.
    /// </summary>
    private void OnClickGiftBtn() => UIManager.Instance.ShowUIWithInputData(GameState.DailyTaskGiftRewardPanel, UIGroup.SECOND, gift);
}

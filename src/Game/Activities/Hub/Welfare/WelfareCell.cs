/*
 * Shows one welfare item with its description, rewards and the control that fits its status.
 * InitUI keeps the item, and OnRevClick hands it to the reward panel, where the claim is made.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One welfare item with its first two rewards.</summary>
public sealed class WelfareCell : Component
{
    private const int MaxReward = 2;

    public Text DescText = null!;
    public SceneObject GoBtn = null!;
    public SceneObject ReceiveBtn = null!;
    public SceneObject AlreadyGotImg = null!;
    public CommonRewardInfoItem RewardItem = null!;

    private WelfareItemData? itemData;

    public void InitUI(WelfareItemData data)
    {
        itemData = data;
        DescText.Text = data.GetDesc();
        RewardItem.ShowCopies(data.Rewards.Take(MaxReward), (cell, reward) => cell.ShowGoods(reward.Key, Texts.Times(reward.Value)));
        // Status yields Doing, CanRecieve or Finished, so exactly one of these three objects is
        // visible.
        GoBtn.SetActive(data.Status == WelfareItemStatus.Doing);
        ReceiveBtn.SetActive(data.Status == WelfareItemStatus.CanRecieve);
        AlreadyGotImg.SetActive(data.Status == WelfareItemStatus.Finished);
    }

    public void OnRevClick() => UIManager.Instance.ShowUIWithInputData(GameState.WelfareRewardPanel, UIGroup.SECOND, itemData);
}

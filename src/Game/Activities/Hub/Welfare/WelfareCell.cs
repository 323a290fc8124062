using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One welfare item with its first two rewards.</summary>
public sealed class WelfareCell : Component
{
    private const int MaxReward = 2;

    public Text descText = null!;
    public SceneObject goBtn = null!;
    public SceneObject receiveBtn = null!;
    public SceneObject alreadyGotImg = null!;
    public CommonRewardInfoItem rewardItem = null!;

    private WelfareItemData? itemData;

    public void InitUI(WelfareItemData data)
    {
        itemData = data;
        descText.Text = data.GetDesc();
        rewardItem.ShowCopies(data.Rewards.Take(MaxReward), (cell, reward) => cell.ShowGoods(reward.Key, Texts.Times(reward.Value)));
        goBtn.SetActive(data.Status == WelfareItemStatus.Doing);
        receiveBtn.SetActive(data.Status == WelfareItemStatus.CanRecieve);
        alreadyGotImg.SetActive(data.Status == WelfareItemStatus.Finished);
    }

    public void OnRevClick() => UIManager.Instance.ShowUIWithInputData(GameState.WelfareRewardPanel, UIGroup.SECOND, itemData);
}

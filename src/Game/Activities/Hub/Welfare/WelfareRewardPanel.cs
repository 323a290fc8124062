/*
 * Lists what a welfare item will grant and claims it at a tap. Data of another type gives an empty
 * list and a button without effect.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Lists all rewards of a welfare item, and receives them.</summary>
public sealed class WelfareRewardPanel : DataPanelBase
{
    public CommonRewardInfoItem Reward = null!;

    private WelfareItemData? itemData;

    public override void Init(object? data)
    {
        itemData = data as WelfareItemData;
        Reward.ShowCopies(itemData?.GetRewardEx() ?? [], (cell, reward) => cell.ShowGoods(reward.Key, Texts.Times(reward.Value)));
    }

    public override void Reset()
    {
    }

    public void OnBgClick() => HomeUi.Close(GameState.WelfareRewardPanel);

    /// <summary>
    /// The callback runs only after a successful grant, so a failed one leaves the panel open for
    /// another try.
    /// </summary>
    public void OnRevBtnClick() => itemData?.SynReward(() =>
    {
        OverallActivityManager.Instance.WelfareChanged.Raise();
        HomeUi.PlaySound("reward");
        OnBgClick();
    });
}

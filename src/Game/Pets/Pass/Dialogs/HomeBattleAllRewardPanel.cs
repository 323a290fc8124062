/*
 * Fills copies of one reward cell from the List<PassReward> that it gets as input; other input
 * leaves it as it was. Closing raises RewardPanelClosed, which the track listens to.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>Lists the ordinary rewards that were taken from the track of the pass.</summary>
public sealed class HomeBattleAllRewardPanel : DataPanelBase
{
    public CommonRewardInfoItem Reward = null!;

    public override void Init(object? data)
    {
        if (data is not List<PassReward> rewards) return;

        Reward.ShowCopies(rewards, (cell, reward) =>
        {
            if (reward.IsLevel) cell.ShowLevel((PuzzleName)reward.Id);
            else cell.ShowGoods((GoodsType)reward.Id, Texts.Times(reward.Count));
        });
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    private void OnBgClick()
    {
        // Hiding comes before the event, because the track answers it with ShowNext.
        UIManager.Instance.HideUI(GameState.PetHomeBattleAllRewardPanel);
        PetHomeBattleManager.Instance.RewardPanelClosed.Raise();
    }
}

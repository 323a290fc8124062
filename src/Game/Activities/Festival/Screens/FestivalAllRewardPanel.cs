/*
 * Shows a cell for each reward in a FestivalAllRewardData. Init fills the cells and keeps the
 * callback, and OnBgClick closes the panel before running it.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Lists what the festival gave. A model that the player had already turns into its crystal.</summary>
public sealed class FestivalAllRewardPanel : DataPanelBase
{
    public CommonRewardInfoItem Reward = null!;

    private Action? onClosed;

    public override void Init(object? data)
    {
        // Other input leaves cells and callback as they were and plays no sound.
        if (data is not FestivalAllRewardData input) return;

        onClosed = input.OnClosed;
        Reward.ShowCopies(input.SpringRewardDataList, Fill);
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    public void OnBgClick()
    {
        // Hiding comes first because the callback may open the next dialog, such as a box that the
        // player holds.
        UIManager.Instance.HideUI(GameState.FestivalAllRewardPanel);
        onClosed?.Invoke();
    }

    private static void Fill(CommonRewardInfoItem cell, SpringRewardItemData reward)
    {
        cell.RewardIconImage.ShowReward(reward.rewardType, reward.typeId);
        // For rewards other than goods the name takes the place of the amount.
        cell.RewardNumText.Text = reward.rewardType == FestivalRewardType.Goods
            ? Texts.Times(reward.typeValue)
            : FestivalPictures.NameOf(reward.rewardType, reward.typeId);
        if (reward.typeIdToId > 0) cell.TurnInto((GoodsType)reward.typeIdToId, reward.typeIdToNum);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>What one task has paid.</summary>
public sealed class MysteryDispatchResultRewardLineItem : Component
{
    public Text Title = null!;
    public GoodsTile Reward = null!;

    public void Init(SecretReward reward)
    {
        Title.Text = MysteryWords.TitleOf(reward.id);
        Reward.ShowCopies(reward.rewardList, (tile, item) => tile.Show((GoodsType)item.itemId, item.itemNum));
    }
}

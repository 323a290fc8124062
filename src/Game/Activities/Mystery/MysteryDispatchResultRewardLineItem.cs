using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>What one task has paid.</summary>
public sealed class MysteryDispatchResultRewardLineItem : Component
{
    public Text Title = null!;
    public RewardPicture PlacePicture = null!;
    public Text PlaceName = null!;
    public GoodsTile Reward = null!;

    /// <param name="kind">Whether it was a task for levels or for stars.</param>
    public void Init(int kind, SecretReward reward)
    {
        var place = MysteryPlaces.Of(kind, reward.id);
        Title.Text = MysteryWords.TitleOf(reward.id);
        PlaceName.Text = LevelNames.Of(place);
        PlacePicture.ShowLevel(place);
        Reward.ShowCopies(reward.rewardList, (tile, item) => tile.Show((GoodsType)item.itemId, item.itemNum));
    }
}

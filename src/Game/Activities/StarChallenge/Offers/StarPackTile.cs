using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>Some goods of a pack; seconds are written as time.</summary>
public sealed class StarPackTile : Component
{
    public RewardPicture Icon = null!;
    public Text Count = null!;

    public void Show(GoodsItemData goods)
    {
        Icon.ShowGoods(goods.Type);
        Count.Text = goods.Type == GoodsType.ChallengeStarTime ? U2TimeUtils.ExtraTime(goods.Count) : Texts.Times(goods.Count);
    }
}

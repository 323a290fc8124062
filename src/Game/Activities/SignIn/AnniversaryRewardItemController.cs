/*
 * Shows one goods entry as the picture of its type and its count, written by Texts.Times.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>Some goods of one kind.</summary>
public sealed class AnniversaryRewardItemController : Component
{
    public RewardPicture Icon = null!;
    public Text Count = null!;

    public void Init(GoodsItemData goods)
    {
        Icon.ShowGoods(goods.Type);
        Count.Text = Texts.Times(goods.Count);
    }
}

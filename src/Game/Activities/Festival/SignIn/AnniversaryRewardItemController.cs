/*
 * Draws the picture and count of one goods entry; the row controller makes a copy of it for each
 * entry.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Some goods of one kind.</summary>
public sealed class AnniversaryRewardItemController : Component
{
    public RewardPicture Icon = null!;
    public Text Count = null!;

    public void Init(GoodsItemData goods)
    {
        Icon.ShowGoods(goods.type);
        Count.Text = Texts.Times(goods.count);
    }
}

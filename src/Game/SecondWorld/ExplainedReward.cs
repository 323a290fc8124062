/*
 * Shows one item and its amount through CommonRewardInfoItem, and on a tap passes its own object
 * and goods to the callback of the latest Show.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>A reward that is explained when it is tapped.</summary>
public sealed class ExplainedReward : Component
{
    private Action<SceneObject, GoodsType>? onTap;
    private GoodsType goods;

    public void Show(CBagItem item, Action<SceneObject, GoodsType> explain)
    {
        (goods, onTap) = ((GoodsType)item.itemId, explain);
        Get<CommonRewardInfoItem>()!.ShowGoods(goods, Texts.Times(item.itemNum));
    }

    private void OnItemClick() => onTap?.Invoke(Owner, goods);
}

/*
 * Fills a row by copying the Item template, one copy for each goods entry, initialised with that
 * entry.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>One row of goods.</summary>
public sealed class AnniversaryRewardRowItemController : Component
{
    public AnniversaryRewardItemController Item = null!;

    public void SetData(IEnumerable<GoodsItemData> goods) => Item.ShowCopies(goods, (item, each) => item.Init(each));
}

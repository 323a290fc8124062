/*
 * Turns a sequence of goods into a row by copying Item once per entry and letting each copy draw
 * itself.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Festival;

/// <summary>One row of goods.</summary>
public sealed class AnniversaryRewardRowItemController : Component
{
    public AnniversaryRewardItemController Item = null!;

    public void SetData(IEnumerable<GoodsItemData> goods) => Item.ShowCopies(goods, (item, each) => item.Init(each));
}

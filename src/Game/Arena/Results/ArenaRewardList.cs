using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Arena;

/// <summary>The goods of a team, side by side.</summary>
public sealed class ArenaRewardList : Component
{
    /// <summary>Hidden; every reward is a copy of it.</summary>
    public ArenaRewardItemController Reward = null!;

    /// <param name="teamId">Below 1 for none.</param>
    public void Show(int teamId) => Show(GoodItemsManager.Instance.ParseGoodsTeamByIdToList(teamId));

    public void Show(IEnumerable<GoodsItemData> goods) => Reward.ShowCopies(goods, (item, each) => item.Init(each));
}

using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.SecondWorld;

/// <summary>The player's goods beside the wheel. What a spin has won counts there only when it has flown to its counter.</summary>
public sealed class WheelPurse : Component
{
    public List<GoodsCounter> Counters = [];

    public void LeaveOut(GoodsType goods, int count) => CounterOf(goods).OrNone()?.LeaveOut(count);

    /// <summary>Goods without a counter fly to the middle of the row.</summary>
    public void Fly(GoodsType goods, int count)
    {
        var (ui, counter) = (UIManager.Instance, CounterOf(goods));
        var target = counter == null ? Rect!.WorldCentre : counter.Icon.Owner.Position;
        ui.ShowAnimation(
            [ui.GetAnimationTypeByGoodsType(goods)], [target], UIGroup.SECOND, () => LeaveOut(goods, 0),
            [RewardPicture.IconOf(goods)!], [count]);
    }

    private GoodsCounter? CounterOf(GoodsType goods) => Counters.Find(counter => counter.Goods == goods);
}

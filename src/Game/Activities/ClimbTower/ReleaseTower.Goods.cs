/*
 * Routes granted goods to the tower's own key or ticket counter by their type, and ignores a type
 * that matches neither.
 */
namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The goods that the tower counts by itself.</summary>
public abstract partial class ReleaseTower : IGoodsKeeper
{
    private protected abstract GoodsType KeyGoods { get; }

    private protected abstract GoodsType TicketGoods { get; }

    void IGoodsKeeper.Grant(GoodsType type, int count)
    {
        if (type == KeyGoods) ChangeUpStairKeyCount(count);
        else if (type == TicketGoods) ChangeCardVolumeTicket(count);
    }
}

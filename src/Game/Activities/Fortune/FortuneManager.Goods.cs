/*
 * Books granted goods by passing the count to the tower's own counters; a type without a case
 * changes nothing.
 */
namespace Brenvale.Game.Activities.Fortune;

/// <summary>The goods that the tower counts by itself.</summary>
public sealed partial class FortuneManager : IGoodsKeeper
{
    void IGoodsKeeper.Grant(GoodsType type, int count)
    {
        switch (type)
        {
            case GoodsType.FortuneRelive:
                AddReliveCoupon(count);
                break;
            case GoodsType.FortuneDirect:
                AddDirectCoupon(count);
                break;
            // AddFreeTicket raises only FreeTicketReceived, so CountsChanged must follow here;
            // AddReliveCoupon raises it itself.
            case GoodsType.FortuneTicket:
                AddFreeTicket(count);
                CountsChanged.Raise();
                break;
        }
    }
}

using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The tickets of the Sky Tower, or those that the attribute towers share.</summary>
internal sealed class TowerTickets(Player player, TowerRule rule, Bill bill)
{
    private readonly DailyAllowance refills = new(player, $"tower/refill/{rule.Ticket}");
    private readonly DailyAllowance purchases = new(player, $"tower/bought/{rule.Ticket}");

    public int Bought => purchases.Used;

    public int ForSale => rule.TicketsForSale;

    /// <summary>What the next ticket costs.</summary>
    public CBagItem Price => StoreGoods.Item(Goods.Coin, rule.TicketPrice * (Bought + 1));

    /// <summary>Fills the tickets up once a day.</summary>
    public void Refill()
    {
        if (!refills.UseOnce()) return;

        var missing = rule.FreeTickets - player.Goods.Count(rule.Ticket);
        if (missing > 0) bill.Give(rule.Ticket, missing);
    }

    public int Buy()
    {
        if (purchases.LeftOf(ForSale) == 0) return NetWorkErrorCode.TOWER_BUY_TICKET_LIMIT;
        if (!bill.Sell(Price, [StoreGoods.Item(rule.Ticket, 1)])) return NetWorkErrorCode.TOWER_BUY_TICKET_NOTENOUGH;

        purchases.Use();
        return NetWorkErrorCode.OK;
    }
}

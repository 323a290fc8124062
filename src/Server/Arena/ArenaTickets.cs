using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The free tickets of the day. Those from gifts and purchases come on top, and stay.</summary>
internal sealed class ArenaTickets(Player player)
{
    private const int Ticket = 7;
    private const int VipOnly = 1;

    private readonly DailyAllowance used = new(player, "arena/tickets"), bought = new(player, "arena/bought");

    public int Left => FreeLeft + player.Goods.Count(Ticket);

    public int Bought => bought.Used;

    private int FreeLeft => used.LeftOf(ArenaDay.FreeTickets);

    public void Use()
    {
        if (FreeLeft > 0) used.Use();
        else player.Goods.Spend(Ticket, 1);
    }

    /// <summary>Sells the next ticket of the day. What is missing stands in the bill.</summary>
    public int Buy(Bill bill)
    {
        var sale = player.Tables.Rows<BattleArea_ArenaBuyTicketConsume>().Find(row => row.Id == Bought + 1);
        if (sale is null || (sale.Stint == VipOnly && !MonthCard.IsRunning(player))) return NetWorkErrorCode.Arnea_Challenge_EMPTY;
        if (StoreGoods.Team(player, sale.Consume).Find(item => !bill.Pay(item.itemId, item.itemNum)) is { } missing)
            return missing.itemId == Goods.Diamond ? NetWorkErrorCode.USER_DIAMOND_NOTENOUGH : NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        bill.Deliver([StoreGoods.Item(Ticket, 1)]);
        bought.Use();
        return NetWorkErrorCode.OK;
    }
}

using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Gives what the pass and the boxes hold, and counts the decorations among it as won.</summary>
internal static class HomePassGoods
{
    private const int Decoration = 15;

    public static void Give(Player player, Bill bill, int goods, int count)
    {
        bill.Give(goods, count);
        if (player.Tables.Rows<Goods_GoodsItem>().Find(row => row.Id == goods) is { Type: Decoration })
            player.Did(PlayerAct.WinDecoration, count, goods);
    }
}

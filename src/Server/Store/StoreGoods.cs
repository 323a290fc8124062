using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Reads goods teams and prices from the tables, and books them.</summary>
internal static class StoreGoods
{
    public static List<CBagItem> Team(Player player, int teamId) =>
        player.Tables.Rows<Goods_GoodsTeam>().Find(team => team.Id == teamId) is { } team
            ? [.. Numbers(team.RewardIds, '_').Zip(Numbers(team.RewardsCounts, '_'), Item)]
            : [];

    /// <summary>A price written as goods and count; null for any other text.</summary>
    public static CBagItem? Price(string text) => Numbers(text, ',') is [> 0 and var type, > 0 and var count] ? Item(type, count) : null;

    public static CBagItem Item(int type, int count) => new() { itemId = type, itemNum = count };

    public static List<int> Numbers(string? text, params char[] separators) =>
        [.. (text ?? "").Split(separators).Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    /// <summary>Adds goods and answers their new totals.</summary>
    public static List<CBagItem> Add(Player player, List<CBagItem> items)
    {
        var bill = new Bill(player);
        items.ForEach(item => bill.Give(item.itemId, item.itemNum));
        return bill.Totals;
    }

    /// <summary>Gives goods for a price, if there is one, and answers the new totals of both; null when the player cannot pay.</summary>
    public static List<CBagItem>? Trade(Player player, CBagItem? price, List<CBagItem> items)
    {
        if (price is null) return Add(player, items);

        var bill = new Bill(player);
        return bill.Sell(price, items) ? bill.Totals : null;
    }
}

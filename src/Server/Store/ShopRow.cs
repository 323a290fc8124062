/*
 * Joins a row of the shop table to one player and works out its price, its reward and how many are
 * left. The text in Cost decides the kind of row: two numbers such as "6,100" are a price in
 * goods, a single number is a product sold for money. Bought depends on that kind, and Left,
 * IsSoldOut and Data build on it. Nothing is cached here, so a read after CountPurchase sees the
 * new count.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A row of the item shop with a player's purchases of it.</summary>
internal sealed class ShopRow(Player player, ShopConfig_ShopConfig row)
{
    private const int Unlimited = -1;
    private const int Daily = 1;
    private const int Weekly = 2;
    private const int InAll = 3;

    public ShopConfig_ShopConfig Row => row;

    /// <summary>Null for a row that is sold for money.</summary>
    public CBagItem? Price => StoreGoods.Price(row.Cost);

    /// <summary>0 for a row that is sold for goods.</summary>
    public int Product => StoreGoods.Numbers(row.Cost, ',') is [var product] ? product : 0;

    public List<CBagItem> Reward => StoreGoods.Team(player, row.Reward);

    /// <summary>
    /// An unlimited row is not sold out even when Left is 0.
    /// </summary>
    public bool IsSoldOut => row.CycleType != Unlimited && Left == 0;

    public ShopItemData Data => new()
    {
        id = row.Id,
        goodsId = Reward.FirstOrDefault()?.itemId ?? 0,
        showType = row.ShowType,
        surplusSum = Left,
        costItemList = Price is { } price ? [price] : [],
        cycleType = row.CycleType,
        totalSum = row.CycleType == InAll && IsSoldOut ? 0 : -1,
    };

    private string NoteName => $"shop/{row.Id}";

    private int Left => Math.Max(row.CycleNumber - Bought, 0);

    /// <summary>
    /// Money products are counted from receipts, other rows from the count that CountPurchase
    /// raises. In a weekly row a receipt of day 13 has period 1, so on day 14, which has period 2,
    /// it no longer counts.
    /// </summary>
    private int Bought => Product > 0
        ? new Receipts(player).Of(Product).Count(receipt => PeriodOf(receipt.Made) >= PeriodOf(player.Now))
        : PurchaseCount.Read(player, NoteName, PeriodOf(player.Now));

    public static List<ShopRow> All(Player player) =>
        [.. player.Tables.Rows<ShopConfig_ShopConfig>().Where(row => row.IsRemove == 0).Select(row => new ShopRow(player, row))];

    public void CountPurchase() => PurchaseCount.Add(player, NoteName, PeriodOf(player.Now));

    /// <summary>
    /// Other cycle types stay in period 0, so their purchases add up and never start again.
    /// </summary>
    private int PeriodOf(DateTimeOffset time) => row.CycleType switch
    {
        Daily => player.Days.Of(time),
        Weekly => player.Days.Of(time) / 7,
        _ => 0,
    };
}

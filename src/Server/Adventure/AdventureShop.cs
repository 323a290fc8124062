/*
 * Lists and sells the rows of the shop table. Trade checks the row's limit, pays through a bill,
 * counts the purchase and answers with the list read anew. Purchases are counted per row and
 * period, so a limit renews itself when the period's number changes.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Trades the tokens of the adventure board.</summary>
internal sealed class AdventureShop(Player player)
{
    private const int Daily = 1, Weekly = 2;
    private const int DaysPerWeek = 7;

    private List<AdventureConfig_AdventureShop> Rows => player.Tables.Rows<AdventureConfig_AdventureShop>();

    public Reply<AdventureShopData> Trade(int id)
    {
        if (Rows.Find(row => row.Id == id) is not { } row) return NetWorkErrorCode.INVALID_PARAM;
        // A row without a limit has a CycleNumber of 0, for which LeftOf is 0 too, so the limit
        // has to be tested first. Describe sends -1 as its total.
        if (row.CycleNumber > 0 && LeftOf(row) == 0) return NetWorkErrorCode.REACH_MAX_LIMITED;

        var bill = new Bill(player);
        if (!bill.Sell(PriceOf(row), [RewardOf(row)])) return NetWorkErrorCode.ADVENTURE_TOKEN_NOTENOUGH;

        // Counted after payment, so a refused trade uses up nothing, and before Describe, which
        // shows what is left.
        PurchaseCount.Add(player, NoteOf(row), PeriodOf(row));
        return new AdventureShopData { shopId = id, itemList = Describe(), changeItemList = bill.Totals };
    }

    public List<AdventureShopItemData> Describe() => Rows.ConvertAll(row => new AdventureShopItemData
    {
        id = row.Id,
        goodsId = RewardOf(row).itemId,
        rewardNum = RewardOf(row).itemNum,
        costItemList = [PriceOf(row)],
        cycleType = row.CycleType,
        surplusSum = LeftOf(row),
        totalSum = row.CycleNumber > 0 ? row.CycleNumber : -1,
    });

    private static string NoteOf(AdventureConfig_AdventureShop row) => $"adventure/shop/{row.Id}";

    /// <summary>
    /// The cost must be exactly one pair. Any other count throws, in Describe as well, which then
    /// gives no list at all.
    /// </summary>
    private static CBagItem PriceOf(AdventureConfig_AdventureShop row) =>
        IntPairs.Parse(row.Cost, '_') is [var price] ? StoreGoods.Item(price.Key, price.Value)
        : throw new RefusedException(NetWorkErrorCode.INVALID_PARAM);

    private static CBagItem RewardOf(AdventureConfig_AdventureShop row) => StoreGoods.Item(row.RewardId, row.RewardNum);

    /// <summary>
    /// Whole-number division makes the weeks: days 14 to 20 are week 2, and 21 begins week 3.
    /// </summary>
    private int PeriodOf(AdventureConfig_AdventureShop row) => row.CycleType switch
    {
        Daily => player.Today,
        Weekly => player.Today / DaysPerWeek,
        _ => PurchaseCount.AllTime,
    };

    private int LeftOf(AdventureConfig_AdventureShop row) =>
        Math.Max(0, row.CycleNumber - PurchaseCount.Read(player, NoteOf(row), PeriodOf(row)));
}

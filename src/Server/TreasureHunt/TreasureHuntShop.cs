/*
 * Lists and carries out the hunt's two kinds of sale: table rows traded for the price in their
 * row, and goods teams from the rules sold for diamonds. Trade and Buy both check the request
 * first, then let a Bill take the price and give the goods in one Sell, and answer with the new
 * totals. Only trades have a purchase limit, counted per row and per period through NoteOf and
 * PeriodOf.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Sells energy and props for diamonds, and trades the hunt's coins.</summary>
internal sealed class TreasureHuntShop(Player player, Round round)
{
    /// <summary>
    /// The CycleType whose limit lasts for a whole round; any other value is counted by day.
    /// </summary>
    private const int InRound = 3;

    private readonly TreasureHuntRules rules = player.Rules.On<TreasureHuntRules>("TreasureHunt");

    public List<TreasureHuntBuyCasePropData> Offers => [.. rules.Offers.Select(offer => Describe(offer.Key, offer.Value))];

    /// <summary>
    /// Removed rows are dropped here, so Trade can't find them either.
    /// </summary>
    private List<TreasureHuntCommon_TreasuerHuntShopConfig> Rows =>
        player.Tables.Rows<TreasureHuntCommon_TreasuerHuntShopConfig>().FindAll(row => row.IsRemove == 0);

    /// <summary>Energy may have come back with any of the shop's requests, and a new round brings props.</summary>
    private List<CBagItem> Counts => HuntGoods.Of(player);

    public SelectShopData Describe() => new() { itemList = Rows.ConvertAll(Describe), changeItemList = Counts };

    public Reply<SelectShopData> Trade(int id)
    {
        // An unknown row and one whose cost can't be read are both refused before anything is
        // paid.
        if (Rows.Find(row => row.Id == id) is not { } row || StoreGoods.Price(row.Cost) is not { } price)
            return NetWorkErrorCode.INVALID_PARAM;
        if (LeftOf(row) == 0) return new(NetWorkErrorCode.REACH_MAX_LIMITED, new() { itemList = [Describe(row)], changeItemList = Counts });

        var bill = new Bill(player);
        if (!bill.Sell(price, StoreGoods.Team(player, row.Reward)))
            return new(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, new() { changeItemList = [.. bill.Totals, .. Counts] });

        // Counted only after a paid sale, and before Describe, which reads the count again for
        // surplusSum.
        PurchaseCount.Add(player, NoteOf(row), PeriodOf(row));
        return new SelectShopData { itemList = [Describe(row)], changeItemList = [.. bill.Totals, .. Counts] };
    }

    public Reply<TreasureHuntBuyCasePropData> Buy(int team, int count)
    {
        // The upper bound also limits the multiplications below.
        if (!rules.Offers.TryGetValue(team, out var price) || count is < 1 or > StoreTerms.MostAtOnce)
            return NetWorkErrorCode.INVALID_PARAM;

        // The offer describes a single purchase, while the obtained goods are multiplied: at a
        // price of 50 and a count of 3, 150 diamonds are paid but consumeItemList still says 50.
        var (bill, offer) = (new Bill(player), Describe(team, price));
        var goods = StoreGoods.Team(player, team).ConvertAll(item => StoreGoods.Item(item.itemId, item.itemNum * count));
        var isPaid = bill.Sell(StoreGoods.Item(Goods.Diamond, price * count), goods);
        (offer.obtainItemList, offer.changeItemList) = (isPaid ? goods : [], [.. bill.Totals, .. Counts]);
        // A shortage still sends the offer, with an empty list of obtained goods.
        return new(isPaid ? NetWorkErrorCode.OK : NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, offer);
    }

    /// <summary>
    /// Stored counts are found by this key, so changing it would start the limits afresh.
    /// </summary>
    private static string NoteOf(TreasureHuntCommon_TreasuerHuntShopConfig row) => $"hunt/shop/{row.Id}";

    private TreasureHuntBuyCasePropData Describe(int team, int price) => new()
    {
        caseGoodsId = team,
        consumeItemList = [StoreGoods.Item(Goods.Diamond, price)],
        energySum = StoreGoods.Team(player, team).Where(item => item.itemId == HuntGoods.Energy).Sum(item => item.itemNum),
    };

    private ShopItemData Describe(TreasureHuntCommon_TreasuerHuntShopConfig row) => new()
    {
        id = row.Id,
        goodsId = StoreGoods.Team(player, row.Reward).FirstOrDefault()?.itemId ?? 0,
        showType = row.ShowType,
        surplusSum = LeftOf(row),
        costItemList = StoreGoods.Price(row.Cost) is { } price ? [price] : [],
        cycleType = row.CycleType,
        totalSum = row.CycleNumber,
    };

    /// <summary>
    /// Stays at 0 when a row's limit is lowered below what was already bought: 3 allowed and 5
    /// bought gives 0, not -2, which Trade's test for 0 relies on.
    /// </summary>
    private int LeftOf(TreasureHuntCommon_TreasuerHuntShopConfig row) =>
        Math.Max(row.CycleNumber - PurchaseCount.Read(player, NoteOf(row), PeriodOf(row)), 0);

    private int PeriodOf(TreasureHuntCommon_TreasuerHuntShopConfig row) =>
        row.CycleType == InRound ? round.Number : player.Today;
}

/*
 * Sells the rows of the token shop and tells what is on offer and what was bought. Buy checks
 * season, rank and limits first, then pays through a Bill, hands the goods over and only then
 * raises the two counters that the limits are read from. Week and season come from the Arena it is
 * built on, and the answers are described from the same rows and counters. Swap is separate: it
 * touches tokens only and no counter.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The token shop. Rows of past seasons have a price in those seasons' tokens.</summary>
internal sealed class ArenaShop(Arena arena)
{
    /// <summary>
    /// The IsDowngrade of a row that can't be bought with down set, and that unlocks by
    /// UnlockNeedPlayerRank.
    /// </summary>
    private const int Ordinary = -1;

    private readonly Player player = arena.Player;

    /// <summary>What was bought this week or ever.</summary>
    public List<ArenaShopBuyCount> Counts => [.. Rows.Select(CountOf).Where(count => count.totalBuyNum > 0)];

    /// <summary>Goods and pieces; the models and characters are sold at their kits.</summary>
    public List<ArenaShopItemData> Offers =>
        [.. Rows.Where(row => TypeOf(row) is ArenaShopItemType.Goods or ArenaShopItemType.Charactor_Piece).Select(Describe)];

    /// <summary>The rows of the seasons until now.</summary>
    private IEnumerable<ArenaShop_ArenaShop> Rows =>
        player.Tables.Rows<ArenaShop_ArenaShop>().Where(row => row.ArenaId <= arena.Week.Season);

    /// <summary>
    /// A row of a later season is answered like an unknown id, because Rows leaves it out. The
    /// row's own IsDowngrade, not the request, picks the rank that is needed.
    /// </summary>
    public Reply<ArenaShopExchangeData> Buy(ArenaRequestShopExchangeReq request)
    {
        if (Rows.FirstOrDefault(row => row.Id == request.shopConfigId) is not { } row) return NetWorkErrorCode.GOODS_NOT_IN_SHOP_NOTENOUGH;
        if (request.down == 1 && row.IsDowngrade == Ordinary) return NetWorkErrorCode.INVALID_PARAM;
        if (arena.ShopRank < (row.IsDowngrade == Ordinary ? row.UnlockNeedPlayerRank : row.UnlockNeedPlayerRank2))
            return NetWorkErrorCode.ARNEA_UNLOCKNEEDPLAYERRANKD;

        var count = CountOf(row);
        // The total is checked first, so a row that is sold out for good says so even when the
        // week's limit is reached, too. With limits of 2 a week and 5 in total, a third purchase
        // in one week is refused here by the second check, and a sixth in any week by the first.
        if (count.totalBuyNum >= row.TotalBuyLimit) return Refuse(row, NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH);
        if (count.number >= row.WeekBuyLimit) return Refuse(row, NetWorkErrorCode.GOODS_BUY_COUNT_NOTENOUGH);

        var bill = new Bill(player);
        var price = StoreGoods.Team(player, IsPast(row) ? row.FrontSeasonItemPrice : row.ItemPrice);
        // Paying stops at the first item that can't be paid. A price that holds tokens of either
        // kind answers with the token code, another price with the exchange code.
        if (!price.TrueForAll(item => bill.Pay(item.itemId, item.itemNum)))
        {
            return price.Exists(item => item.itemId is Arena.Token or Arena.Token2)
                ? NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT
                : NetWorkErrorCode.EXCHANGE_CHARACTOR_ERROR_4;
        }

        // The pattern binds code only when it is not OK. A refusal leaves here before the counters
        // rise, so it uses up none of the limits.
        if (Give(row, bill) is not NetWorkErrorCode.OK and var code) return code;

        // One purchase counts twice, under the week's number and for all time. Both must be added
        // before the answer is built, which reads them again.
        PurchaseCount.Add(player, NameOf(row), arena.Week.Number);
        PurchaseCount.Add(player, TotalNameOf(row), PurchaseCount.AllTime);
        return new ArenaShopExchangeData
        {
            changeItemList = bill.Totals,
            charactor = IsCharacter(row) ? Character.Find(player, row.ItemID)?.Info() : null,
            shopConfigId = row.Id,
            arenaShopBuyCount = CountOf(row),
            arenaShopClient = Describe(row),
        };
    }

    /// <summary>Swaps tokens for as many of past seasons.</summary>
    public Reply<TokenExchangeToken2Res> Swap(int number)
    {
        // Zero and negative numbers must not reach the bill, where the number is both what is
        // taken and what is given.
        if (number < 1) return NetWorkErrorCode.INVALID_PARAM;

        var bill = new Bill(player);
        return bill.Sell(StoreGoods.Item(Arena.Token, number), [StoreGoods.Item(Arena.Token2, number)])
            ? new TokenExchangeToken2Res { changeCBagItemList = bill.Totals }
            : NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT;
    }

    /// <summary>
    /// A number that the enum doesn't name stays as it is: Offers leaves such a row out, and Give
    /// treats it as goods.
    /// </summary>
    private static ArenaShopItemType TypeOf(ArenaShop_ArenaShop row) => (ArenaShopItemType)row.ItemType;

    private static bool IsCharacter(ArenaShop_ArenaShop row) =>
        TypeOf(row) is ArenaShopItemType.Charactor_First or ArenaShopItemType.Charactor_Second;

    /// <summary>
    /// The counters are found by this text, so changing it would make earlier purchases of the week
    /// count as none.
    /// </summary>
    private static string NameOf(ArenaShop_ArenaShop row) => $"arena/shop/{row.Id}";

    private static string TotalNameOf(ArenaShop_ArenaShop row) => $"arena/shop/{row.Id}/total";

    /// <summary>
    /// A row with season 0 belongs to no season and keeps its ordinary price. In season 5, a row of
    /// season 3 is past, and rows of 0 and 5 are not.
    /// </summary>
    private bool IsPast(ArenaShop_ArenaShop row) => row.ArenaId > 0 && row.ArenaId < arena.Week.Season;

    /// <summary>A refusal tells the row's true limits.</summary>
    private Reply<ArenaShopExchangeData> Refuse(ArenaShop_ArenaShop row, int code) =>
        new(code, new() { shopConfigId = row.Id, arenaShopBuyCount = CountOf(row), arenaShopClient = Describe(row) });

    private ArenaShopBuyCount CountOf(ArenaShop_ArenaShop row) => new()
    {
        shopConfigId = row.Id,
        number = PurchaseCount.Read(player, NameOf(row), arena.Week.Number),
        totalBuyNum = PurchaseCount.Read(player, TotalNameOf(row), PurchaseCount.AllTime),
    };

    /// <summary>
    /// Both prices are sent, whichever one Buy would take now.
    /// </summary>
    private ArenaShopItemData Describe(ArenaShop_ArenaShop row)
    {
        var count = CountOf(row);
        return new()
        {
            id = row.Id,
            arenaId = row.ArenaId,
            itemType = TypeOf(row),
            itemID = row.ItemID,
            itemNum = row.ItemNum,
            itemPrice = row.ItemPrice,
            frontSeasonItemPrice = row.FrontSeasonItemPrice,
            unlockNeedPlayerRank = row.UnlockNeedPlayerRank,
            weekBuyLimit = row.WeekBuyLimit,
            totalBuyLimit = row.TotalBuyLimit,
            value = row.Value,
            order = row.Order,
            exchangeOfweek = count.number,
            historyNum = count.totalBuyNum,
        };
    }

    /// <summary>
    /// Hands over what a row sells and returns OK or the reason for refusing. Only the default case
    /// puts goods into the bill; models and characters are granted directly.
    /// </summary>
    private int Give(ArenaShop_ArenaShop row, Bill bill)
    {
        switch (TypeOf(row))
        {
            case ArenaShopItemType.KitLevel:
                if (!Unlocks.GrantLevel(player, row.ItemID)) return NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH;
                // Must follow the grant, because the check reads the models that are owned by
                // then.
                NoteKit();
                return NetWorkErrorCode.OK;
            case ArenaShopItemType.Charactor_First or ArenaShopItemType.Charactor_Second:
                return GiveForm(row);
            default:
                if (IsPieceOfLockedCharacter(row.ItemID)) return NetWorkErrorCode.GOODS_BUY_CHARACTOR_NOT_UNLOCKED;
                bill.Deliver([StoreGoods.Item(row.ItemID, row.ItemNum)]);
                return NetWorkErrorCode.OK;
        }
    }

    private int GiveForm(ArenaShop_ArenaShop row)
    {
        // The first form gives 0, so the order of the enum's values matters here. A form above 0
        // needs a character that is owned already.
        var form = row.ItemType - (int)ArenaShopItemType.Charactor_First;
        if (Character.Find(player, row.ItemID) is not { } character || (form > 0 && !character.IsOwned))
            return NetWorkErrorCode.GOODS_BUY_CHARACTOR_NOT_UNLOCKED;
        return character.Grant(form) ? NetWorkErrorCode.OK : NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH;
    }

    /// <summary>Pieces of a second form are of no use before the first.</summary>
    private bool IsPieceOfLockedCharacter(int goods) =>
        Character.All(player).FirstOrDefault(character => character.Row.CharShardSecond == goods) is { IsOwned: false };

    /// <summary>The whole kit of a season brings a badge.</summary>
    private void NoteKit()
    {
        // This is the kit of the running season, whatever season the bought row is from. Models
        // owned from elsewhere count, too, and the flag keeps the badge to one award a season.
        var kit = player.Tables.Rows<LevelKit_LevelKit>().Find(row => row.Id == arena.Season?.KitId);
        var owned = Unlocks.Of(player).Levels.ConvertAll(level => level.id);
        if (kit is null || arena.ThisSeason.HasWholeKit) return;
        if (!Character.Numbers(kit.LevelArray).TrueForAll(owned.Contains)) return;

        arena.ThisSeason.HasWholeKit = true;
        ArenaBadges.AwardWholeKit(player);
        arena.Keep();
    }
}

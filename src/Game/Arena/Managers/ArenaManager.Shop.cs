/*
 * Joins the static shop table with the rows the server sends for the week, and answers what a row
 * costs, which rank it asks for and whether it can still be bought. A list reply replaces the
 * cached rows, then Remember copies their counts into the stored counters before ShopAnswered is
 * raised. An exchange ends in the private Apply, which hands over the purchase or takes back the
 * row's state. Table lookups need no reply, while lookups on ArenaShopList start from an empty
 * list.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// The token shop: the table says what there is, the server's list what the player can buy this week. Rows of past seasons have a price
/// of their own.
/// </summary>
public sealed partial class ArenaManager
{
    /// <summary>
    /// Marks a row outside the lowered groups. GetIsDownGradeByShopId also returns it for an
    /// unknown row, so callers can't tell the two apart.
    /// </summary>
    private const int NoGroup = -1;

    /// <summary>
    /// The position in this array is the sort key. A type missing from it gets -1 from
    /// Array.IndexOf and would sort ahead of the listed ones.
    /// </summary>
    private static readonly ArenaShopItemType[] groupOrder =
    [
        ArenaShopItemType.Charactor_First, ArenaShopItemType.Charactor_Second, ArenaShopItemType.KitLevel,
        ArenaShopItemType.Charactor_Piece, ArenaShopItemType.Goods,
    ];

    private readonly AccountLocal<List<ArenaShopItemData>> shopRows = new(() => []);
    private readonly AccountLocal<Deadline> shopWeekEnd = new();

    /// <summary>
    /// UpdateShopListItem replaces rows in this list by index, so it relies on getting the stored
    /// list and not a copy.
    /// </summary>
    public List<ArenaShopItemData> ArenaShopList => shopRows.Value;

    /// <summary>When the weekly limits start again.</summary>
    public Deadline ShopWeekEnd => shopWeekEnd.Value;

    private static List<ArenaShop_ArenaShop> ShopTable => LocalModelManager.Instance.ArenaShop_ArenaShop.GetAllBeans();

    public void RequestArenaShopList() => Send<ArenaShopResData, ArenaShopData>(
        NetMessageId.ARENA_SHOP_LIST_MESSAGE, null, null, reply =>
        {
            // The event is raised by hand because Send reports a readable refusal as SUCCESS; here
            // a code other than 0 or missing data has to count as FAILED, with no reply.
            if (reply is not { code: 0, data: { } shop })
            {
                ShopAnswered.Raise(RemoteCallBackState.FAILED, null);
                return;
            }

            shopRows.Value = shop.arenaShopList;
            shopWeekEnd.Value = Deadline.In(TimeSpan.FromMilliseconds(shop.leftTimeOfWeek));
            // Has to come before the event, since Remember sets the flag that GetArenaShopList
            // sorts by.
            ArenaShopList.ForEach(Remember);
            ShopAnswered.Raise(RemoteCallBackState.SUCCESS, reply);
        }, new() { AlertOnFailure = false, AlertWithoutNetwork = true });

    /// <summary>
    /// The second request value is 1 for a row of a lowered group and 0 for other or unknown rows.
    /// Send calls Apply before it raises ShopExchangeAnswered, so listeners run after the purchase
    /// has been handled.
    /// </summary>
    public void RequestShopExchange(int shopConfigId) => Send<ArenaRequestShopExchangeParse, ArenaShopExchangeData>(
        NetMessageId.ARENA_NEW_SHOP_EXCHANGE_MESSAGE,
        new ArenaRequestShopExchangeReq(shopConfigId, GetIsDownGradeByShopId(shopConfigId) == NoGroup ? 0 : 1),
        ShopExchangeAnswered, reply => Apply(shopConfigId, reply), Business);

    /// <summary>Swaps tokens for as many of past seasons.</summary>
    public void RequestTokenExchangeToken2(int number) => Send<ArenaRequestTokenExchangeToken2Parse, TokenExchangeToken2Res>(
        NetMessageId.ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE, new ArenaTokenExchangeToken2Req(number),
        TokenExchangeAnswered, reply =>
        {
            if (reply is { code: 0 }) AnnounceTokens();
        }, Business);

    /// <summary>The first row that sells an item, which for a character also has to sell that form.</summary>
    public ArenaShop_ArenaShop? GetArenaShopArenaShop(int itemID, ArenaBuyType arenaBuyType, CharacterForm characterLevel) =>
        ShopTable.Find(row => row.ItemID == itemID && (arenaBuyType != ArenaBuyType.Charactor || TypeOf(row) == TypeOf(characterLevel)));

    /// <summary>The character whose pieces a row sells; -1 for none.</summary>
    public int GetArenaShopGoodsCharacterId(int arenaShopId) =>
        GoodItemsManager.Instance.GetCharacterIdByPieceId((GoodsType)(ShopRow(arenaShopId)?.ItemID ?? 0));

    /// <summary>The group of rows whose rank was lowered together; -1 for any other row.</summary>
    public int GetIsDownGradeByShopId(int shopId) => ShopRow(shopId)?.IsDowngrade ?? NoGroup;

    public GoodsItemData? GetArenaShopPrice(int itemId, ArenaBuyType arenaBuyType, CharacterForm characterLevel) =>
        GetArenaShopArenaShop(itemId, arenaBuyType, characterLevel) is { } row
            ? PriceOf(row)
            : null;

    /// <summary>
    /// 0 also means that no row was found or that its price holds no goods, so it doesn't prove
    /// that something is free.
    /// </summary>
    public int GetArenaShopPriceNum(int itemId, ArenaBuyType arenaBuyType, CharacterForm characterLevel) =>
        GetArenaShopPrice(itemId, arenaBuyType, characterLevel)?.Count ?? 0;

    public GoodsItemData? PriceOf(ArenaShop_ArenaShop row) => PriceOf(row.ArenaId, row.ItemPrice, row.FrontSeasonItemPrice);

    public GoodsItemData? PriceOf(ArenaShopItemData row) => PriceOf(row.arenaId, row.itemPrice, row.frontSeasonItemPrice);

    /// <summary>The rank that a row of the shop asks for.</summary>
    public int GetUnlockNeedPlayerRank(int shopId) => ShopRow(shopId) is { } row ? RankFor(row) : 0;

    /// <summary>
    /// A lowered row takes its rank from the second column: IsDowngrade 3 reads
    /// UnlockNeedPlayerRank2, -1 reads UnlockNeedPlayerRank.
    /// </summary>
    public int RankFor(ArenaShop_ArenaShop row) => row.IsDowngrade == NoGroup ? row.UnlockNeedPlayerRank : row.UnlockNeedPlayerRank2;

    /// <summary>The rank that a form of a character asks for.</summary>
    public int GetCharacterPieceExchangeNeedTierId(int charId, CharacterForm characterLevel)
    {
        // Any form but First is treated as Second here, unlike in TypeOf, which maps other forms
        // to None.
        var type = characterLevel == CharacterForm.First ? ArenaShopItemType.Charactor_First : ArenaShopItemType.Charactor_Second;
        return ShopTable.FindLast(row => row.ItemID == charId && TypeOf(row) == type) is { } row ? RankFor(row) : 0;
    }

    /// <summary>
    /// The season's reply sets the weekly counts of these rows to 0 before it stores the counts it
    /// lists.
    /// </summary>
    public List<ArenaShop_ArenaShop> GetArenaShopGoods() => ShopTable.FindAll(row => TypeOf(row) == ArenaShopItemType.Goods);

    /// <summary>What can still be bought comes first.</summary>
    public List<ArenaShopItemData> GetArenaShopList() =>
        [.. ArenaShopList.OrderByDescending(row => row.isCanExchagne).ThenBy(row => row.order)];

    public ArenaShopItemData? GetArenaShopItemDataById(int shopId) => ArenaShopList.FindLast(row => row.id == shopId);

    /// <summary>The row that sells the pieces of a character's form.</summary>
    public ArenaShopItemData? GetArenaShopItemDataByCharacterId(int characterId, CharacterForm characterLevel) =>
        CharacterDataManager.Instance.GetCharacterDataById(characterId) is { } character
            ? ArenaShopList.FindLast(row => row.itemID == (int)character.GetPieceIconIdAndGoodsType(characterLevel).Goods)
            : null;

    /// <summary>Takes over the state of a row after a purchase.</summary>
    public void UpdateShopListItem(ArenaShopItemData? changed)
    {
        // FindIndex gives -1 for an unknown id, which fails the pattern, so a row that isn't
        // listed is ignored and not added. Past this line, index is a valid position.
        if (changed is null || ArenaShopList.FindIndex(row => row.id == changed.id) is not (>= 0 and var index)) return;

        // The list and the counters are updated before the event, so that listeners who read them
        // see the new state.
        ArenaShopList[index] = changed;
        Remember(changed);
        ShopItemChanged.Raise(changed);
    }

    /// <summary>The newest group of rows whose rank was lowered; -1 for none.</summary>
    public int GetMaxDownGradeId() => ShopTable.Max(row => (int?)row.IsDowngrade) ?? NoGroup;

    /// <summary>
    /// The left side runs first, so the out value is set even when the answer is false, and with no
    /// group the shown flag isn't looked up.
    /// </summary>
    public bool CanShowDownGradeExchangePanel(out int maxDownGradeId) =>
        (maxDownGradeId = GetMaxDownGradeId()) != NoGroup && !ArenaKeys.DownGradeShown(maxDownGradeId).Value;

    public void ShowDownGradeExchangePanel(int maxDownGradeId) =>
        Ui.ShowUIWithInputData(GameState.ArenaDownExchangePanel, UIGroup.SECOND, maxDownGradeId);

    public void SetDownGradePanelShowStatus(int maxDownGradeId, bool status) => ArenaKeys.DownGradeShown(maxDownGradeId).Value = status;

    /// <summary>The rows of a group: characters, models, pieces, then goods.</summary>
    /// <param name="kit">The kit of the first model.</param>
    public List<ArenaShop_ArenaShop> GetMaxDownGradeExchangeShopListWithId(int maxDownGradeId, out Kit kit)
    {
        kit = Kit.None;
        if (maxDownGradeId == NoGroup) return [];

        // OrderBy is stable, so rows of the same type keep the order of the table.
        var rows = ShopTable.FindAll(row => row.IsDowngrade == maxDownGradeId)
            .OrderBy(row => Array.IndexOf(groupOrder, TypeOf(row))).ToList();
        // Models without level data yield Kit.None and are passed over, so the kit comes from the
        // first model that has one.
        kit = rows.Where(row => TypeOf(row) == ArenaShopItemType.KitLevel)
            .Select(row => Player.GetLevelDataById((PuzzleName)row.ItemID)?.KitIndex ?? Kit.None)
            .FirstOrDefault(found => found != Kit.None);
        return rows;
    }

    /// <summary>
    /// A refusal may still carry the row's current state, which is taken over. After a failure the
    /// reply is null and the list stays as it is, but the tokens are announced again either way.
    /// </summary>
    private void Apply(int shopId, ArenaRequestShopExchangeParse? reply)
    {
        if (reply is { code: 0, data: { } bought })
        {
            ArenaPurchase.HandOver(shopId, bought);
            return;
        }

        UpdateShopListItem(reply?.data?.arenaShopClient);
        AnnounceTokens();
    }

    /// <summary>
    /// With ServerArenaId 12, a row of season 11 is past, while rows of season 12 or 0 pay the
    /// normal price.
    /// </summary>
    private bool IsPast(int arenaId) => arenaId > 0 && arenaId < ServerArenaId;

    /// <summary>
    /// A price id can parse to several goods; only the first counts, and null means there was none.
    /// </summary>
    private GoodsItemData? PriceOf(int arenaId, int price, int pastPrice) =>
        GoodItemsManager.Instance.ParseGoodsTeamByIdToList(IsPast(arenaId) ? pastPrice : price).FirstOrDefault();

    private void Remember(ArenaShopItemData row)
    {
        // Compares the total limit with everything bought so far, not with this week's count:
        // limit 3 with 2 bought can be exchanged, with 3 bought it can't.
        row.isCanExchagne = row.totalBuyLimit > row.historyNum;
        SetArenaShopWeeklyHasBuyCountById(row.id, row.exchangeOfweek);
        SetArenaShopWeeklyHasBuyTotalCountById(row.id, row.historyNum);
    }

    private static ArenaShop_ArenaShop? ShopRow(int id) => LocalModelManager.Instance.ArenaShop_ArenaShop.GetBeanById(id);

    private static ArenaShopItemType TypeOf(ArenaShop_ArenaShop row) => (ArenaShopItemType)row.ItemType;

    private static ArenaShopItemType TypeOf(CharacterForm form) => form switch
    {
        CharacterForm.First => ArenaShopItemType.Charactor_First,
        CharacterForm.Second => ArenaShopItemType.Charactor_Second,
        _ => ArenaShopItemType.None,
    };
}

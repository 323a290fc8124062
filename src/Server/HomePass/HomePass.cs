/*
 * Works out what a player's hearts have earned on the free and the paid row of the pass, and hands
 * it out. Levels joins the table rows with the hearts, the receipts and the season's stored state;
 * Take and TakeAll grant only what it calls ready, and Grant marks a reward as taken as well as
 * giving it. Start and Close frame a season, and Fill copies the result into a reply. Callers make
 * their changes first and then call Keep, since the changes to the season's state are not stored
 * before that.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's season of the pet home's pass during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class HomePass
{
    public const int Id = 10;
    public const int Heart = 13;

    private const string Name = "homePass";
    private const int SeasonToken = 123;
    private const int PetPiece = 9;

    /// <summary>Plans of furniture, skies, decorations, and plans and floors of the small house.</summary>
    private static readonly int[] lasting = [11, 13, 15, 17, 18];

    private readonly Player player;
    private readonly int season;
    private readonly ByPeriod<HomePassState> seasons;
    private readonly HomePassState state;
    private readonly HomePassRules rules;

    public HomePass(Player player, int season)
    {
        (this.player, this.season, rules) = (player, season, HomePassRules.Of(player));
        // The container of the seasons is held beside the one season in use, because Keep stores
        // the container and not the single state.
        seasons = player.Note<ByPeriod<HomePassState>>(Name);
        (state, Bill) = (seasons.Of(season), new(player));
    }

    /// <summary>What this request took and gave.</summary>
    public Bill Bill { get; }

    /// <summary>Read anew each time, because what the pass pays counts for them.</summary>
    public HomePassTasks Tasks => new(player, season);

    public static IslandBPConfig_islandBPConfig? ConfigOf(Player player) =>
        player.Tables.Rows<IslandBPConfig_islandBPConfig>().Find(row => row.Id == Id);

    public int Hearts => player.Goods.Count(Heart);

    public int Purchases => state.Purchases;

    /// <summary>
    /// One receipt for any of the products is enough. An empty product list leaves the paid row
    /// locked.
    /// </summary>
    public bool IsPaid => rules.Products.Any(product => new Receipts(player).Of(product).Count > 0);

    /// <summary>The price of the next hearts; null when none are left to buy, or none are needed any more.</summary>
    public int? Price => Hearts >= Rows.Max(row => row.NeedNum)
        ? null
        : player.Tables.Rows<IslandBPConfig_islandBuyExp>().ElementAtOrDefault(state.Purchases)?.CostHc;

    public List<HomeBattleTokenRewardData> Levels
    {
        get
        {
            // Read once, so that all levels of one list are judged by the same hearts and the same
            // right to the paid row.
            var (hearts, isPaid) = (Hearts, IsPaid);
            return [.. Rows.Select(row => Describe(row, hearts, isPaid))];
        }
    }

    private IEnumerable<IslandBPConfig_islandBPBonus> Rows =>
        player.Tables.Rows<IslandBPConfig_islandBPBonus>().Where(row => row.ConfigId == Id);

    public void Keep() => player.Keep(Name, seasons);

    /// <summary>Begins a season: what the player owns by now is replaced.</summary>
    public void Start() =>
        state.Owned = [.. Rows.SelectMany(row => new[] { row.BonusGoodsId1, row.BonusGoodsId2 }).Where(IsOwned)];

    /// <summary>Pays what was reached and not taken, also with tasks; the hearts are worth nothing any more.</summary>
    public void Close()
    {
        // One instance serves the whole method, because Tasks builds another at each call and the
        // last step must store the one that claimed.
        var tasks = Tasks;
        // The order matters: hearts from finished tasks come first, as they may reach further
        // levels; then the rewards are taken; only then are the hearts set to 0. Emptied earlier,
        // they would leave every level with a positive NeedNum unreached.
        GiveHearts(tasks.ClaimAll());
        TakeAll([]);
        player.Goods.Set(Heart, 0);

        // A decoration among the rewards may have counted for the next season, which forgets it.
        tasks.Keep();
    }

    /// <summary>Takes one reward. A second time gives nothing.</summary>
    public int Take(int levelId, bool isPaidRow, List<HomeBattleRewardItemData> granted)
    {
        // An id that is not among this pass's levels is refused before anything changes.
        if (Levels.Find(level => level.id == levelId) is not { } level) return NetWorkErrorCode.INVALID_PARAM;

        var status = isPaidRow ? level.vipState : level.state;
        // A reward already received still answers OK, but adds nothing to the list. An empty,
        // unreached or locked one answers NotReached.
        if (status == PetHomeBattleRewardStatus.CanReceive) granted.Add(Grant(level, !isPaidRow, isPaidRow));
        return status is PetHomeBattleRewardStatus.CanReceive or PetHomeBattleRewardStatus.Received
            ? NetWorkErrorCode.OK
            : HomePassCode.NotReached;
    }

    /// <summary>Takes whatever is ready on both rows.</summary>
    public void TakeAll(List<HomeBattleRewardItemData> granted)
    {
        // The list is complete before the first grant, so nothing granted in the loop changes the
        // status of a later level. A level with both rewards ready yields one entry that carries
        // the two.
        foreach (var level in Levels)
        {
            var free = level.state == PetHomeBattleRewardStatus.CanReceive;
            var paid = level.vipState == PetHomeBattleRewardStatus.CanReceive;
            if (free || paid) granted.Add(Grant(level, free, paid));
        }
    }

    public void GiveHearts(int count) => Bill.Give(Heart, count);

    public int BuyHearts(int count)
    {
        // Price is null both when the price rows are used up and when the hearts already reach the
        // highest level; either way the sale is refused.
        if (Price is not { } price) return HomePassCode.NoHeartsLeft;
        if (!Bill.Sell(StoreGoods.Item(Goods.Diamond, price), [StoreGoods.Item(Heart, count)]))
            return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        // Raised only after a successful sale, because it is also the index of the next price:
        // after 2 purchases Price reads the third row.
        state.Purchases++;
        return NetWorkErrorCode.OK;
    }

    /// <summary>Adds what every reply about the pass carries.</summary>
    public T Fill<T>(T reply) where T : HomeBattleState
    {
        (reply.heartToken, reply.vipRight) = (Hearts, IsPaid ? 1 : 0);
        // Tasks, levels and totals are read here, so a reply shows only what was done before this
        // call.
        reply.taskList = Tasks.Describe(Price);
        reply.bonusList = Levels;
        reply.changeItemList = Bill.Totals;
        // The red point is lit by a task that can be claimed or by a ready reward on either row. A
        // locked paid reward does not light it.
        var hasNews = reply.taskList.Exists(task => task.state == PetHomeBattleTaskStatus.CanReceive) || reply.bonusList.Exists(IsReady);
        reply.redPoint = hasNews ? 1 : 0;
        return reply;
    }

    private static bool IsReady(HomeBattleTokenRewardData level) =>
        level.state == PetHomeBattleRewardStatus.CanReceive || level.vipState == PetHomeBattleRewardStatus.CanReceive;

    /// <summary>
    /// The first match decides. Taken comes before reached, so a taken reward stays Received after
    /// the hearts are set to 0. With 50 hearts needed, 30 give UnReceive; 50 give CanReceive on an
    /// open row and CanReceiveButLocked on the paid row without a purchase.
    /// </summary>
    private static PetHomeBattleRewardStatus StatusOf(int goods, bool isTaken, bool isReached, bool isOpen) =>
        goods < 1 ? PetHomeBattleRewardStatus.None
        : isTaken ? PetHomeBattleRewardStatus.Received
        : !isReached ? PetHomeBattleRewardStatus.UnReceive
        : isOpen ? PetHomeBattleRewardStatus.CanReceive : PetHomeBattleRewardStatus.CanReceiveButLocked;

    private HomeBattleTokenRewardData Describe(IslandBPConfig_islandBPBonus row, int hearts, bool isPaid)
    {
        var isReached = hearts >= row.NeedNum;
        var level = new HomeBattleTokenRewardData
        {
            id = row.Id,
            needNum = row.NeedNum,
            state = StatusOf(row.BonusGoodsId1, state.Free.Contains(row.Id), isReached, isOpen: true),
            vipState = StatusOf(row.BonusGoodsId2, state.Paid.Contains(row.Id), isReached, isPaid),
            bonusType1 = (PetHomeBattleRewardType)row.BonusType1,
            bonusType2 = (PetHomeBattleRewardType)row.BonusType2,
        };
        (level.bonusGoodsId1, level.bonusGoodsNum1) = Replace(row.BonusGoodsId1, row.BonusGoodsNum1);
        (level.bonusGoodsId2, level.bonusGoodsNum2) = Replace(row.BonusGoodsId2, row.BonusGoodsNum2);
        return level;
    }

    /// <summary>
    /// The replacement ignores the count: by the default rule an owned reward becomes 10 season
    /// tokens, whether the row gives 1 or 5 of it. Owned is fixed by Start, so goods won during the
    /// season do not alter later rewards.
    /// </summary>
    private (int Goods, int Count) Replace(int goods, int count) =>
        state.Owned.Contains(goods) ? (SeasonToken, rules.TokensForOwned) : (goods, count);

    /// <summary>
    /// Does not check the status itself: callers pass true only for a reward that is CanReceive,
    /// otherwise it would be given again. The goods come from the described level, so replacements
    /// are already applied.
    /// </summary>
    private HomeBattleRewardItemData Grant(HomeBattleTokenRewardData level, bool free, bool paid)
    {
        var granted = new HomeBattleRewardItemData { id = level.id };
        if (free)
        {
            state.Free.Add(level.id);
            granted.bonusType1 = level.bonusType1;
            (granted.bonusGoodsId1, granted.bonusGoodsNum1) = (level.bonusGoodsId1, level.bonusGoodsNum1);
            Give(level.bonusType1, level.bonusGoodsId1, level.bonusGoodsNum1);
        }

        if (paid)
        {
            state.Paid.Add(level.id);
            granted.bonusType2 = level.bonusType2;
            (granted.bonusGoodsId2, granted.bonusGoodsNum2) = (level.bonusGoodsId2, level.bonusGoodsNum2);
            Give(level.bonusType2, level.bonusGoodsId2, level.bonusGoodsNum2);
        }

        return granted;
    }

    /// <summary>
    /// For a puzzle the id names a level to unlock and the count is not used; other types go
    /// through the Bill as goods.
    /// </summary>
    private void Give(PetHomeBattleRewardType type, int id, int count)
    {
        if (type == PetHomeBattleRewardType.Puzzle) Unlocks.GrantLevel(player, id);
        else HomePassGoods.Give(player, Bill, id, count);
    }

    /// <summary>
    /// Goods of a lasting kind are owned when at least one is in hand. A pet piece counts only when
    /// the pet it unlocks is owned, however many pieces the player holds. Other kinds are never
    /// owned, so they are never replaced.
    /// </summary>
    private bool IsOwned(int goods) => KindOf(goods) is var kind && (lasting.Contains(kind)
        ? player.Goods.Count(goods) > 0
        : kind == PetPiece && player.Tables.Rows<Pet_Pet>().Find(row => row.NormalUnlockType == goods) is { } pet
            && Pet.Find(player, pet.Id) is { IsOwned: true });

    /// <summary>
    /// Goods without a table row get kind 0, which IsOwned treats as not owned.
    /// </summary>
    private int KindOf(int goods) => player.Tables.Rows<Goods_GoodsItem>().Find(row => row.Id == goods)?.Type ?? 0;
}

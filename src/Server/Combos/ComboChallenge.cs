using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One player's combo challenge during one request: runs earn items, and runs and items earn the models of a kit, one after the other.
/// What changes it answers a result code; <see cref="Keep"/> stores the change.
/// </summary>
internal sealed class ComboChallenge
{
    private const string Name = "combos";
    private const int ForDiamonds = 1;
    private const int ForCoins = 2;
    private const int Stars = 2000, Hearts = 2001, Likes = 2002, Tickets = 2003;

    private readonly Player player;
    private readonly DailyAllowance freeEntries;
    private readonly DailyAllowance paidEntries;
    private readonly DailyAllowance videos;

    /// <param name="round">During a pause the last one, whose kit is still the player's.</param>
    public ComboChallenge(Player player, Round round)
    {
        (this.player, Round) = (player, round);
        (State, Rules) = (player.Note<ComboState>(Name), player.Rules.On<ComboRules>("Combos"));
        freeEntries = new(player, $"{Name}/free");
        paidEntries = new(player, $"{Name}/paid");
        videos = new(player, $"{Name}/videos");
    }

    public Round Round { get; }

    public ComboState State { get; }

    public ComboRules Rules { get; }

    public ComboItems Items => new(player.Goods.Count(Likes), player.Goods.Count(Hearts), player.Goods.Count(Stars));

    /// <summary>Those of the day, the tickets that the player has from elsewhere, and an entry that was spent without a run.</summary>
    public int FreeEntriesLeft => freeEntries.LeftOf(Rules.FreeEntries) + player.Goods.Count(Tickets) + (State.IsEntryOpen ? 1 : 0);

    public int PaidEntriesLeft => paidEntries.LeftOf(Rules.PaidEntries);

    public int VideosLeft => videos.LeftOf(Rules.VideosPerDay);

    public List<int> KitLevels => KitTurns.ModelsOf(player, Round.Kit);

    public List<int> WonLevels =>
        KitLevels.FindAll(level => IsWholeKitBought || Unlocks.HasAll(player, [level]));

    /// <summary>The model that the runs are for; 0 when the kit is complete.</summary>
    public int Level => KitLevels.Except(WonLevels).FirstOrDefault();

    public ComboItems Missing => (Rules.ModelCost - Items).AtLeastZero();

    public CombosExchangeStatus Status => State.Runs < Rules.RunsPerModel || Level == 0 ? CombosExchangeStatus.None
        : Missing == default || Trade is not null ? CombosExchangeStatus.Ready
        : Missing is { Likes: 0, Hearts: 0 } ? CombosExchangeStatus.LacksStars
        : CombosExchangeStatus.LacksItems;

    /// <summary>The spare likes that replace missing hearts, or the other way round; null when there are not enough.</summary>
    public (CombosPopItemData Given, CombosPopItemData Received)? Trade
    {
        get
        {
            var (missing, spare) = (Missing, (Items - Rules.ModelCost).AtLeastZero());
            if (missing.Stars > 0 || missing == default) return null;

            var hearts = missing.Hearts > 0 ? missing.Hearts : (missing.Likes + Rules.LikesPerHeart - 1) / Rules.LikesPerHeart;
            var (like, heart) = (new CombosPopItemData(PopItemsType.Like, hearts * Rules.LikesPerHeart),
                new CombosPopItemData(PopItemsType.Heart, hearts));
            if (missing.Hearts > 0) return spare.Likes >= like.popItemNum ? (like, heart) : null;
            return spare.Hearts >= hearts ? (heart, like) : null;
        }
    }

    /// <summary>The diamonds or coins for what is missing.</summary>
    public int PriceOfMissing => Status == CombosExchangeStatus.LacksStars ? Missing.Stars * Rules.StarCoins : Missing * Rules.ItemPrice;

    /// <summary>Each kit has a product of its own.</summary>
    private bool IsWholeKitBought =>
        player.Tables.Rows<CombosConfig_CombosItemConfig>().Find(row => row.KitId == Round.Kit) is { ProductEnumId: > 0 } edition
        && new Receipts(player).Of(edition.ProductEnumId).Count > 0;

    /// <summary>The levels that a run can have: those that the rules of the game list.</summary>
    private List<LevelConfig_Level> Pool
    {
        get
        {
            var names = player.Tables.Rows<CombosConfig_CombosModelPool>()
                .SelectMany(row => new[] { row.Model1Id, row.Model2Id, row.Model3Id }).ToHashSet();
            return player.Tables.Rows<LevelConfig_Level>().FindAll(level => names.Contains(level.Name));
        }
    }

    public void Keep() => player.Keep(Name, State);

    /// <summary>
    /// Draws the levels of a run, first those that the player has not seen lately. It costs nothing yet, and an entry whose run brought no
    /// result stays open.
    /// </summary>
    public CombosPopChallengesData Draw()
    {
        var used = UsedModels.Of(player);
        var levels = Pool.OrderBy(level => State.PlayedLevels.LastIndexOf(level.Id))
            .ThenBy(level => UsedModels.Recent(player, used.Built, level.Id))
            .ThenBy(level => UsedModels.Recent(player, used.Lent, level.Id)).ThenBy(_ => player.Random.Next())
            .Take(Rules.LevelsPerRun).Select(level => level.Id);
        (State.Levels, State.Result) = ([.. levels], null);
        return new()
        {
            baseScore = Rules.BaseScore,
            stirUpScore = Rules.BurningScore,
            stirUpPieceCount = Rules.BurningPieces,
            challengesLevelList = State.Levels,
            scoreBonus = Rules.Grades,
        };
    }

    /// <summary>Takes the open entry, a free one, or a paid one when none is left.</summary>
    public int Enter()
    {
        if (State.Levels.Count == 0 || Status != CombosExchangeStatus.None) return NetWorkErrorCode.INVALID_PARAM;
        if (State.IsEntryOpen) return NetWorkErrorCode.OK;

        var code = NetWorkErrorCode.OK;
        if (freeEntries.LeftOf(Rules.FreeEntries) > 0) freeEntries.Use();
        else if (!player.Goods.Spend(Tickets, 1)) code = PayEntry();

        State.IsEntryOpen = code == NetWorkErrorCode.OK;
        return code;
    }

    /// <summary>Takes one result for each entry; one that is sent again gets the same answer. Null without an entry.</summary>
    public CombosPopResultsSyncData? Finish(CombosPopResultsReqData sent)
    {
        if (!State.IsEntryOpen) return Tell(State.Result);

        var pieces = player.Tables.Rows<LevelConfig_Level>().Where(level => State.Levels.Contains(level.Id)).Sum(level => level.PieceNum);
        var result = new ComboResult(Rules, sent, pieces);
        var bonus = MonthCard.IsRunning(player) ? Rules.BonusPercent : 0;
        var (gained, likes) = (result.Items, result.ExcellentLikes);
        var (total, totalLikes) = (gained + gained.Percent(bonus), likes + likes * bonus / 100);
        Add(total + new ComboItems(totalLikes, 0, 0));
        (State.IsEntryOpen, State.Runs) = (false, Math.Min(State.Runs + 1, Rules.RunsPerModel));
        State.PlayedLevels = [.. State.PlayedLevels.Concat(State.Levels).TakeLast(Rules.RunsPerModel * Rules.LevelsPerRun)];
        UsedModels.Of(player).Lend(player, State.Levels);
        return Tell(State.Result = new()
        {
            score = result.Score,
            basePops = List(gained, likes, 100),
            vipPops = bonus > 0 ? List(gained, likes, bonus) : [],
            combosPopData = result.Grades,
            giftData = GiftFor(total, totalLikes),
        });
    }

    /// <summary>Pays for the gift and adds it, or ends the run without it.</summary>
    public int TakeGift(CombosGiftType type)
    {
        if (type == CombosGiftType.None) return Settle();
        if (State.Result?.giftData is not { } gift || gift.giftType != type) return NetWorkErrorCode.COMBOS_QIRIGIFT_ERROR;
        if (type == CombosGiftType.Coins && !player.Goods.Spend(Goods.Coin, gift.giftPriceVal))
            return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;
        if (type == CombosGiftType.Diamonds && !player.Goods.Spend(Goods.Diamond, gift.giftPriceVal))
            return NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;

        State.Gifts++;
        new Bill(player).Deliver(GoodsOf(Of(gift.giftReward)));
        return Settle();
    }

    public int BuyMissing(int currency)
    {
        var goods = (Status, currency) switch
        {
            (CombosExchangeStatus.LacksItems, ForDiamonds) => Goods.Diamond,
            (CombosExchangeStatus.LacksStars, ForCoins) => Goods.Coin,
            _ => 0,
        };
        if (goods == 0) return NetWorkErrorCode.INVALID_PARAM;
        if (!player.Goods.Spend(goods, PriceOfMissing)) return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        Add(Missing);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Gives the present model for its items.</summary>
    public int Exchange()
    {
        if (Status != CombosExchangeStatus.Ready) return NetWorkErrorCode.COMBOS_EXCHANGELEVEL_FAIL;

        var received = Trade is { } trade ? Of([trade.Received]) - Of([trade.Given]) : default;
        Unlocks.GrantLevel(player, Level);
        Set(Items + received - Rules.ModelCost);
        State.Runs = 0;
        return NetWorkErrorCode.OK;
    }

    /// <summary>Starts the runs for the present model again; the items stay.</summary>
    public int GiveUp()
    {
        State.Runs = 0;
        return NetWorkErrorCode.OK;
    }

    public int BuyPack()
    {
        var price = StoreGoods.Item(Goods.Diamond, Rules.PackPrice);
        return new Bill(player).Sell(price, GoodsOf(Rules.Pack)) ? NetWorkErrorCode.OK : NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;
    }

    /// <summary>Turns what is left into coins once the kit is complete.</summary>
    public int SellLeftovers()
    {
        if (Level > 0) return NetWorkErrorCode.INVALID_PARAM;

        var (bill, coins) = (new Bill(player), Rules.LeftoverCoins);
        bill.TurnIntoCoins(Likes, coins.Likes);
        bill.TurnIntoCoins(Hearts, coins.Hearts);
        bill.TurnIntoCoins(Stars, coins.Stars);
        return NetWorkErrorCode.OK;
    }

    public void TakeVideoStars()
    {
        videos.Use();
        Add(new ComboItems(0, 0, Rules.StarsPerVideo));
    }

    private CombosPopResultsSyncData? Tell(CombosPopResultsSyncData? result)
    {
        result?.changeItemList = [.. new[] { Likes, Hearts, Stars }.Select(player.Goods.Total)];
        return result;
    }

    private static ComboItems Of(List<CombosPopItemData> items) => new(
        CountOf(items, PopItemsType.Like) + CountOf(items, PopItemsType.ExcellentLike),
        CountOf(items, PopItemsType.Heart),
        CountOf(items, PopItemsType.Star));

    private static int CountOf(List<CombosPopItemData> items, PopItemsType type) =>
        items.Where(item => item.popItemType == type).Sum(item => item.popItemNum);

    private static List<CombosPopItemData> List(ComboItems items, int excellentLikes, int percent) =>
        [.. items.Percent(percent).ToList(), new(PopItemsType.ExcellentLike, excellentLikes * percent / 100)];

    private int PayEntry()
    {
        if (PaidEntriesLeft == 0) return NetWorkErrorCode.COMBOS_NOTCHALLENGETIMES;
        if (!player.Goods.Spend(Goods.Diamond, Rules.EntryPrice)) return NetWorkErrorCode.USER_DIAMOND_NOTENOUGH;

        paidEntries.Use();
        return NetWorkErrorCode.OK;
    }

    private CombosPopGiftContent GiftFor(ComboItems gained, int excellentLikes)
    {
        var reward = List(gained, excellentLikes, Rules.BonusPercent).FindAll(item => item.popItemNum > 0);
        if (reward.Count == 0) return new();

        var isForDiamonds = State.Gifts % Rules.DiamondGiftEvery == Rules.DiamondGiftEvery - 1;
        return new()
        {
            giftType = isForDiamonds ? CombosGiftType.Diamonds : CombosGiftType.Coins,
            giftRate = Rules.BonusPercent,
            giftPriceVal = isForDiamonds ? Rules.GiftDiamonds : Rules.GiftCoins,
            giftReward = reward,
        };
    }

    private static List<CBagItem> GoodsOf(ComboItems items) =>
        [StoreGoods.Item(Likes, items.Likes), StoreGoods.Item(Hearts, items.Hearts), StoreGoods.Item(Stars, items.Stars)];

    private void Add(ComboItems items) => StoreGoods.Add(player, GoodsOf(items));

    private void Set(ComboItems items)
    {
        player.Goods.Set(Likes, items.Likes);
        player.Goods.Set(Hearts, items.Hearts);
        player.Goods.Set(Stars, items.Stars);
    }

    private int Settle()
    {
        State.Result = null;
        return NetWorkErrorCode.OK;
    }
}

/*
 * Runs one player's gacha for the length of a request: it charges for draws, takes prizes from a
 * pool, books them and describes the outcome. Draw checks, charges and draws, then calls Describe,
 * which a subclass builds on Complete, so the record shows the goods, prizes and bill as they
 * stand after the draw. Prizes and Bill gather what this request did. State comes from the
 * player's notes, Current is the running round's part of it, and Keep has to be called once the
 * work is done to store both.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's gacha during one request: charges, draws and books. A subclass names its kits and completes its record.</summary>
internal abstract class Gacha
{
    private const int Ten = 10;

    /// <summary>The SSR crystal of a property is this plus the property's number.</summary>
    private const int CrystalBase = 806;

    /// <summary>
    /// Serves both as the key of the stored state and as the prefix of the free draws' allowance,
    /// so changing it loses touch with what a player already has.
    /// </summary>
    private readonly string name;

    protected Gacha(Player player, Round round, string name, GachaRules rules)
    {
        Player = player;
        Round = round;
        Rules = rules;
        this.name = name;
        State = player.Note<GachaState>(name);
        Current = State.Rounds.Of(round.Number);
        Bill = new Bill(player);
        FreeDraws = new DailyAllowance(player, name + "/free");
    }

    public Player Player { get; }

    public GachaState State { get; }

    /// <summary>The part that starts anew with every round.</summary>
    public GachaRound Current { get; }

    public Bill Bill { get; }

    public GachaShop Shop => new(Player, Rules, Round);

    /// <summary>
    /// Built on first use and held for the request, because Kits and FavouredKit belong to the
    /// subclass. The favourite is taken as it stands at that moment, so whatever sets it must run
    /// before anything touches the pool.
    /// </summary>
    public PrizePool Pool => field ??= new(Rules.Draws, [.. Kits.SelectMany(CollectiblesOf)], FavouredKit);

    public List<int> KitIds => Kits.ConvertAll(entry => entry.Kit);

    /// <summary>
    /// Kits without a character are left out, so this list can be shorter than KitIds and the two
    /// can't be matched by position.
    /// </summary>
    public List<int> CharacterIds => [.. Kits.Select(entry => entry.Character).Where(id => id > 0)];

    public virtual int FreeDrawsLeft => FreeDraws.LeftOf(Rules.FreeDraws);

    protected Round Round { get; }

    protected GachaRules Rules { get; }

    protected DailyAllowance FreeDraws { get; }

    /// <summary>The prizes of this request.</summary>
    protected List<HunchItem> Prizes { get; } = [];

    protected abstract List<GachaKit> Kits { get; }

    protected abstract int FavouredKit { get; }

    protected abstract PlayerAct Act { get; }

    private int Owned => Pool.Collectibles.Sum(each => each.Owned);

    public void Keep() => Player.Keep(name, State);

    public abstract DrawData Describe();

    public Reply<object> Draw(HunchItemReqData request)
    {
        // The type comes from the request. A number outside the enum would otherwise pass as a
        // single paid draw.
        if (!Enum.IsDefined(request.type)) return NetWorkErrorCode.INVALID_PARAM;
        if (RefusalOf(request.type) is { } code) return new(code, Describe());

        var count = request.type == DrawType.Ten ? Ten : 1;
        var isFree = request.type is DrawType.Free or DrawType.VipFree;
        if (isFree && FreeDrawsLeft == 0) return new(NetWorkErrorCode.GACHA_NO_FREE_TIMES, Describe());
        // A free draw is settled by PayForVideo, any other by one ticket for each draw. A failed
        // charge returns here, before a prize is drawn or a free draw is used up.
        var isPaid = isFree
            ? Bill.PayForVideo(request.costAds, isReported: request.type == DrawType.VipFree)
            : Bill.Pay(Rules.Ticket, count);
        if (!isPaid) return Bill.Shortage;

        if (isFree) FreeDraws.Use();
        // Keeps the time of the round's first ten-draw; later ones leave it alone.
        if (count == Ten) Current.FirstTenDraw ??= Player.Now;
        for (var i = 0; i < count; i++) Prizes.Add(DrawOne());
        // Must be raised before Describe, which may number the prizes by it. A ten-draw counts as
        // ten.
        Current.Draws += count;
        Player.Did(Act, count);
        return Describe();
    }

    public GachaDetailsData Details() => new()
    {
        hunchDescList = [.. Pool.Odds.Select(entry => DetailsOf(entry.Prize))],
        odds = Pool.Odds.ConvertAll(entry => new GachaOdds(TypeOf(entry.Prize), entry.Prize.Id, entry.Prize.Count, entry.Percent)),
        sureEvery = Rules.Draws.SureEvery,
    };

    /// <summary>Books a prize, or what replaces it.</summary>
    public HunchItem Give(Prize prize)
    {
        // Collect runs before Owned is read below, so getTimes is taken after this prize was
        // entered in the pool.
        var item = new HunchItem { type = TypeOf(prize), typeId = prize.Id, typeValue = prize.Count, isNew = Pool.Collect(prize) ? 1 : 0 };
        (item.hunchTimes, item.getTimes) = (State.Counter.Draws, Owned);
        if (prize.Kind == PrizeKind.Model)
        {
            // When GrantLevel returns false, one crystal is booked instead: a kit with property 2
            // gives goods 808. The kit of a model prize must have a table row, or this fails.
            if (!Unlocks.GrantLevel(Player, prize.Id)) Bill.Give(item.typeIdToId = CrystalBase + KitRow(prize.Kit)!.Attributes, 1);
        }
        else if (Flowers.Replacement(Player, prize.Id) is > 0 and var flower)
        {
            (item.oldIdAndNewId, item.flowerSum) = (flower, prize.Count);
            // The flower takes the prize's place in the same number, while typeId still names the
            // prize that was drawn.
            Bill.Give(flower, prize.Count);
        }
        else
        {
            Bill.Give(prize.Id, prize.Count);
        }
        return item;
    }

    /// <summary>The code with which this gacha refuses such a draw now; null when it allows it.</summary>
    protected abstract int? RefusalOf(DrawType type);

    protected virtual int TypeOf(Prize prize) => prize.Kind == PrizeKind.Model ? HunchItem.DailyLevel : HunchItem.DailyGoods;

    /// <summary>Fills in what the records of all gachas share.</summary>
    protected T Complete<T>(T data) where T : DrawData
    {
        (data.itemNum, data.ticketPrice) = (Player.Goods.Count(Rules.Ticket), Rules.TicketPrice);
        (data.diamond, data.coin) = (Player.Goods.Count(Goods.Diamond), Player.Goods.Count(Goods.Coin));
        (data.getNum, data.totalNum) = (Owned, Pool.Collectibles.Sum(each => each.Total));
        (data.hunchItemList, data.changeItemList) = (Prizes, Bill.Totals);
        data.ownedLevels =
            [.. Pool.Collectibles.Where(each => each is { Prize.Kind: PrizeKind.Model, IsMissing: false }).Select(each => each.Prize.Id)];
        data.freeLeftTime = DailyAllowance.SecondsLeft(Player);
        return data;
    }

    private HunchItem DrawOne()
    {
        var prize = Pool.Draw(State.Counter, Player.Random);
        // Goods have no collectible to count them, so DetailsOf reads their number from here.
        // Gifts call Give directly and therefore don't count as drawn.
        if (prize.Kind == PrizeKind.Goods) State.DrawnGoods[prize.Id] = State.DrawnGoods.GetValueOrDefault(prize.Id) + prize.Count;
        return Give(prize);
    }

    private GachaDetailsItemData DetailsOf(Prize prize) => Pool.Collectibles.Find(each => each.Prize == prize) is { } collectible
        ? new(TypeOf(prize), prize.Id, collectible.Owned, collectible.Total, prize.Kit)
        : new(TypeOf(prize), prize.Id, State.DrawnGoods.GetValueOrDefault(prize.Id), 0);

    private LevelKit_LevelKit? KitRow(int kit) => Player.Tables.Rows<LevelKit_LevelKit>().Find(row => row.Id == kit);

    private IEnumerable<Collectible> CollectiblesOf(GachaKit entry)
    {
        var unlocked = Unlocks.Of(Player).Levels;
        foreach (var level in Character.Numbers(KitRow(entry.Kit)?.LevelArray ?? ""))
            yield return new(new(PrizeKind.Model, level, Kit: entry.Kit), unlocked.Exists(known => known.id == level) ? 1 : 0, 1);

        // Without such a character the kit offers only its levels.
        if (Character.Find(Player, entry.Character) is not { } character) yield break;

        yield return PiecesOf(character, 0, new(PrizeKind.FirstPiece, character.Row.CharShard, Kit: entry.Kit));
        if (character.HasForm(1))
            yield return PiecesOf(character, 1, new(PrizeKind.SecondPiece, character.Row.CharShardSecond, Kit: entry.Kit));
    }

    private Collectible PiecesOf(Character character, int form, Prize piece)
    {
        // An unlock can cost several kinds of goods; only this piece counts. If it takes 30 and
        // the player holds 12, the result is 12 of 30. Once the form is unlocked it is 30 of 30,
        // whatever is still held.
        var needed = character.UnlockCost(form).Where(item => item.itemId == piece.Id).Sum(item => item.itemNum);
        return new(piece, character.State.Forms.Contains(form) ? needed : Player.Goods.Count(piece.Id), needed);
    }
}

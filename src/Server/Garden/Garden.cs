/*
 * Grows flowers for one player: runs start, ripen, are picked whole or in parts and are followed
 * by a cooling time, and the flowers pay for the levels of six properties. The constructor loads
 * the stored state and the tree's design; State then derives the phase from the run, the levels,
 * the clock and the day's allowance instead of storing it. Start, the two skips, Pick and LevelUp
 * check first, take any payment through Bill next, and change the state and store it through Keep
 * last, so a refusal leaves the state as it was. TakeVideoFlowers leaves checks and payment to its
 * caller.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's garden during one request. What changes it answers a result code, and stores the change.</summary>
internal sealed class Garden
{
    public const int Greenhouse = 2;

    /// <summary>The name under which <see cref="GardenState"/> is stored.</summary>
    public const string Name = "garden";

    private readonly Player player;
    private readonly GardenState state;
    private readonly DailyAllowance runs;
    private readonly DailyAllowance videos;

    public Garden(Player player)
    {
        this.player = player;
        (state, Bill) = (player.Note<GardenState>(Name), new Bill(player));
        (runs, videos) = (new(player, $"{Name}/runs"), new(player, $"{Name}/videos"));
        // Read once, so this object keeps its tree even if the mark is made later in the request;
        // GardenMessages.Move relies on that.
        Tree = player.Marks.Made(Flowers.SecondTreeMark) is null ? 1 : Greenhouse;
        Design = new GardenDesign(player.Tables, Tree);
        // The end shifts by as much as the start, so the run keeps its length: 10:00 to 18:00,
        // moved to a start at 9:00, ends at 17:00.
        state.Run?.StartAt(player.Past(state.Run.Start));
    }

    /// <summary>
    /// Needs the six enum values to be consecutive from RW; Flowers.Of counts from RW in the same
    /// way, so the third property has the flower First + 2.
    /// </summary>
    public static CTreeMainPropertiesType[] Properties { get; } =
        [.. Enumerable.Range((int)CTreeMainPropertiesType.RW, 6).Select(property => (CTreeMainPropertiesType)property)];

    /// <summary>1, or <see cref="Greenhouse"/>.</summary>
    public int Tree { get; }

    public GardenDesign Design { get; }

    /// <summary>What this request took and gave.</summary>
    public Bill Bill { get; }

    public GardenRun? Run => state.Run;

    /// <summary>
    /// The order of the cases decides: a run hides everything else, a possible move comes before
    /// cooling, and cooling before the daily limit. The last second of a cooling counts as over,
    /// like that of a run.
    /// </summary>
    public CTreeStateType State =>
        Run is not null ? Run.IsOver(player.Now) ? CTreeStateType.OnHookFinish : CTreeStateType.OnHook
        : CanMove ? CTreeStateType.CanUpDate
        : CoolingLeft > GardenRun.Early ? CTreeStateType.Cooling
        : runs.LeftOf(Design.RunsPerDay) == 0 ? CTreeStateType.EndTime
        : CTreeStateType.NotOpen;

    /// <summary>Whether all properties are as high as the garden lets them grow.</summary>
    public bool CanMove => Tree < Greenhouse && new GardenDesign(player.Tables, Greenhouse).IsOpen
        && Properties.All(property => LevelOf(property) >= Design.TopLevel);

    /// <summary>1 until the first pick, which the guide shows, 2 until the first level-up, then 0.</summary>
    public int Guide => !state.HasPicked ? 1 : state.Levels.Count == 0 ? 2 : 0;

    /// <summary>What grows now; after the day's last run, what grows tomorrow.</summary>
    public CTreeMainPropertiesType Property => Run?.Property ?? PropertyOf(State == CTreeStateType.EndTime ? 1 : 0);

    /// <summary>A run that began yesterday counts, too.</summary>
    public int RunsUsed => Math.Max(runs.Used, Run is null ? 0 : 1);

    public int VideosLeft => videos.LeftOf(Design.VideosPerDay);

    public TimeSpan StateLeft => State switch
    {
        CTreeStateType.OnHook => Run!.End - player.Now,
        CTreeStateType.Cooling => CoolingLeft,
        CTreeStateType.EndTime => player.Days.Midnight(player.Now) - player.Now,
        _ => TimeSpan.Zero,
    };

    public int SkipPrice => State == CTreeStateType.Cooling ? Design.CoolingSkipPrice : Design.RunSkipPrice;

    /// <summary>The guide's pick is free.</summary>
    public int DoublePrice => Guide == 1 ? 0 : Design.DoublePrice;

    public int GrownMinutes => Run?.GrownMinutes(player.Now, Design.RunMinutes) ?? 0;

    public int MonthCardAddition => MonthCard.IsRunning(player) ? Design.MonthCardAddition : 0;

    private TimeSpan CoolingLeft => player.End(state.CoolingEnd, TimeSpan.FromMinutes(Design.CoolingMinutes)) - player.Now;

    public int LevelOf(CTreeMainPropertiesType property) => state.Levels.GetValueOrDefault(property);

    public GardenBonus BonusOf(CTreeMainPropertiesType property)
    {
        var level = LevelOf(property);
        return new(level, Design.BonusOf(level, property));
    }

    public int FlowerOf(CTreeMainPropertiesType property) => Flowers.Of(property, Tree);

    /// <summary>The flowers of the next minutes that have not been picked, with today's additions.</summary>
    public int FlowersOf(int minutes)
    {
        if (Run is not { } run || minutes <= 0) return 0;

        // The additions are summed before they are applied, and the division drops the rest: 50
        // flowers with 15 and 10 percent make 50 * 125 / 100 = 62.
        var wholeRun = Design.FlowersPerRun * (100 + GardenKeeper.Of(player, this).Addition + MonthCardAddition) / 100;
        // Subtracts two rounded-down totals instead of rounding each pick, so the parts add up to
        // the whole while the additions stay the same: 10 flowers in 4 minutes come as 2, 3, 2 and
        // 3, not as 2 each time.
        return FlowersUntil(run.PickedMinutes + minutes) - FlowersUntil(run.PickedMinutes);

        int FlowersUntil(int minute) => wholeRun * minute / Design.RunMinutes;
    }

    public int Start()
    {
        if (State == CTreeStateType.Cooling) return NetWorkErrorCode.TREE_START_COOL_ERROR;
        if (State == CTreeStateType.EndTime) return NetWorkErrorCode.TREE_START_MAX_ERROR;
        if (State != CTreeStateType.NotOpen) return NetWorkErrorCode.TREE_START_OPEN_ERROR;

        const int guideSeconds = 8;
        // The guide's run lasts 8 seconds but yields a full one, because GrownMinutes counts all
        // of Design.RunMinutes once a run is over.
        var length = Guide == 1 ? TimeSpan.FromSeconds(guideSeconds) : TimeSpan.FromMinutes(Design.RunMinutes);
        state.Run = new() { Property = PropertyOf(0), Start = player.Now, End = player.Now + length };
        runs.Use();
        return Keep();
    }

    public int SkipRun()
    {
        if (State != CTreeStateType.OnHook)
            return Run is null ? NetWorkErrorCode.TREE_SKIP_COUNT_OPEN_ERROR : NetWorkErrorCode.TREE_SKIP_COUNT_FINISH_ERROR;
        if (!Bill.Pay(Goods.Diamond, Design.RunSkipPrice)) return NetWorkErrorCode.TREE_SKIP_COUNT_DIAMOND_ERROR;

        // Moving the end is enough: IsOver holds from now on, so GrownMinutes answers the whole
        // run less what has been picked.
        Run!.End = player.Now;
        return Keep();
    }

    public int SkipCooling()
    {
        if (Run is not null) return NetWorkErrorCode.TREE_SKIP_COOL_STATE_ERROR;
        if (State != CTreeStateType.Cooling) return NetWorkErrorCode.TREE_SKIP_COOL_FINISH_ERROR;
        if (!Bill.Pay(Goods.Diamond, Design.CoolingSkipPrice)) return NetWorkErrorCode.TREE_SKIP_COOL_DIAMOND_ERROR;

        state.CoolingEnd = player.Now;
        return Keep();
    }

    /// <summary>Picks a finished run, or the minutes of growth that the player was offered.</summary>
    public int Pick(CTreeReceiveType type, int offeredMinutes)
    {
        if (Run is not { } run) return NetWorkErrorCode.TREE_RECEIVE_OPEN_ERROR;

        // Offered minutes are capped by what has grown: 30 offered with 20 grown pick 20. The
        // finished types take the entire rest, but only of a run that is over; otherwise the 0
        // leads to the refusal below.
        var minutes = type is CTreeReceiveType.Grown or CTreeReceiveType.GrownPaid ? Math.Min(offeredMinutes, GrownMinutes)
            : State == CTreeStateType.OnHookFinish ? GrownMinutes
            : 0;
        var flowers = FlowersOf(minutes);
        // Minutes too few for one flower are refused before any payment and stay unpicked, so they
        // count towards a later pick.
        if (flowers == 0) return NetWorkErrorCode.TREE_RECEIVE_TIME_ERROR;

        var isDoubled = type is CTreeReceiveType.FinishedPaid or CTreeReceiveType.GrownPaid;
        // The price has to be read before HasPicked is set below, since that ends the guide's free
        // doubling.
        if (isDoubled && !Bill.Pay(Goods.Diamond, DoublePrice)) return NetWorkErrorCode.TREE_RECEIVE_DIAMOND_ERROR;

        Bill.Give(FlowerOf(run.Property), isDoubled ? flowers * 2 : flowers);
        (run.PickedMinutes, run.LastPick, state.HasPicked) = (run.PickedMinutes + minutes, player.Now, true);
        // While a run still grows, at most RunMinutes - 1 can be picked in total, so only a run
        // that is over ends here.
        if (run.PickedMinutes >= Design.RunMinutes) EndRun();
        return Keep();
    }

    public int LevelUp(CTreeMainPropertiesType property)
    {
        var next = LevelOf(property) + 1;
        // An unknown property has level 0 and could pass the level test alone, so the list is
        // asked too, before anything is paid.
        if (!Properties.Contains(property) || next > Design.TopLevel) return NetWorkErrorCode.TREE_UPGRADE_LEVEL_ERROR;
        if (!Bill.Pay(FlowerOf(property), Design.CostOf(next, property))) return NetWorkErrorCode.TREE_UPGRADE_FRUIT_ERROR;

        state.Levels[property] = next;
        return Keep();
    }

    /// <summary>Gives the flowers for a video, which has been paid for; the day's last one brings half as many of every kind.</summary>
    public List<CBagItem> TakeVideoFlowers()
    {
        // Has to be read before videos.Use() below. Halves are cut: 5 flowers per video give 2 of
        // each kind on the last one.
        var items = VideosLeft > 1
            ? [StoreGoods.Item(FlowerOf(Property), Design.FlowersPerVideo)]
            : Properties.Select(property => StoreGoods.Item(FlowerOf(property), Design.FlowersPerVideo / 2)).ToList();
        videos.Use();
        items.ForEach(item => Bill.Give(item.itemId, item.itemNum));
        return items;
    }

    private int Keep()
    {
        player.Keep(Name, state);
        return NetWorkErrorCode.OK;
    }

    private void EndRun()
    {
        state.Run = null;
        // After the day's last run no new cooling is set, as there is no further run today to wait
        // for.
        if (runs.LeftOf(Design.RunsPerDay) > 0) state.CoolingEnd = player.Now.AddMinutes(Design.CoolingMinutes);
    }

    /// <summary>The properties take turns by the day.</summary>
    private CTreeMainPropertiesType PropertyOf(int daysAhead) =>
        Properties[(player.Today + daysAhead) % Properties.Length];
}

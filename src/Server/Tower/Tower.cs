using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's tower during one request. What changes it answers a result code; <see cref="Keep"/> stores the change.</summary>
internal sealed class Tower
{
    private const int FloorTaken = 315, OnlyVideosLeft = 334, NoDiamonds = 335, BankOpened = 336;
    private const int LostShare = 4, Plain = LostTowerLevel.Plain, Video = LostTowerLevel.Video;

    private readonly Player player;

    /// <param name="round">An earlier round of the Sky Tower; the present one unless given.</param>
    public Tower(Player player, TowerAttributeValue type, Round? round = null)
    {
        (this.player, Type) = (player, type);
        Rule = IsSky ? Rules.Sky : Rules.Attribute;
        Round = round ?? (IsSky ? Calendar.RoundOf(player, ActivityOpenStateType.Tower) : ThisMonth);
        Bill = new Bill(player);
        Tickets = new TowerTickets(player, Rule, Bill);
        State = player.Note<TowerState>(NameOf(type));
        Period = State.Periods.Of(Round.Number);
        Floors = ReadFloors();
    }

    public TowerAttributeValue Type { get; }

    public TowerRule Rule { get; }

    /// <summary>An attribute tower starts again with every month. It runs on the days on which it is open.</summary>
    public Round Round { get; }

    /// <summary>Those of the period; none before the first one has started.</summary>
    public List<TowerFloor> Floors { get; private set; }

    /// <summary>The floor whose paid start waits for its result. A new period doesn't change it.</summary>
    public TowerFloor? Running => State.Run is { } run ? TowerFloor.Of(player, Type, Rule, run.Floor, run.Level) : null;

    public TowerTickets Tickets { get; }

    public TowerState State { get; }

    public TowerPeriod Period { get; private set; }

    /// <summary>What this request took and gave.</summary>
    public Bill Bill { get; }

    public TowerRules Rules => TowerRules.Of(player);

    public bool IsSky => Type == TowerAttributeValue.Activity;

    public List<int> OpenDays => Rules.OpenDays.GetValueOrDefault(Type, []);

    /// <summary>The floor to play; null when all are won.</summary>
    public TowerFloor? Next => Floors.ElementAtOrDefault(Period.Floors);

    /// <summary>
    /// What still waits on won floors: <see cref="Plain"/>, or after that <see cref="Video"/>, which is lost with the end of a round.
    /// </summary>
    public Dictionary<int, int> Waiting =>
        Period.Waiting.Where(each => each.Value == Plain || !IsSky || Round.IsRunning).ToDictionary();

    public bool HasWaiting => Waiting.Count > 0;

    /// <summary>Some reward can be taken without a video.</summary>
    public bool HasPlainWaiting => Period.Waiting.ContainsValue(Plain);

    public PiggyBank? Bank => IsSky ? null : new()
    {
        scopeGold = Rules.BankSize,
        gold = State.Bank,
        needDiamondSum = BankPrice,
        redPoint = State.Bank >= Rules.BankSize ? 1 : 0,
    };

    public static string NameOf(TowerAttributeValue type) => $"tower/{type}";

    public static bool IsKnown(TowerAttributeValue type) => type is >= TowerAttributeValue.RW and <= TowerAttributeValue.Activity;

    public void Keep() => player.Keep(NameOf(Type), State);

    /// <summary>Deals the floors of a new period. A floor of the last one that is being played can still be finished.</summary>
    public void StartPeriod()
    {
        Period.Levels = TowerFloor.Deal(player, Type, Rule);
        Floors = ReadFloors();
    }

    /// <summary>Begins a new month of an attribute tower, after paying what waited without a video.</summary>
    public void StartMonth()
    {
        if (Floors.Count > 0) return;

        foreach (var (_, earlier) in State.Periods.Where(each => each.Key < Round.Number))
        {
            Period = earlier;
            Floors = ReadFloors();
            TakeAllPlain();
        }

        Period = State.Periods.Of(Round.Number);
        PayLeftBehind();
        StartPeriod();
    }

    /// <summary>Exchanges the next floor's model if the player has built it elsewhere. A lost floor keeps its own.</summary>
    public void RenewNext()
    {
        if (Next is not { } next || State.Last?.Floor == next.Number) return;

        Period.Levels[Period.Floors] = LevelPool.Renew(player, next.Level, Period.Levels, row => TowerFloor.IsOf(Type, row));
        Floors = ReadFloors();
    }

    /// <summary>Whether a floor can be started now.</summary>
    public int Check(int floor)
    {
        if (!Round.IsRunning) return IsSky ? NetWorkErrorCode.GACHA_ACTIVITY_END : NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN;
        return Next?.Number == floor ? NetWorkErrorCode.OK : FloorTaken;
    }

    /// <summary>Takes the ticket and the props.</summary>
    public int Start(TowerStartRequest request)
    {
        var code = Check(request.towerId);
        if (code != NetWorkErrorCode.OK) return code;
        if (!Bill.Pay(Rule.Ticket, 1)) return NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;

        var props = request.costItemIdList;
        var isSkipped = request.useOpeartorNum == 1;
        if (props.Distinct().Count() < props.Count || props.Exists(prop => IsSky || !Rules.Props.Contains(prop)))
            return NetWorkErrorCode.INVALID_PARAM;
        if (isSkipped && !State.Buildings.ContainsKey(Next!.Level)) return NetWorkErrorCode.INVALID_PARAM;
        if (!props.TrueForAll(prop => Bill.Pay(prop, 1))) return NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;

        State.Run = new() { Period = Round.Number, Floor = request.towerId, Level = Next!.Level, IsSkipped = isSkipped };
        player.Did(PlayerAct.EnterTower);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Books the result of the paid start, even if the tower has closed since.</summary>
    public void Finish(bool isWon)
    {
        var (run, floor) = (State.Run!, Running!);
        State.Run = null;
        State.Last = new() { Floor = floor.Number, IsWon = isWon, Reward = isWon ? floor.Reward : floor.Reward / LostShare };
        if (!isWon || run.Period != Round.Number) return;

        (Period.Floors, State.Best) = (floor.Number, Math.Max(State.Best, floor.Number));
        if (IsSky && !Round.IsRunning) return;

        Period.Waiting[floor.Number] = Plain;
        Ranks().Enter(new(player.UserId, floor.Number, player.Now.ToUnixTimeMilliseconds()));
    }

    /// <summary>Pays the floor that was played last; a video doubles its reward.</summary>
    public int TakeLast(GetTowerLevelRewardType type)
    {
        if (State.Last is not { IsTaken: false } last) return NetWorkErrorCode.TOWER_SCORE_REPEAT;

        last.IsTaken = true;
        var isDoubled = type == GetTowerLevelRewardType.AdToken;
        Pay(isDoubled ? last.Reward * 2 : last.Reward);
        if (last.IsWon && Period.Waiting.ContainsKey(last.Floor)) Settle(last.Floor, isDoubled ? Video : Plain);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Pays the floor that was played last if its reward was left behind and doesn't wait: mostly that of a lost one.</summary>
    public void PayLeftBehind()
    {
        if (State.Last is { IsTaken: false } last && !Period.Waiting.ContainsKey(last.Floor)) TakeLast(GetTowerLevelRewardType.Normal);
    }

    /// <summary>Pays what waits on a won floor.</summary>
    public int TakeWaiting(int floor, GetTowerLevelRewardType type)
    {
        if (Waiting.GetValueOrDefault(floor) is not (> 0 and var status)) return NetWorkErrorCode.TOWER_SCORE_REPEAT;
        if (status == Video != (type == GetTowerLevelRewardType.AdToken)) return NetWorkErrorCode.INVALID_PARAM;

        Pay(Floors[floor - 1].Reward);
        Settle(floor, status);
        if (State.Last?.Floor == floor) State.Last.IsTaken = true;
        return NetWorkErrorCode.OK;
    }

    public int TakeAllPlain()
    {
        if (!HasPlainWaiting) return HasWaiting ? OnlyVideosLeft : NetWorkErrorCode.TOWER_SCORE_REPEAT;

        foreach (var floor in Period.Waiting.Where(each => each.Value == Plain).Select(each => each.Key).ToList())
            TakeWaiting(floor, GetTowerLevelRewardType.Normal);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Pays out the full piggy bank.</summary>
    public int OpenBank()
    {
        if (IsSky || State.Bank < Rules.BankSize) return BankOpened;
        if (!Bill.Sell(StoreGoods.Item(Goods.Diamond, BankPrice), [StoreGoods.Item(Goods.Coin, State.Bank)])) return NoDiamonds;

        (State.Bank, State.BanksOpened) = (0, State.BanksOpened + 1);
        return NetWorkErrorCode.OK;
    }

    public List<LostTowerLevel> DescribeWaiting() => [.. Waiting.Select(each => Describe(each.Key))];

    public LostTowerLevel Describe(int number)
    {
        var floor = Floors[number - 1];
        return new(number, floor.Level, Waiting.GetValueOrDefault(number), floor.Reward, floor.Reward);
    }

    /// <summary>The first full bank is free.</summary>
    private int BankPrice => State.BanksOpened == 0 ? 0 : Rules.BankDiamonds;

    private Round ThisMonth
    {
        get
        {
            var now = player.Now;
            var (start, end) = (StartOf(0), StartOf(1));
            return new(now.Year * 12 + now.Month, OpenDays.Contains(player.Today % 7 + 1), start, end, end, Kit: 0);

            DateTimeOffset StartOf(int month) => player.Days.StartOf(new DateOnly(now.Year, now.Month, 1).AddMonths(month).DayNumber);
        }
    }

    private List<TowerFloor> ReadFloors() =>
        [.. Period.Levels.Select((level, index) => TowerFloor.Of(player, Type, Rule, index + 1, level))];

    private void Pay(int count)
    {
        Bill.Give(Rule.Reward, count);
        if (!IsSky) State.Bank = Math.Min(State.Bank + count, Rules.BankSize);
    }

    /// <summary>After the plain reward a video brings as much again; after that, nothing waits.</summary>
    private void Settle(int floor, int taken)
    {
        if (taken == Plain) Period.Waiting[floor] = Video;
        else Period.Waiting.Remove(floor);
    }

    public RankList Ranks() => TowerRanks.Of(player, Type, Round, Rule.Floors);
}

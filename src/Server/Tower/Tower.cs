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

    /// <summary>What this request took and gave.</summary>
    public Bill Bill { get; }

    public TowerRules Rules => TowerRules.Of(player);

    public bool IsSky => Type == TowerAttributeValue.Activity;

    public List<int> OpenDays => Rules.OpenDays.GetValueOrDefault(Type, []);

    /// <summary>The floor to play; null when all are won.</summary>
    public TowerFloor? Next => Floors.ElementAtOrDefault(State.Floors);

    public bool HasWaiting => State.Waiting.Count > 0;

    /// <summary>Some reward can be taken without a video.</summary>
    public bool HasPlainWaiting => State.Waiting.ContainsValue(Plain);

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

    /// <summary>Begins at the first of new floors. A floor that is being played can still be finished.</summary>
    public void StartPeriod(int number)
    {
        State.Period = number;
        State.Floors = 0;
        State.Waiting = [];
        State.Steps = [];
        State.Levels = TowerFloor.Deal(player, Type, Rule);
        Floors = ReadFloors();
    }

    /// <summary>The floors are over, but <see cref="ReopenPeriod"/> can go on with them.</summary>
    public void ClosePeriod() => (State.Period, State.Waiting, State.LeftWaiting) = (0, [], State.Waiting);

    public void ReopenPeriod() => (State.Period, State.Waiting) = (Round.Number, State.LeftWaiting);

    /// <summary>Begins a new month of an attribute tower, after paying what waited without a video.</summary>
    public void StartMonth()
    {
        if (Round.Period.Holds(State.Period)) return;

        PayLeftBehind();
        TakeAllPlain();
        StartPeriod(Round.Number);
    }

    /// <summary>Exchanges the next floor's model if the player has built it elsewhere. A lost floor keeps its own.</summary>
    public void RenewNext()
    {
        if (Next is not { } next || State.Last?.Floor == next.Number) return;

        State.Levels[State.Floors] = LevelPool.Renew(player, next.Level, State.Levels, row => TowerFloor.IsOf(Type, row));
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

        State.Run = new() { Period = State.Period, Floor = request.towerId, Level = Next!.Level, IsSkipped = isSkipped };
        player.Did(PlayerAct.EnterTower);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Books the result of the paid start, even if the tower has closed since.</summary>
    public void Finish(bool isWon)
    {
        var (run, floor) = (State.Run!, Running!);
        State.Run = null;
        State.Last = new() { Floor = floor.Number, IsWon = isWon, Reward = isWon ? floor.Reward : floor.Reward / LostShare };
        if (!isWon || run.Period != State.Period) return;

        (State.Floors, State.Best) = (floor.Number, Math.Max(State.Best, floor.Number));
        State.Waiting[floor.Number] = Plain;
        if (!IsSky || Round.IsRunning) Ranks().Enter(new(player.UserId, floor.Number, player.Now.ToUnixTimeMilliseconds()));
    }

    /// <summary>Pays the floor that was played last; a video doubles its reward.</summary>
    public int TakeLast(GetTowerLevelRewardType type)
    {
        if (State.Last is not { IsTaken: false } last) return NetWorkErrorCode.TOWER_SCORE_REPEAT;

        last.IsTaken = true;
        var isDoubled = type == GetTowerLevelRewardType.AdToken;
        Pay(isDoubled ? last.Reward * 2 : last.Reward);
        if (last.IsWon && State.Waiting.ContainsKey(last.Floor)) Settle(last.Floor, isDoubled ? Video : Plain);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Pays the floor that was played last if its reward was left behind and doesn't wait: mostly that of a lost one.</summary>
    public void PayLeftBehind()
    {
        if (State.Last is { IsTaken: false } last && !State.Waiting.ContainsKey(last.Floor)) TakeLast(GetTowerLevelRewardType.Normal);
    }

    /// <summary>Pays what waits on a won floor.</summary>
    public int TakeWaiting(int floor, GetTowerLevelRewardType type)
    {
        if (State.Waiting.GetValueOrDefault(floor) is not (> 0 and var status)) return NetWorkErrorCode.TOWER_SCORE_REPEAT;
        if (status == Video != (type == GetTowerLevelRewardType.AdToken)) return NetWorkErrorCode.INVALID_PARAM;

        Pay(Floors[floor - 1].Reward);
        Settle(floor, status);
        if (State.Last?.Floor == floor) State.Last.IsTaken = true;
        return NetWorkErrorCode.OK;
    }

    public int TakeAllPlain()
    {
        if (!HasPlainWaiting) return HasWaiting ? OnlyVideosLeft : NetWorkErrorCode.TOWER_SCORE_REPEAT;

        foreach (var floor in State.Waiting.Where(each => each.Value == Plain).Select(each => each.Key).ToList())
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

    public List<LostTowerLevel> DescribeWaiting() => [.. State.Waiting.Select(each => Describe(each.Key))];

    public LostTowerLevel Describe(int number)
    {
        var floor = Floors[number - 1];
        return new(number, floor.Level, State.Waiting.GetValueOrDefault(number), floor.Reward, floor.Reward);
    }

    /// <summary>The first full bank is free.</summary>
    private int BankPrice => State.BanksOpened == 0 ? 0 : Rules.BankDiamonds;

    private Round ThisMonth
    {
        get
        {
            var now = player.Now.UtcDateTime;
            var start = new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, TimeSpan.Zero);
            var isOpen = OpenDays.Contains(((int)now.DayOfWeek + 6) % 7 + 1);
            var (number, numberAtSetBack) = CurrentPeriod.Of(player, time => time.Year * 12 + time.Month);
            return new(number, isOpen, start, start.AddMonths(1), start.AddMonths(1), Kit: 0) { NumberAtSetBack = numberAtSetBack };
        }
    }

    private List<TowerFloor> ReadFloors() =>
        [.. State.Levels.Select((level, index) => TowerFloor.Of(player, Type, Rule, index + 1, level))];

    private void Pay(int count)
    {
        Bill.Give(Rule.Reward, count);
        if (!IsSky) State.Bank = Math.Min(State.Bank + count, Rules.BankSize);
    }

    /// <summary>After the plain reward a video brings as much again; after that, nothing waits.</summary>
    private void Settle(int floor, int taken)
    {
        if (taken == Plain) State.Waiting[floor] = Video;
        else State.Waiting.Remove(floor);
    }

    public RankList Ranks() => TowerRanks.Of(player, Type, Round, Rule.Floors);
}

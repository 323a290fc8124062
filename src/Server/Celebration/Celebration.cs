using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's celebration of the arena during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class Celebration
{
    private const string Name = "celebration";

    private const int Extension = 118;

    private readonly Player player;
    private readonly Round round;
    private readonly CelebrationRules rules;
    private readonly CelebrationNote note;

    public Celebration(Player player, Round round)
    {
        (this.player, this.round, rules, Bill) = (player, round, CelebrationRules.Of(player), new(player));
        note = player.Note<CelebrationNote>(Name);
        State = round.IsRunning || HasCome ? note.Rounds.Of(round.Number) : new();
    }

    public CelebrationState State { get; }

    public Bill Bill { get; }

    /// <summary>Points count and marks are paid.</summary>
    public bool IsOpen => round.IsRunning || player.Now < ExtensionEnd;

    /// <summary>What was reached can be claimed as long as more days are sold.</summary>
    public bool IsPaying => IsOpen || IsSaleTime;

    public bool CanExtend => IsSaleTime && ExtensionEnd == default;

    /// <summary>A player who missed the round is sold no more of it.</summary>
    private bool IsSaleTime => !round.IsRunning && HasCome && player.Now < SaleEnd;

    private bool HasCome => note.Rounds.ContainsKey(round.Number);

    private DateTimeOffset SaleEnd => player.Days.Midnight(round.End, rules.SaleDays);

    /// <summary>The extension is over when the festival is; the default value without one.</summary>
    private DateTimeOffset ExtensionEnd
    {
        get
        {
            if (round.IsRunning) return default;

            var bought = new Receipts(player).Of(Extension)
                .Find(receipt => receipt.Made >= round.End && receipt.Made < round.NextStart);
            if (bought is null) return default;

            var end = bought.Moment.AddDays(rules.ExtraDays);
            var festival = Calendar.RoundAt(player, ActivityOpenStateType.Festival, bought.Made);
            return festival.IsRunning && festival.End < end ? festival.End : end;
        }
    }

    /// <summary>Whether the celebration sells the product, but not now.</summary>
    public static bool IsSoldOut(Player player, int product) =>
        product == Extension && !new Celebration(player, Calendar.RoundOf(player, ActivityOpenStateType.Anniversary)).CanExtend;

    /// <summary>Pays what is left of earlier celebrations.</summary>
    public static void SettleBefore(Player player, Round round)
    {
        foreach (var number in player.Note<CelebrationNote>(Name).Rounds.Keys.Where(number => number < round.Number))
            new Celebration(player, Calendar.Find(player, ActivityOpenStateType.Anniversary, number)).Settle();
    }

    public void Keep() => player.Keep(Name, note);

    /// <summary>Every battle brings the points of a lost one, and a won one the rest.</summary>
    public void Count(int battles, int wins) => State.Points += (battles * rules.Lost) + (wins * (rules.Won - rules.Lost));

    /// <summary>Pays what was reached and not claimed, once no more can be reached, and stores that by itself.</summary>
    public void Settle()
    {
        if (IsPaying || !rules.Marks.Exists(mark => StatusOf(mark) == AnniverTaskStatus.CanExchange)) return;

        const ActivityOpenStateType type = ActivityOpenStateType.Anniversary;
        var known = note.Won.Count;
        RoundPayout.Note(player, type, round.Number, token: 0, () => Claim([.. rules.Marks.Select(mark => mark.Points)]));
        RoundPayout.Add(player, type, round.Number, note.Won.Skip(known));
        Keep();
    }

    /// <summary>Pays those of the marks that are reached, and answers what for each.</summary>
    public List<SpringRewardItemData> Claim(List<int> marks)
    {
        var due = rules.Marks.FindAll(mark => marks.Contains(mark.Points) && StatusOf(mark) == AnniverTaskStatus.CanExchange);
        State.Claimed.AddRange(due.Select(mark => mark.Points));
        return due.ConvertAll(Pay);
    }

    /// <summary>Completes a reply of the celebration or of the arena.</summary>
    public T Describe<T>(T data)
        where T : AnniversaryArenaData
    {
        (data.openState, data.startTime, data.endTime) = ((int)round.State, round.StartTime, round.EndTime);
        (data.resTimes, data.arenaScoreTotal) = (round.MillisecondsLeft(player.Now), State.Points);
        data.buyDelayLeftSec = CanExtend ? MillisecondsUntil(SaleEnd) : 0;
        data.actDelayLeftSec = MillisecondsUntil(ExtensionEnd);
        data.arenaTokenTasks = rules.Marks.ConvertAll(mark => new AnniverTask(mark.Points, 1, mark.Points, StatusOf(mark), mark.Reward));
        data.arenaTaskKitId = rules.Kits.FirstOrDefault();
        return data;
    }

    public AnniversaryConfigData Describe(AnniversaryConfigData data)
    {
        Describe<AnniversaryArenaData>(data);
        data.kitIds = IsOpen ? rules.Kits : [];
        data.redPoint = IsPaying && data.arenaTokenTasks.Exists(mark => mark.taskStatus == AnniverTaskStatus.CanExchange) ? 1 : 0;
        (data.changeItemList, data.wonRewards) = (Bill.Totals, note.Won);
        return data;
    }

    private long MillisecondsUntil(DateTimeOffset end) => Math.Max((long)(end - player.Now).TotalMilliseconds, 0);

    private AnniverTaskStatus StatusOf(CelebrationMark mark) =>
        State.Claimed.Contains(mark.Points) ? AnniverTaskStatus.Exchanged
        : State.Points >= mark.Points ? AnniverTaskStatus.CanExchange
        : AnniverTaskStatus.UnExchange;

    private SpringRewardItemData Pay(CelebrationMark mark)
    {
        var reward = StoreGoods.Numbers(mark.Reward, '_');
        var prize = new SpringRewardItemData(mark.Points, reward[1], (FestivalRewardType)reward[0], reward[2]);
        if (prize.rewardType != FestivalRewardType.Goods) return LastingPrize.Give(player, Bill, note.Won, prize);

        Bill.Give(prize.typeId, prize.typeValue);
        return prize;
    }
}

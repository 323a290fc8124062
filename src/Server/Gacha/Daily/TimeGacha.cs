/*
 * Runs a gacha whose favoured kit the player picks by paying a time ticket. The pick is loaded on
 * construction, and Running joins it with the open table entries; kits, state and refusals all
 * follow from Running. Pick replaces and stores the pick, while Describe and DescribePick report
 * it.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The time-limited gacha: the daily one's regular kits and tickets, with a picked kit favoured for some days.</summary>
internal sealed class TimeGacha(Player player, Round round) : Gacha(player, round, "gacha/time", DailyGacha.RulesOf(player))
{
    private const int TimeTicket = 14;

    private TimePick pick = TimePick.Of(player);

    /// <summary>
    /// Null once the pick has ended, but also when its table row is no longer open, even before the
    /// end.
    /// </summary>
    public DailyTimeReOpenData? Running => Player.Now < pick.End ? Entries.Find(entry => entry.id == pick.Id) : null;

    /// <summary>
    /// With no pick running the favoured kit is 0, and KitsWith then returns the regular kits
    /// alone.
    /// </summary>
    protected override List<GachaKit> Kits => DailyGacha.KitsWith(Player, new(FavouredKit, Running?.charId ?? 0));

    protected override int FavouredKit => Running?.themeId ?? 0;

    protected override PlayerAct Act => PlayerAct.DrawDailyGacha;

    private List<DailyTimeReOpenData> Entries => [.. Player.Tables.Rows<DailyGacha_reopenUp>().Where(row => row.IsOpen == 1)
        .Select(row => new DailyTimeReOpenData(row.Id, row.Order, row.Desc, row.ThemeId, row.CharId, row.EventTime))];

    /// <summary>
    /// Ended covers any earlier pick that no longer runs; UnStarted is left for players who have
    /// never picked.
    /// </summary>
    private ActivityOpenStateEnum OpenState =>
        Running is not null ? ActivityOpenStateEnum.Started : pick.Id > 0 ? ActivityOpenStateEnum.Ended : ActivityOpenStateEnum.UnStarted;

    public override DailyTimeGachaConfigData Describe()
    {
        var data = Complete(DescribePick());
        (data.isShowShop, data.timeUpTicket, data.timeTotalHunchTimes) = (1, Player.Goods.Count(TimeTicket), State.Counter.Draws);
        // Adds the draws of both gachas: 12 here and 30 in the daily one show as 42.
        data.totalHunchTimes = State.Counter.Draws + new DailyGacha(Player, Round).State.Counter.Draws;
        return data;
    }

    /// <summary>
    /// Holds just what depends on the pick, so that the activity overview can use it without the
    /// rest of Describe.
    /// </summary>
    public DailyTimeGachaConfigData DescribePick() => new()
    {
        id = Running?.id ?? 0,
        upKitId = FavouredKit,
        upCharId = Running?.charId ?? 0,
        openState = (int)OpenState,
        starDate = pick.Id > 0 ? pick.Start.ToUnixTimeMilliseconds() : 0,
        endDate = pick.Id > 0 ? pick.End.ToUnixTimeMilliseconds() : 0,
        upResTimes = Running is null ? 0 : (long)(pick.End - Player.Now).TotalMilliseconds,
        timeReopenUpList = Entries,
    };

    /// <summary>The first visit of a round brings a time ticket.</summary>
    public DailyTimeGachaConfigData Visit()
    {
        // The mark carries the round's number, so each round grants one ticket however often the
        // player visits.
        if (Player.Marks.Make($"gacha/time-ticket/{Round.Number}")) Bill.Give(TimeTicket, 1);
        return Describe();
    }

    public Reply<object> Pick(int id)
    {
        if (Entries.Find(entry => entry.id == id) is not { } entry) return NetWorkErrorCode.TIME_UP_CLOSURE_ERROR;
        if (Running is not null) return new(NetWorkErrorCode.TIME_UP_ID_TURN_ERROR, Describe());
        // Paying comes last of the checks, so a closed entry or a pick that still runs costs no
        // ticket.
        if (!Bill.Pay(TimeTicket, 1)) return new(NetWorkErrorCode.TIME_UP_ID_TICKET_ERROR, Describe());

        pick = new() { Id = id, Start = Player.Now, End = Player.Days.Midnight(Player.Now, entry.eventTime) };
        // The field serves the reply below; without storing it too, the next request would load
        // the old pick.
        pick.Keep(Player);
        return Describe();
    }

    /// <summary>
    /// Draws need a running pick, and then only single and ten-draws are allowed, so free draw
    /// types are refused.
    /// </summary>
    protected override int? RefusalOf(DrawType type) =>
        Running is null ? NetWorkErrorCode.TIME_UP_CLOSURE_ERROR
        : type is DrawType.One or DrawType.Ten ? null
        : NetWorkErrorCode.INVALID_PARAM;
}

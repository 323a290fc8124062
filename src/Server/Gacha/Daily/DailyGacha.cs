/*
 * Supplies what sets the standing gacha apart from the shared Gacha base: its kits, free draws,
 * starter sale and welcome tickets. Describe gathers these with the round's data into the reply
 * for the client. TimeGacha reuses RulesOf and KitsWith, so a change to either affects both
 * gachas.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The standing gacha: the regular kits and a featured one.</summary>
internal sealed class DailyGacha(Player player, Round round) : Gacha(player, round, "gacha/daily", RulesOf(player))
{
    /// <summary>
    /// Selects the config row that lists the regular kits, and is also sent to the client as the
    /// gacha's id.
    /// </summary>
    private const int Id = 1;
    private const string WelcomeMark = "gacha/welcome-tickets";

    /// <summary>All channels feature the same kit, so the newest row serves.</summary>
    public GachaKit Featured => Player.Tables.Rows<DailyGacha_dailyGachaUpConfig>().MaxBy(row => row.Id) is { } row
        ? new(row.KitID, row.CharactorId)
        : new(0, 0);

    public override int FreeDrawsLeft => FreeDraws.LeftOf(IsVip ? Rules.VipFreeDraws : Rules.FreeDraws);

    /// <summary>
    /// Lit while a free draw is left or the welcome tickets are still unclaimed.
    /// </summary>
    public bool HasRedPoint => FreeDrawsLeft > 0 || !WasWelcomed;

    protected override List<GachaKit> Kits => KitsWith(Player, Featured);

    protected override int FavouredKit => Featured.Kit;

    protected override PlayerAct Act => PlayerAct.DrawDailyGacha;

    private bool WasWelcomed => Player.Marks.Made(WelcomeMark) is not null;

    private bool IsVip => MonthCard.IsRunning(Player);

    /// <summary>
    /// The sale starts with the round's first ten-draw and ends early once the sale product is
    /// bought. The added millisecond lets a receipt dated less than a millisecond before the start
    /// still count. With SaleHours at 2 and 30 minutes gone, 5400 seconds are left.
    /// </summary>
    private int SaleSecondsLeft => Current.FirstTenDraw is { } start
        && !new Receipts(Player).Of(Rules.SaleProduct).Exists(receipt => receipt.Moment.AddMilliseconds(1) > start)
        ? (int)Math.Clamp((Player.Past(start).AddHours(Rules.SaleHours) - Player.Now).TotalSeconds, 0, Rules.SaleHours * 3600)
        : 0;

    public static GachaRules RulesOf(Player player) => player.Rules.On<GachaRules>("DailyGacha");

    /// <summary>The regular kits, then the favoured one if there is any.</summary>
    public static List<GachaKit> KitsWith(Player player, GachaKit favoured)
    {
        var row = player.Tables.Rows<DailyGacha_dailyGachaConfig>().Find(row => row.Id == Id);
        // The favoured kit is taken out here because it is appended below; otherwise it could be
        // listed twice.
        var regular = GachaKit.Pair(row?.KitID, row?.CharactorID).FindAll(entry => entry.Kit != favoured.Kit);
        return favoured.Kit > 0 ? [.. regular, favoured] : regular;
    }

    /// <summary>
    /// The free draws go into just one of the two fields, depending on the month card.
    /// State.Counter.Draws runs on across rounds, while Current.Draws belongs to this round.
    /// </summary>
    public override DailyGachaConfigData Describe() => Complete(new DailyGachaConfigData
    {
        id = Id,
        upId = Round.Number,
        freeTimes = IsVip ? 0 : FreeDrawsLeft,
        vipFreeTimes = IsVip ? FreeDrawsLeft : 0,
        saleLeftTime = SaleSecondsLeft,
        tenTickFlag = WasWelcomed ? 1 : 0,
        totalHunchTimes = State.Counter.Draws,
        uPHunchTimes = Current.Draws,
        isShowShop = 1,
        upResTimes = Round.MillisecondsLeft(Player.Now),
        upStartTime = Round.StartTime,
        upEndTime = Round.EndTime,
        upOpenState = (int)Round.State,
        upKitId = Featured.Kit,
        upCharId = Featured.Character,
        timeUpId = new TimeGacha(Player, Round).Running?.id ?? 0,
    });

    public Reply<object> GiveWelcomeTickets()
    {
        // Making the mark is both the check and the record, so the tickets are given once; a
        // repeat gets the error along with the current ticket counts.
        if (!Player.Marks.Make(WelcomeMark)) return new(NetWorkErrorCode.GACHA_GIFT_REWARD_REPEAT_ERROR, Shop.TicketCounts());

        Bill.Give(Rules.Ticket, Rules.WelcomeTickets);
        return Shop.TicketCounts();
    }

    /// <summary>
    /// Null means no objection from here; only the VIP free draw needs a running month card.
    /// </summary>
    protected override int? RefusalOf(DrawType type) => type == DrawType.VipFree && !IsVip ? NetWorkErrorCode.GACHA_NO_FREE_TIMES : null;
}

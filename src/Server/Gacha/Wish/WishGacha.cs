/*
 * Lets a player wish for one of the round's kits and then draw with that kit favoured. The wish
 * lives in the round's state, where 0 means none yet, and until it is made RefusalOf turns down
 * every draw. The base class does the charging and drawing; this class supplies the kits, the
 * reward types and the record, and adds the gifts and the exchange of left tickets for coins.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The gacha whose player wishes for one of two kits in each round.</summary>
internal sealed class WishGacha(Player player, Round round) : Gacha(player, round, "gacha/wish", player.Rules.On<GachaRules>("Gacha"))
{
    /// <summary>
    /// The row of the gacha table that names the kits, also sent to the client.
    /// </summary>
    public const int Id = 64;

    private const int LevelMaterial = 701;
    private const int StarMaterial = 702;

    public GiftTrack Gifts => new(this);

    /// <summary>
    /// Each reason is a flag of its own, so both can show at once.
    /// </summary>
    public int RedPoint => (Gifts.HasClaimable ? GachaConfigData.GiftWaits : 0) | (FreeDrawsLeft > 0 ? GachaConfigData.FreeDrawWaits : 0);

    /// <summary>
    /// Without the row there are no kits, and so no wish is accepted.
    /// </summary>
    protected override List<GachaKit> Kits => Player.Tables.Rows<Gacha_GachaConfig>().Find(row => row.Id == Id) is { } row
        ? GachaKit.Pair(row.KitIds, row.Characters)
        : [];

    protected override int FavouredKit => Current.Wish;

    protected override PlayerAct Act => PlayerAct.DrawGacha;

    private int Tickets => Player.Goods.Count(Rules.Ticket);

    /// <summary>
    /// Multiplied as a long, since 60000 tickets at 50000 coins would overflow an int, then capped
    /// at the most the ledger allows.
    /// </summary>
    private long TicketCoins => Math.Min((long)Tickets * Rules.CoinsPerLeftTicket, GoodsLedger.Most);

    /// <summary>
    /// The log gives each new prize its place among the round's draws, by subtracting how many
    /// draws came after it. If a ten-draw ends with the round at 30 and the counter at 130, a prize
    /// with hunchTimes 123 is number 30 - (130 - 123) = 23.
    /// </summary>
    public override GachaConfigData Describe() => Complete(new GachaConfigData
    {
        id = Id,
        openState = (int)Round.State,
        startTime = Round.StartTime,
        endTime = Round.EndTime,
        kitIds = KitIds,
        chars = CharacterIds,
        selectId = FavouredKit,
        gachaLess = [.. Pool.Promises(State.Counter).Select(promise => LessOf(promise.Kind, promise.Draws))],
        freeTimes = FreeDrawsLeft,
        giftRedPoint = RedPoint,
        dailySaleShop = Shop.DailySale,
        hunchLogList = [.. Prizes.Where(prize => prize.isNew == 1)
            .Select(prize => new GachaHunchLog(prize.type, Current.Draws - (State.Counter.Draws - prize.hunchTimes)))],
        exChangeCoinNum = TicketCoins,
        bottleNum = Tickets,
    });

    /// <summary>A second wish in a round is answered with the first.</summary>
    public Reply<object> Wish(int kit)
    {
        // Only the first wish is checked. Later ones get the stored kit back, whatever they ask
        // for.
        if (FavouredKit == 0 && !KitIds.Contains(kit)) return NetWorkErrorCode.INVALID_PARAM;
        if (FavouredKit == 0) Current.Wish = kit;
        return new MakeWishData(FavouredKit);
    }

    public Reply<object> ExchangeTickets()
    {
        // Tickets can be exchanged only when the pool has no kit left to serve.
        if (Pool.ServedKit != 0) return NetWorkErrorCode.INVALID_PARAM;

        Bill.TurnIntoCoins(Rules.Ticket, Rules.CoinsPerLeftTicket);
        return new ExChangeCoinData(Player.Goods.Count(Goods.Coin));
    }

    /// <summary>
    /// VipFree is refused even after a wish, so Draw never charges for one here.
    /// </summary>
    protected override int? RefusalOf(DrawType type) =>
        FavouredKit == 0 ? NetWorkErrorCode.GACHA_ACTIVITY_END : type == DrawType.VipFree ? NetWorkErrorCode.INVALID_PARAM : null;

    /// <summary>
    /// The client tells the two kits apart by type, so their order in the table matters: the first
    /// kit gets the 1 types, any other the 2 types.
    /// </summary>
    protected override int TypeOf(Prize prize) => (int)((prize.Kind, IsFirstKit: prize.Kit == KitIds.FirstOrDefault()) switch
    {
        (PrizeKind.Model, var first) => first ? GachaRewardType.Level1 : GachaRewardType.Level2,
        (PrizeKind.FirstPiece, var first) => first ? GachaRewardType.Character1FirstPiece : GachaRewardType.Character2FirstPiece,
        (PrizeKind.SecondPiece, var first) => first ? GachaRewardType.Character1SecondPiece : GachaRewardType.Character2SecondPiece,
        _ => TypeOfGoods(prize.Id),
    });

    private static GachaRewardType TypeOfGoods(int goods) => goods switch
    {
        LevelMaterial => GachaRewardType.UpLevelMaterial,
        StarMaterial => GachaRewardType.UpStarMaterial,
        Goods.Tip => GachaRewardType.Tips,
        _ => Flowers.Include(goods) ? GachaRewardType.HumanitiesFlower + (goods - Flowers.First) : GachaRewardType.None,
    };

    private GachaLess LessOf(PrizeKind kind, int draws)
    {
        // Call this only while the pool serves one of these kits, as First throws when none
        // matches.
        var served = Kits.First(entry => entry.Kit == Pool.ServedKit);
        var all = Pool.Of(served.Kit, kind);
        var type = kind == PrizeKind.Model ? GachaLess.Levels
            : kind == PrizeKind.FirstPiece ? GachaLess.FirstPieces
            : GachaLess.SecondPieces;
        return new(type, draws, all.Sum(each => each.Owned), all.Sum(each => each.Total), served.Character, served.Kit);
    }
}

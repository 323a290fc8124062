/*
 * Runs a player's star challenge for one round: floors of stars that are lit in order, and the
 * seconds, cards, videos and packs that go with them. The constructor loads the stored note, picks
 * the floors of the round and the seconds of today out of it, and hands out what a new day brings.
 * The public methods then change these shared objects in place, and Reply reads them last to fill
 * the answer. Nothing here stores the note by itself, so a caller that changes something must call
 * Keep afterwards.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's star challenge during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class StarChallenge
{
    private const string Name = "starChallenge";
    private const string PackHandler = "StarChallengeProps";
    private const int VipSetting = 16;
    private const int Card = 17;

    private readonly Player player;
    private readonly Round round;
    private readonly StarRules rules;
    private readonly StarNote note;
    private readonly List<StarFloor> floors;
    private readonly StarDay today;
    private readonly StarTime time;
    private readonly DailyAllowance videos;
    private readonly Bill bill;
    /// <summary>
    /// The floor and star that Light accepted last, for the board in the reply. It stays (0, 0)
    /// when the request lit nothing.
    /// </summary>
    private (int Floor, int Star) lit;

    /// <summary>
    /// Building a challenge already changes the note: a first visit of the day sets the free
    /// seconds, and a running month card adds its own.
    /// </summary>
    public StarChallenge(Player player, Round round)
    {
        this.player = player;
        this.round = round;
        rules = StarRules.Of(player);
        note = player.Note<StarNote>(Name);
        floors = note.Rounds.Of(round.Number);
        var day = player.Today;
        // This has to be asked before Days.Of fetches the day, or a new day could not be told from
        // a known one.
        var isNewDay = !note.Days.ContainsKey(day);
        today = note.Days.Of(day);
        (bill, videos) = (new(player), new(player, Name + "/videos"));
        time = new(player, today, bill);
        if (isNewDay) today.Seconds = FreeSeconds;
        GiveVipSeconds();
    }

    /// <summary>
    /// TrueForAll holds for an empty list, so the count keeps a round whose floors are not dealt
    /// yet from passing as finished.
    /// </summary>
    public bool IsFinished => floors.Count > 0 && floors.TrueForAll(floor => floor.IsFinished());

    /// <summary>The counts of the challenge's own goods, and of all others that this request has changed.</summary>
    public List<CBagItem> Totals =>
    [
        .. new[] { StarTime.Goods, Card }.Select(player.Goods.Total)
            .UnionBy(bill.Totals, item => item.itemId),
    ];

    /// <summary>The models of the floors that are complete.</summary>
    public List<int> Models => floors.FindAll(floor => floor.IsFinished()).ConvertAll(floor => floor.Model);

    /// <summary>Whether today's free seconds or a finished task wait for the player.</summary>
    public bool WantsAttention => !IsFinished && (HasAllSeconds || new StarTasks(player).HasClaimable);

    /// <summary>
    /// The first unfinished floor in dealing order is the only one that can gain stars. It is null
    /// when all are finished or none are dealt.
    /// </summary>
    private StarFloor? OpenFloor => floors.Find(floor => !floor.IsFinished());

    private bool HasAllSeconds => today.Seconds >= FreeSeconds;

    private int FreeSeconds => player.Tables.Rows<LimitedChallengeConfig_LimitedChallengeConfig>()
        .Find(row => row.Id == ChallengeStarState.Id)?.ChallengeFreeTime ?? 0;

    /// <summary>
    /// Receipts count from the start of the round, claimed or not. With 3 packs on sale, 2 receipts
    /// leave 1, and 4 receipts leave 0 instead of -1.
    /// </summary>
    private int SalePacksLeft =>
        Math.Max(0, rules.SalePacks - new Receipts(player).Of(rules.SaleProduct).Count(receipt => receipt.Made >= round.Start));

    /// <summary>
    /// The product is compared first, so a challenge is built for the sale product alone. It serves
    /// only to read the count and is not kept.
    /// </summary>
    public static bool IsSoldOut(Player player, int product) =>
        product == StarRules.Of(player).SaleProduct
        && new StarChallenge(player, Calendar.RoundOf(player, ActivityOpenStateType.ChallengeStar)).SalePacksLeft < 1;

    public void Keep() => player.Keep(Name, note);

    /// <summary>
    /// To be called once for each round, since a second call would append another set of floors and
    /// give the cards again.
    /// </summary>
    public void Start()
    {
        floors.AddRange(new StarDeal(player, round).Deal());
        player.Goods.Add(Card, rules.Cards);
    }

    /// <summary>A floor whose model the player owns by other ways has nothing left to win.</summary>
    public int Visit(List<int> ownedModels)
    {
        (note.LastGrant, note.IsLastGrantUnused) = (0, false);
        // Lighting all stars makes the floor count as finished without going through Light, so no
        // level is granted for it. OpenFloor is read after this and skips such floors.
        foreach (var floor in floors.Where(floor => ownedModels.Contains(floor.Model))) floor.Lit = floor.Levels.Count;
        // Lit is also the index of the next star's level: with 2 stars lit, Levels[2] belongs to
        // the third star. An open floor is unfinished, so the index is in range.
        if (OpenFloor is { } open)
            open.Levels[open.Lit] = LevelPool.Renew(player, open.Levels[open.Lit], floors.SelectMany(floor => floor.Levels));
        return NetWorkErrorCode.OK;
    }

    /// <summary>Lights a star for a card.</summary>
    public int LightByCard(int floor, int star)
    {
        var code = Light(floor, star);
        return code == NetWorkErrorCode.OK && !bill.Pay(Card, 1) ? NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH : code;
    }

    /// <summary>A victory that the open states have told before counts once, and succeeds.</summary>
    public int Close(ChallengeStarUpdataLevelReq level)
    {
        // A refused victory returns before the time is reported and leaves LastGrant as it was.
        if (level.closeType == ChallengeStarCloseType.Won
            && Win(level.floorId, level.poolId) is not (NetWorkErrorCode.OK or NetWorkErrorCode.STAR_LIT_BEFORE) and var refusal)
        {
            return refusal;
        }

        // Running out of time never reports a positive rest: 12 becomes 0, while -1 stays -1.
        time.Report(level.closeType == ChallengeStarCloseType.TimeOver ? Math.Min(level.leftTime, 0) : level.leftTime);
        note.LastGrant = 0;
        return NetWorkErrorCode.OK;
    }

    /// <summary>Settles a level that the game left without telling how it ended.</summary>
    public void Settle(OverAllActivityOpenStateReqData report)
    {
        // Only three numbers led by Won count as a victory. The code from Win is dropped, so a
        // victory told twice does no harm to the rest of the report.
        if (StoreGoods.Numbers(report.starChallInfo, '_') is [(int)ChallengeStarCloseType.Won, var floor, var star]) Win(floor, star);
        // A negative time means there is none to settle, and the last grant is kept for a later
        // report.
        if (report.leftTime < 0) return;

        // An unused grant is a lower bound for the time left. With a grant of 30, a reported 10
        // becomes 30 and a reported 45 stays 45. The grant is cleared afterwards so that it counts
        // for one report only.
        var isUnused = report.costSucc == 1 || note.IsLastGrantUnused;
        time.Report(isUnused ? Math.Max(report.leftTime, note.LastGrant) : report.leftTime);
        (note.LastGrant, note.IsLastGrantUnused) = (0, false);
    }

    public Reply<object> TakeVideoSeconds(ChallengeStarLookAdReq request)
    {
        var data = new ChallengeStarLookAdData { challing = request.challing };
        if (videos.LeftOf(rules.Videos) < 1) return Reply(NetWorkErrorCode.GACHA_NO_FREE_TIMES, data);
        if (!bill.PayForVideo(request.costAds, isReported: false)) return bill.Shortage;

        videos.Use();
        // The time left in the game is reported before the new seconds are given, so that they
        // come on top of it.
        time.Report(request.leftTime);
        time.Give(rules.VideoSeconds);
        var reply = Reply(NetWorkErrorCode.OK, data);
        // Reply has already written the whole time left into the same data object. A running level
        // needs the new seconds alone, so this must come after it.
        if (request.challing == 1) data.todayResTime = note.LastGrant = rules.VideoSeconds;
        return reply;
    }

    /// <summary>Gives what is in a paid pack, once for each receipt. A running level gets its seconds alone, as after a video.</summary>
    public Reply<object> ClaimPack(ChallengeStarBuyPropsGiftReq request)
    {
        if (ReceiptMessages.ProductOf(player, request.playerHierarchyId) is not { Handler: PackHandler } pack)
            return NetWorkErrorCode.INVALID_PARAM;

        var data = new ChallengeStarBuyPropsGiftData { playerHierarchyId = pack.Id };
        // A pack without a claimable receipt still gets an OK reply, with no goods given and
        // buyAddTime left at its default.
        if (new Receipts(player).TryClaim(pack.Id))
        {
            time.Report(request.leftTime);
            data.buyAddTime = Unpack(pack);
            // A time of 0 or more marks a running level, and Settle may need to know what it was
            // given.
            if (request.leftTime >= 0) note.LastGrant = data.buyAddTime;
        }

        return Reply(NetWorkErrorCode.OK, data);
    }

    /// <summary>Gives the packs that were paid for and never claimed.</summary>
    public void GivePaidPacks()
    {
        var receipts = new Receipts(player);
        foreach (var receipt in receipts.All().Where(receipt => !receipt.IsClaimed))
        {
            if (ReceiptMessages.ProductOf(player, receipt.Product) is not { Handler: PackHandler } pack) continue;

            // The receipt is claimed before its goods are unpacked. The flag makes the next Settle
            // treat the seconds as unused.
            receipts.Claim(receipt);
            (note.LastGrant, note.IsLastGrantUnused) = (Unpack(pack), true);
        }
    }

    /// <summary>
    /// Fills the fields that all answers share, then those of a board or a config. It reads the
    /// current state, so changes must be made before the call.
    /// </summary>
    public Reply<object> Reply<T>(int code, T data)
        where T : ChallengeStarState
    {
        data.openState = (int)round.State;
        data.todayResTime = time.Left;
        data.watchVideoResTimes = videos.LeftOf(rules.Videos);
        data.cardSaleResTimes = SalePacksLeft;
        data.timeRedPoint = !IsFinished && HasAllSeconds ? 1 : 0;
        data.taskRedPoint = !IsFinished && new StarTasks(player).HasClaimable ? 1 : 0;
        data.bagItemList = Totals;
        if (data is ChallengeStarBoard board) Describe(board);
        if (data is ChallengeStarConfigData config) Describe(config);
        return new(code, data);
    }

    public Reply<object> ListTasks() => Reply(NetWorkErrorCode.OK, new ChallengeStarTaskListResData
    {
        starChallengeDayTask = new StarTasks(player).List,
        zeroLeftTime = DailyAllowance.SecondsLeft(player),
    });

    public Reply<object> ClaimTask(int id)
    {
        var tasks = new StarTasks(player);
        // The seconds are given before Reply reads the time left, and the task list is fetched
        // after the claim, so both show its result.
        var seconds = tasks.Claim(id, out var code);
        time.Give(seconds);
        return Reply(code, new ChallengeStarReceiveTaskResData
        {
            id = id,
            addTime = seconds,
            starChallengeDayTask = tasks.List,
            zeroLeftTime = DailyAllowance.SecondsLeft(player),
        });
    }

    /// <summary>
    /// The flag is stored with the day, so the seconds come once a day, at the first request that
    /// finds the card running. VipNews holds the amount until a config reply tells it.
    /// </summary>
    private void GiveVipSeconds()
    {
        if (today.HasVipSeconds || !MonthCard.IsRunning(player)) return;

        today.HasVipSeconds = true;
        today.VipNews = player.Tables.Rows<CommonConfig_CommonConfig>().Find(row => row.Id == VipSetting)?.Value ?? 0;
        time.Give(today.VipNews);
    }

    /// <summary>Lights a star for its level, which counts as a finished model.</summary>
    private int Win(int floorId, int star)
    {
        var code = Light(floorId, star);
        if (code != NetWorkErrorCode.OK) return code;

        var floor = floors.Find(each => each.Id == floorId)!;
        // Stars count from 1 and levels from 0. Only a newly lit star gets here, so a repeated
        // victory is not counted as another finished model.
        player.Did(PlayerAct.FinishModel, subject: floor.Levels[star - 1]);
        return code;
    }

    /// <summary>
    /// With 2 stars lit on the open floor, star 3 is lit, stars 1 and 2 give STAR_LIT_BEFORE, and
    /// star 4 is invalid.
    /// </summary>
    private int Light(int floorId, int star)
    {
        // The floors of an earlier round are gone.
        if (floors.Find(floor => floor.Id == floorId) is not { } floor) return NetWorkErrorCode.GACHA_ACTIVITY_END;
        if (star < 1 || star > floor.Lit + 1) return NetWorkErrorCode.INVALID_PARAM;

        lit = (floorId, star);
        // This comes before the check for the open floor, because a floor is no longer open once
        // its last star is lit, and a repeat of that victory must still be recognised.
        if (star <= floor.Lit) return NetWorkErrorCode.STAR_LIT_BEFORE;
        if (floor != OpenFloor) return NetWorkErrorCode.INVALID_PARAM;

        floor.Lit++;
        if (floor.IsFinished()) Unlocks.GrantLevel(player, floor.Model);
        return NetWorkErrorCode.OK;
    }

    /// <summary>
    /// Gives all goods of the pack but returns only the sum of its seconds, which is 0 for a pack
    /// without any.
    /// </summary>
    private int Unpack(PlayerHierarchy_Product pack)
    {
        var goods = StoreGoods.Team(player, pack.RewardID);
        goods.ForEach(item => bill.Give(item.itemId, item.itemNum));
        return goods.Where(item => item.itemId == StarTime.Goods).Sum(item => item.itemNum);
    }

    private void Describe(ChallengeStarBoard board)
    {
        (board.floorId, board.poolId) = lit;
        board.starFloorList = floors.ConvertAll(floor => floor.Describe(floor == OpenFloor));
    }

    /// <summary>
    /// The right side of the tuple is read before anything is assigned, so the reply gets the VIP
    /// seconds and the note is cleared in one step. They are thus told once.
    /// </summary>
    private void Describe(ChallengeStarConfigData config)
    {
        (config.startTime, config.endTime, config.resTimes) = (round.StartTime, round.EndTime, round.MillisecondsLeft(player.Now));
        (config.vipRewardNum, today.VipNews) = (today.VipNews, 0);
    }
}

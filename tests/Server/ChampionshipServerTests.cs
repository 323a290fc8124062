/*
 * Plays championships through the server's messages, from the first morning of one. A championship
 * lasts 12 days in four periods of three, and the next begins after 14 days. Visit loads the page,
 * Start opens a model, and Finish reports its result, which needs a start before it; Play does
 * both and expects success. The other helpers claim places, exchange materials and open packs.
 * Most tests then move the clock to see what a new period or championship pays, sells or refuses.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class ChampionshipServerTests : DrawTest
{
    /// <summary>
    /// Ids are unique only within their kind: characters, items and products are numbered
    /// separately, and Owned is a flag in the request for a pack.
    /// </summary>
    private const int Lili = 1, Gear = 118, Spring = 119, MagicFinish = 6, Owned = 1, Doubling = 825, SmallPack = 188, LargePack = 192;
    /// <summary>
    /// The last three are reply codes: the period is being counted, the championship is over, or
    /// the model does not belong to the current period.
    /// </summary>
    private const int Stadium = 7855, DivingPool = 7856, Counting = 131, Ended = 136, OtherModels = 340;

    /// <summary>The first morning of a championship.</summary>
    public ChampionshipServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 4, 10, 0, 0, TimeSpan.Zero).AddDays(14 * 40);

    [Fact]
    public async Task OnlyAModelThatWasStartedScoresAndTheBestScoreStays()
    {
        var player = await LogInWithCharacter();
        var model = (await Visit(player)).champShipModel[0].modelId;
        // No start came before this result, so it is refused.
        Assert.Equal(301, (await Finish(player, model)).code);
        var first = await Play(player, model);
        Assert.NotInRange(first.score, int.MinValue, 1000);
        // A result uses up its start. Sending it again is refused until the model is started anew.
        Assert.Equal(301, (await Finish(player, model)).code);
        // A report without any super combo is valid, but worth nothing.
        Assert.Equal(0, (await Play(player, model, report => report.upSuperCombo = 0)).score);

        var page = await Visit(player);
        Assert.Equal((first.score, 1), (page.champShipModel[0].score, page.myRank!.rank));
        var tokens = await Ask<ChampionshipsTokenData>(player, CHAMPSHIP_QUERY_TOKEN, new ChampionshipsReq(15));
        // Tokens are a hundredth of the score, rounded down. The play with a score of 0 adds none,
        // yet counts as a finished model.
        Assert.Equal((first.score / 100, 2), (tokens.tokenNum, await player.FinishedModels()));
    }

    [Fact]
    public async Task SomeResidentsHaveScoredWhenAChampionshipBegins()
    {
        // One minute after midnight. The list is already begun, but not yet as long as the 20
        // places seen at the end of a period.
        Clock.Now = Clock.Now.AddHours(-10).AddMinutes(1);
        Assert.InRange((await Visit(await LogInWithCharacter())).champRankList.Count, 3, 18);
    }

    /// <summary>
    /// Each entry spoils one field of a report that would otherwise be accepted: a character the
    /// player lacks, the same one twice, a model that was not started, a prop the player does not
    /// have, or a material in place of a prop.
    /// </summary>
    public static TheoryData<Action<ChampionshipsReqChallengeLevelReq>> Forgeries => new(
        report => report.good = 40,
        report => report.fightList = [2],
        report => report.fightList = [Lili, Lili],
        report => report.levelId = Stadium,
        report => report.costItemIdList = [Doubling],
        report => report.costItemIdList = [Gear]);

    /// <summary>
    /// The cases are delegates, which the test runner cannot serialize, so they are listed only
    /// when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Forgeries), DisableDiscoveryEnumeration = true)]
    public async Task AForgedResultIsRefusedAndTheTrueOneStillCounts(Action<ChampionshipsReqChallengeLevelReq> forge)
    {
        var player = await LogInWithCharacter();
        var model = (await Visit(player)).champShipModel[0].modelId;
        await Start(player, model);
        Assert.NotEqual(0, (await Finish(player, model, forge)).code);
        // A refusal must not use up the start, or the true result would fail here with 301.
        Assert.Equal(0, (await Finish(player, model)).code);
    }

    [Fact]
    public async Task APropIsPaidWithTheResultAndItsDoubledPlacementsCountTwice()
    {
        var player = await LogInWithCharacter();
        var model = (await Visit(player)).champShipModel[0].modelId;
        var plain = (await Play(player, model)).score;
        await player.Add(Doubling, 1);
        // The game reports placements already doubled, 18 instead of 9. The score may differ by
        // one from twice the plain one because of rounding.
        var doubled = await Play(player, model, report => (report.upSuperCombo, report.costItemIdList) = (18, [Doubling]));
        Assert.InRange(doubled.score, plain * 2 - 1, plain * 2 + 1);
        Assert.Equal(0, await player.Count(Doubling));
    }

    [Fact]
    public async Task EachPeriodHasOtherModelsAndItsPlacesArePaidOnce()
    {
        var player = await LogInWithCharacter();
        var first = await Visit(player);
        var model = first.champShipModel[0].modelId;
        await Play(player, model);

        // Five minutes before the midnight that ends the first period. Results are being counted,
        // so no model can be started.
        Clock.Now = new DateTimeOffset(Clock.Now.Date, TimeSpan.Zero).AddDays(3).AddMinutes(-5);
        await Start(player, model, Counting);
        var counted = await Visit(player);
        Assert.Equal((1, 20), (counted.settleAccountsStatus, counted.champRankList.Count));

        SkipDays(1);
        var next = await Visit(player);
        Assert.NotEqual(first.champShipModel.ConvertAll(each => each.modelId), next.champShipModel.ConvertAll(each => each.modelId));
        Assert.NotEqual(first.astrologyAddIndex, next.astrologyAddIndex);
        Assert.NotEqual(first.guardianCharList[0].charId, next.guardianCharList[0].charId);
        // The places seen while counting are final: the next period shows the same scores as those
        // of the period before.
        Assert.Equal(counted.champRankList.ConvertAll(rank => rank.score), next.preRankList.ConvertAll(rank => rank.score));
        Assert.Equal(counted.myRank!.rank, next.preRank);

        var coins = await player.Count(Coins);
        var paid = await Claim(player);
        Assert.Equal(next.rankRewardList!.boxDataList.Count, paid.rankRewardList.boxDataList.Count);
        // Coins come both as single items and inside boxes, so both are added up before comparing
        // with the balance.
        var won = paid.rankRewardList.goodsItemList.Concat(paid.rankRewardList.boxDataList.SelectMany(box => box.boxRewardList))
            .Where(item => item.itemId == Coins).Sum(item => item.itemNum);
        Assert.Equal(coins + won, await player.Count(Coins));
        Assert.True((await Claim(player)).rankRewardList.IsEmpty());
    }

    /// <param name="days">By which the clock is ahead for a while: in another period, or after the championship.</param>
    [Theory]
    [InlineData(6, false)]
    [InlineData(6, true)]
    [InlineData(13, false)]
    [InlineData(13, true)]
    public async Task APeriodThatAClockAheadHasCountedIsCountedAgainOnlyForNewScores(int days, bool playsAgain)
    {
        var player = await LogInWithCharacter();
        var model = (await Visit(player)).champShipModel[0].modelId;
        await Play(player, model);
        // Six days lead to the third period, 13 past the end of the championship. Either way the
        // first period is counted and its places are paid.
        SkipDays(days);
        Assert.False((await ClaimAfterVisit()).IsEmpty());

        SkipDays(-days);
        Assert.True((await ClaimAfterVisit()).IsEmpty());
        // Another model than before, so that its score is surely new and not merely compared with
        // an earlier best.
        if (playsAgain) await Play(player, (await Visit(player)).champShipModel[1].modelId);
        SkipDays(3);
        // Back at the start of the second period, the first pays again only if it got a new score
        // after the clock was set back.
        Assert.Equal(!playsAgain, (await ClaimAfterVisit()).IsEmpty());

        // The early count must not block later periods: a score in the second one is paid in the
        // third, in all four cases.
        await Play(player, (await Visit(player)).champShipModel[0].modelId);
        SkipDays(3);
        Assert.False((await ClaimAfterVisit()).IsEmpty());

        // Loads the page before claiming, so that the claim is made with the page of the current
        // moment.
        async Task<ChampionshipsAutoRewardData> ClaimAfterVisit()
        {
            await Visit(player);
            return (await Claim(player)).rankRewardList;
        }
    }

    [Fact]
    public async Task AModelOfTheLastPeriodScoresNoMore()
    {
        var player = await LogInWithCharacter();
        var model = (await Visit(player)).champShipModel[0].modelId;
        await Start(player, model);
        // The model was started in time, but its period ended before the result came. Nine days
        // later the championship itself is over, and that code takes precedence.
        SkipDays(3);
        Assert.Equal(OtherModels, (await Finish(player, model)).code);
        SkipDays(9);
        Assert.Equal(Ended, (await Finish(player, model)).code);
        Assert.Equal((int)ActivityOpenStateEnum.Ended, (await Visit(player)).openState);
    }

    [Fact]
    public async Task ATokenStepPaysOnceClaimedOrNot()
    {
        var player = await LogInWithCharacter();
        var model = (await Visit(player)).champShipModel[0].modelId;
        Assert.Equal(301, await Code(player, CHAMPSHIP_TOKEN_REWARD, new ChampionshipsTokenRewardReq(15, 1)));
        // Four plays bring enough tokens for two steps. The first is claimed by hand, and the
        // second is left open on purpose.
        for (var i = 0; i < 4; i++) await Play(player, model);
        var claimed = await Ask<ChampionshipsTokenRewardData>(player, CHAMPSHIP_TOKEN_REWARD, new ChampionshipsTokenRewardReq(15, 1));
        Assert.Single(claimed.tokenTaskList[0].tokenRewardList.boxDataList);
        Assert.Equal(343, await Code(player, CHAMPSHIP_TOKEN_REWARD, new ChampionshipsTokenRewardReq(15, 1)));
        Assert.Equal(ChampShipTokenTaskStatus.CanExchange, claimed.tokenTaskList[1].status);

        SkipDays(3);
        // The step left open is paid by the first visit in the next period, and the visit after it
        // brings nothing more.
        Assert.Single((await Visit(player)).tokenRewardList!.boxDataList);
        Assert.True((await Visit(player)).tokenRewardList!.IsEmpty());
    }

    [Fact]
    public async Task EachPeriodSellsOnePackAndAnOwnedModelIsReplaced()
    {
        var player = await LogInWithCharacter();
        // The last model on the page is the one that the packs of this period bring.
        var sold = (await Visit(player)).champShipModel[^1].modelId;
        // Nothing has been bought yet, so there is nothing to open. The reply is an empty list,
        // not an error.
        Assert.Empty((await Unpack(player, SmallPack, sold)).champShipRewardList);
        // One purchase of either size uses up the period: after the small pack, the large one is
        // refused too.
        Assert.Equal((0, 250), (await Purchase(player, SmallPack), await Purchase(player, LargePack)));
        Assert.Contains(
            new ChampionshipsGiftRewardItem(ChampionshipsGiftRewardItem.Level, sold, 1, 0),
            (await Unpack(player, SmallPack, sold)).champShipRewardList);

        // Read after the small pack, so that the 6000 coins below come from the large one alone.
        var coins = await player.Count(Coins);
        SkipDays(3);
        Assert.Equal(0, await Purchase(player, LargePack));
        var next = (await Visit(player)).champShipModel[^1].modelId;
        // The request marks the new model as owned. The reply still names it, together with the
        // item given in its place, and one such item is added.
        var pack = await Ask<ChampionshipsSaleGiftRewardData>(
            player, CHAMPSHIP_SALEGIFT_REWARD, new ChampionshipsSaleGiftRewardReq(15, 0, LargePack, [new(sold, 0), new(next, Owned)]));
        Assert.Contains(new ChampionshipsGiftRewardItem(ChampionshipsGiftRewardItem.Level, next, 1, MagicFinish), pack.champShipRewardList);
        Assert.Equal((coins + 6000, 1), (await player.Count(Coins), await player.Count(MagicFinish)));
        // An opened pack is used up, so opening it again brings nothing.
        Assert.Empty((await Unpack(player, LargePack, sold)).champShipRewardList);
    }

    [Fact]
    public async Task NoPackIsSoldBetweenTwoChampionships()
    {
        var player = await LogInWithCharacter();
        // Day 12 is the first day of the break, and day 14 the first of the next championship.
        SkipDays(12);
        Assert.Equal(250, await Purchase(player, SmallPack));
        SkipDays(2);
        Assert.Equal(0, await Purchase(player, SmallPack));
    }

    [Fact]
    public async Task APackBringsTheModelThatItWasSoldWithAlsoInTheNextPeriod()
    {
        var player = await LogInWithCharacter();
        var sold = (await Visit(player)).champShipModel[^1].modelId;
        await Purchase(player, SmallPack);
        SkipDays(3);
        // The request names the model of the new period, but the pack keeps the one that was on
        // offer when it was bought.
        var next = (await Visit(player)).champShipModel[^1].modelId;
        Assert.Contains(
            new ChampionshipsGiftRewardItem(ChampionshipsGiftRewardItem.Level, sold, 1, 0),
            (await Unpack(player, SmallPack, next)).champShipRewardList);
    }

    [Fact]
    public async Task TheModelToBeGotComesInTurnFromACityAKitAndTheNextCityOfTheSecondWorldAndAPackBringsEach()
    {
        const int CastleKeep = 45;
        int[] bilbao = [3297, 3298, 3299, 3300];
        var player = await LogInWithCharacter();
        List<int> wanted = [];
        // The clock moves after each pass, so the three passes fall on days 0, 3 and 6 of the same
        // championship.
        for (var period = 0; period < 3; period++, SkipDays(3))
        {
            wanted.Add((await Visit(player)).champShipModel[^1].modelId);
            Assert.Equal(0, await Purchase(player, SmallPack));
            Assert.Contains(
                new ChampionshipsGiftRewardItem(ChampionshipsGiftRewardItem.Level, wanted[^1], 1, 0),
                (await Unpack(player, SmallPack, wanted[^1])).champShipRewardList);
        }

        // One model of each kind is expected, in whatever order: the kit's, one of the first city,
        // and one from neither.
        Assert.Contains(CastleKeep, wanted);
        Assert.Single(wanted.Intersect(bilbao));
        Assert.Single(wanted.Except([CastleKeep, .. bilbao]));
    }

    [Fact]
    public async Task MaterialsBuyTheKitAndTheSpareOnesTurnIntoCoins()
    {
        var player = await LogInWithCharacter();
        await player.Add(Gear, 40);
        Assert.Equal(73, await Exchange(player, Stadium));
        await player.Add(Spring, 8);
        // The first exchange takes 8 of the 40 gears. The second is for a model the player has by
        // then: it succeeds, but takes nothing.
        Assert.Equal((0, 0, 32), (await Exchange(player, Stadium), await Exchange(player, Stadium), await player.Count(Gear)));
        Assert.Equal(301, await Exchange(player, 1));
        Assert.Equal([Stadium], (await Visit(player)).modelList);

        foreach (var material in Enumerable.Range(Gear, 5)) await player.Add(material, 30);
        Assert.Equal((0, 0), (await Exchange(player, DivingPool), await Exchange(player, DivingPool + 1)));
        // The kit is complete, but what is left over stays as it is until the championship is
        // over.
        Assert.Equal(0, (await Visit(player)).goldNum);
        SkipDays(14);
        // 38 gears remain, 6 of each of two other materials and 18 of each of the last two: 86 in
        // all, or 860 coins at 10 each. The second visit reports 0, as the materials are gone.
        var materials = (40 - 8 + 30 - 24) + (30 - 24) + (30 - 24) + 2 * (30 - 12);
        Assert.Equal((materials * 10, 0), ((await Visit(player)).goldNum, (await Visit(player)).goldNum));
        Assert.Equal(0, await player.Count(Gear));
    }

    /// <param name="isBought">The game opens the models of a bought kit itself, so that only the save tells of them.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AfterTheFirstWeeksMaterialsBuyTheNextKit(bool isBought)
    {
        const int Weeks = 56, DumplingHouse = 4357;
        string[] models = ["StadiumDistrictStadium", "StadiumDistrictDivingPool", "StadiumDistrictVelodrome"];
        var player = await LogInWithCharacter();
        foreach (var material in Enumerable.Range(Gear, 5)) await player.Add(material, 50);
        // The model ids follow one another from Stadium on, in the order of these names.
        foreach (var (index, model) in models.Index())
        {
            if (isBought) await player.Store($"{model}unlockBase", "1");
            else Assert.Equal(0, await Exchange(player, Stadium + index));
        }

        // Having the whole first kit is not enough; the next one opens only with time.
        Assert.Equal(301, await Exchange(player, DumplingHouse));

        SkipDays(Weeks);
        // The visit comes first and turns nothing into coins, although championships have ended:
        // with a new kit to buy, the materials are not spare, and the exchange is paid with them.
        Assert.Equal((0, 0), ((await Visit(player)).goldNum, await Exchange(player, DumplingHouse)));
        Assert.Equal([DumplingHouse], (await Visit(player)).modelList);
    }

    private async Task<TestPlayer> LogInWithCharacter()
    {
        var player = await LogIn();
        // The reports below fight with Lili, so the player must have her first, with her first
        // form.
        var sent = new GoodsSynSendInitSubData { charactorList = [new() { id = Lili, avatarUnLockList = [0] }] };
        await player.Send<GoodsSynInitSubData>(PLAYER_GOODS_GOBAL, sent);
        await player.Store("cityAchieveBase_1002", "9");
        return player;
    }

    private static Task<ChampionshipsConfigData> Visit(TestPlayer player) =>
        Ask<ChampionshipsConfigData>(player, CHAMPSHIP_GLOBAL_CONFIG, new ChampionshipsConfigReq(15, []));

    /// <summary>
    /// The expected code is checked here, so a failed start shows up at once and not as a puzzling
    /// result later.
    /// </summary>
    private static async Task Start(TestPlayer player, int model, int code = 0) =>
        Assert.Equal(code, await Code(player, CHAMPSHIP_CHALLENGE_LEVEL, new ChampionshipsLevelReq(15, model)));

    private static async Task<ChampionshipsChallengeLevelFinishData> Play(
        TestPlayer player, int model, Action<ChampionshipsReqChallengeLevelReq>? change = null)
    {
        await Start(player, model);
        var reply = await Finish(player, model, change);
        Assert.Equal(0, reply.code);
        return reply.data!;
    }

    /// <summary>
    /// Builds a report that is accepted for a started model, then lets the caller change it. The
    /// whole reply is returned, since many tests look at its code.
    /// </summary>
    private static Task<MessageDataTemplate<ChampionshipsChallengeLevelFinishData>> Finish(
        TestPlayer player, int model, Action<ChampionshipsReqChallengeLevelReq>? change = null)
    {
        var report = new ChampionshipsReqChallengeLevelReq { activityId = 15, levelId = model, fightList = [Lili], upSuperCombo = 9 };
        change?.Invoke(report);
        return player.Send<ChampionshipsChallengeLevelFinishData>(CHAMPSHIP_CHALLENGE_RESULT, report);
    }

    private static Task<ChampionshipsRankRewardData> Claim(TestPlayer player) =>
        Ask<ChampionshipsRankRewardData>(player, CHAMPSHIP_RECEIVE_RANK_REWARD, new ChampionshipsReq(15));

    private static Task<int> Exchange(TestPlayer player, int level) =>
        Code(player, CHAMPSHIP_PIECE_EXCHANGE, new ChampionshipsLevelReq(15, level));

    /// <summary>
    /// Names the model as not owned. The test of the replaced model builds its own request for that
    /// reason.
    /// </summary>
    private static Task<ChampionshipsSaleGiftRewardData> Unpack(TestPlayer player, int product, int model) =>
        Ask<ChampionshipsSaleGiftRewardData>(
            player, CHAMPSHIP_SALEGIFT_REWARD, new ChampionshipsSaleGiftRewardReq(15, 0, product, [new(model, 0)]));
}

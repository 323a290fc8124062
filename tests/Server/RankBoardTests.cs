/*
 * Tests the ranking of a building contest: the order of players, final places, residents as
 * rivals, the look of the rows and the limits of requests. The constructor sets up rounds of 14
 * days with pauses of 14 and puts Clock at the start of one, so a round begins every 28 days.
 * Tests report finished models, move the clock and read the board through Rows, or the result of a
 * finished round through the OwnPlace path.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class RankBoardTests : ServerTest
{
    private const int Closed = 6;
    /// <summary>
    /// The number of models in kit 208, which the constructor puts into the calendar.
    /// </summary>
    private const int Levels = 2;

    public RankBoardTests()
    {
        UseGameTables();
        // Written after the game tables are set up and before any login, so that the tests play by
        // this calendar.
        Write("rules/Calendar.json", """{ "ClimbTowerDiversified": { "days": 14, "pause": 14, "kits": [208] } }""");
        Clock.Now = new(2024, 1, 2, 0, 0, 0, TimeSpan.Zero);
    }

    [Fact]
    public async Task MoreModelsLeadAndThenTheShorterTime()
    {
        var (ada, bob, eve) = (
            await LogIn(), await LogIn("the device of the second player"), await LogIn("the device of the third player"));
        await ada.Store(ProfileKeys.Name, "Ada & Co");
        foreach (var player in new[] { ada, bob, eve }) await Call<object>(player, RankPaths.Enter);
        Clock.Now += TimeSpan.FromHours(1);
        await Report(bob, 1);
        await Report(ada, 1);
        Clock.Now += TimeSpan.FromHours(1);
        // 99 is cut to the two models of the kit, and the 0 that follows takes nothing back.
        await Report(ada, 99);
        await Report(ada, 0);

        var board = (await Rows(eve)).data!;
        // Ada leads with two models although she took two hours and Bob one; times are in
        // milliseconds. Her name is sent URL-encoded, and Bob, who has none, appears under his id.
        Assert.Equal([("Ada+%26+Co", $"{Levels}", "7200000"), ($"{bob.Login.UserId}", "1", "3600000")],
            board.rankList.Select(row => (row.userName, row.curStep, row.useTime)));
        // Eve has entered but finished nothing, so she has no place and is not among the two users
        // counted.
        Assert.Equal((MyRankGetResult.WithoutPlace, 2), (board.myRank, board.allusers));
    }

    [Fact]
    public async Task OnlyWhoFinishedAModelInTheRoundHasAFinalPlace()
    {
        var (ada, bob) = (await LogIn(), await LogIn("the device of the second player"));
        Assert.Equal(MyRankGetResult.Unknown, (await Rows(ada)).data!.myRank);
        await Report(ada, 1);
        // Day 14 is the first day of the pause, when nobody can enter.
        Clock.Now += TimeSpan.FromDays(14);
        Assert.Equal(Closed, (await Call<object>(bob, RankPaths.Enter)).code);

        Clock.Now += TimeSpan.FromDays(14);
        await Report(bob, Levels);
        // A new round is running, and OwnPlace answers for the one before. Bob has built only in
        // the new round, so he gets the closed code.
        Assert.Equal(1, (await Call<MyRankGetResult>(ada, RankPaths.OwnPlace)).data!.myRank);
        Assert.Equal(Closed, (await Call<object>(bob, RankPaths.OwnPlace)).code);
    }

    [Fact]
    public async Task AStartWithAClockThatWasAheadIsNoLeadAndCostsNoPlace()
    {
        var (ada, bob) = (await LogIn(), await LogIn("the device of the second player"));
        await Call<object>(ada, RankPaths.Enter);
        // 56 days are two full cycles, so Bob's first report also falls on the start of a round,
        // but one that lies ahead once the clock is set back.
        Clock.Now += TimeSpan.FromDays(56);
        await Report(bob, 1);
        Clock.Now -= TimeSpan.FromDays(56);
        await Report(ada, Levels);
        Clock.Now += TimeSpan.FromHours(1);
        await Report(bob, Levels);

        // Bob's start lies in the future, which would make his time negative and put him first. He
        // gets the hour that has passed since the clock was set back.
        Assert.Equal(["0", "3600000"], (await Rows(ada)).data!.rankList.Select(row => row.useTime));
        Clock.Now += TimeSpan.FromDays(14);
        Assert.Equal(1, (await Call<MyRankGetResult>(bob, RankPaths.OwnPlace)).data!.myRank);
    }

    [Fact]
    public async Task ResidentsBuildModelByModelUntilTheRoundEndsAndOnlyWhoFinishesTheKitEndsBeforeThePlayer()
    {
        const int residents = 12, levels = 3, firstKitAfter = 4, roundEnd = 13, payDay = 20;
        Write("rules/Calendar.json", """{ "ClimbTowerDiversified": { "days": 14, "pause": 14, "kits": [12] } }""");
        // One resident with progress 0 and twelve with default values. With Ada that makes at most
        // 14 rows, which fit on the page that Rows asks for.
        Write("rules/Residents.json", $$"""{ "residents": [{ "progress": 0 }{{string.Concat(Enumerable.Repeat(", {}", residents))}}] }""");
        var ada = await LogIn();
        await Call<object>(ada, RankPaths.Enter);
        await Report(ada, 1);
        Dictionary<string, int> built = [];
        for (var day = 0; day <= payDay; day++)
        {
            var board = (await Rows(ada)).data!;
            var now = board.rankList.ToDictionary(row => row.userId, row => int.Parse(row.curStep));
            var finished = now.Values.Count(models => models == levels);
            // Ada is alone on the first day and on no later one.
            Assert.Equal(day == 0, now.Count == 1);
            // Nobody loses a model or drops off the board from one day to the next; a missing id
            // would throw here.
            Assert.All(built, before => Assert.InRange(now[before.Key], before.Value, levels));
            if (day < firstKitAfter) Assert.Equal(0, finished);
            // By the last day Ada, with one model of three, is behind those who finished the kit
            // and nobody else, so her place equals their number.
            if (day >= roundEnd) Assert.Equal(finished, board.myRank);
            // After day 13 the round is over, and the board has to stay exactly as it was the day
            // before.
            if (day > roundEnd) Assert.Equal(built, now);
            built = now;
            Clock.Now += TimeSpan.FromDays(1);
        }

        Assert.Equal((await Rows(ada)).data!.myRank, (await Call<MyRankGetResult>(ada, RankPaths.OwnPlace)).data!.myRank);
        // Two boards are asked for, but only the tower has a leader to report, so the reply holds
        // a single entry.
        var leaders = await ada.Send<List<ActRankListTop1ResDataConfig>>(
            NetMessageId.ACTIVITY_GLOBAL_ACTRANKLISTTOP1_CONFIG,
            new ActRankListTop1ReqData([new(80, ActRankListType.ClimbTowerDiversified), new(20008, ActRankListType.PuzzleModel)]));
        Assert.Equal((await Rows(ada)).data!.rankList[0].userId, $"{Assert.Single(leaders.data!).userId}");

        // 29 January is day 27, the last day of the pause; the result still stands just before the
        // next round.
        Clock.Now = new(2024, 1, 29, 0, 0, 0, TimeSpan.Zero);
        Assert.Equal(built.Values.Count(models => models == levels), (await Rows(ada)).data!.myRank);
    }

    /// <summary>In Los Angeles the round begins some hours after it began in Tokyo.</summary>
    [Fact]
    public async Task AJourneyLeavesTheResidentsOnTheBoard()
    {
        Write("rules/Residents.json", """{ "residents": [{}, {}, {}] }""");
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Asia/Tokyo");
        // Day 39 is day 11 of the second round, so the round is open in both time zones.
        Clock.Now += TimeSpan.FromDays(39);
        var ada = await LogIn();
        await Report(ada, 1);
        Assert.Equal(4, (await Rows(ada)).data!.allusers);
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/Los_Angeles");
        Assert.Equal(4, (await Rows(ada)).data!.allusers);
    }

    [Fact]
    public async Task AClockThatIsSetBackInAPauseLeavesTheResidentsOnTheBoard()
    {
        Write("rules/Residents.json", """{ "residents": [{}, {}, {}] }""");
        var ada = await LogIn();
        Clock.Now += TimeSpan.FromDays(56);
        await Report(ada, 1);
        // From day 56 the clock goes back to day 18, in the first pause. The 20 days added below
        // lead to day 38, within the second round.
        Clock.Now -= TimeSpan.FromDays(38);
        await Rows(ada);
        Clock.Now += TimeSpan.FromDays(20);
        // Three residents and Ada make four.
        Assert.Equal(4, (await Rows(ada)).data!.allusers);
    }

    [Theory]
    [InlineData(ProfileKeys.MonthCardEnd)]
    [InlineData(ProfileKeys.SubscriptionEnd)]
    public async Task OthersSeeTheFrameOfAVipAsLongAsTheCardRuns(string card)
    {
        var ada = await LogIn();
        await ada.Store(ProfileKeys.Frame, "5");
        await ada.Store(ProfileKeys.VipFrame, "2");
        // The card ends one day after the start of the round. Until then the VIP frame 2 is shown,
        // afterwards the ordinary frame 5.
        await ada.Store(card, "2024,1,3,0,0,0");
        await Report(ada, 1);
        Assert.Equal("2", Assert.Single((await Rows(ada)).data!.rankList).playerIconBg);
        Clock.Now += TimeSpan.FromDays(1);
        Assert.Equal("5", Assert.Single((await Rows(ada)).data!.rankList).playerIconBg);
    }

    [Fact]
    public async Task TheFirstThreeShowDifferentHeadsAndCharactersAndWhoAsksTheOwn()
    {
        const int favourite = 2;
        var characters = Enumerable.Range(1, 3).Select(id => new CharactorSynSendData { id = id, avatarUnLockList = [0] });
        var sent = new GoodsSynSendInitSubData { charactorList = [.. characters] };
        TestPlayer[] players = [await LogIn(), await LogIn("the device of the second player"), await LogIn("that of the third player")];
        foreach (var player in players)
        {
            await player.Send<object>(NetMessageId.PLAYER_GOODS_GOBAL, sent);
            // The three have the same favourite and the same result, so their rows would look
            // alike if the server did not hand out different characters.
            await player.Store($"{ProfileKeys.Favourite}_{favourite}", "1");
            await Report(player, 1);
        }

        foreach (var player in players)
        {
            var rows = (await Rows(player)).data!.rankList;
            Assert.Equal([1, 2, 3], rows.Select(row => row.charactor).Order());
            Assert.Equal(3, rows.DistinctBy(row => row.headId).Count());
            // Whoever asks sees the favourite in the own row; the other two rows make do with the
            // remaining characters.
            Assert.Equal(favourite, rows.Find(row => row.userId == $"{player.Login.UserId}")!.charactor);
        }
    }

    /// <summary>
    /// Both positions are included, so 0 to 99 is the largest page with 100 rows, 0 to 100 is one
    /// too many, and 5 to 5 is a single row. Rows without a code expect INVALID_PARAM.
    /// </summary>
    [Theory]
    [InlineData("actId=7&startPos=0&endPos=19")]
    [InlineData("actId=80&startPos=-1&endPos=19")]
    [InlineData("actId=80&startPos=5&endPos=4")]
    [InlineData("actId=80&startPos=0&endPos=100000")]
    [InlineData("actId=80&startPos=0&endPos=100")]
    [InlineData("actId=80&startPos=0&endPos=99", 0)]
    [InlineData("actId=80&startPos=5&endPos=5", 0)]
    public async Task OnlyPossiblePagesAreShown(string query, int code = NetWorkErrorCode.INVALID_PARAM) =>
        Assert.Equal(code, (await Call<object>(await LogIn(), RankPaths.Rows, query)).code);

    [Theory]
    [InlineData(100, 0)]
    [InlineData(101, NetWorkErrorCode.INVALID_PARAM)]
    public async Task AHundredLeadersCanBeAskedForAtOnce(int count, int code)
    {
        var board = new ActRankListTop1ReqDataConfig(80, ActRankListType.ClimbTowerDiversified);
        // The same board is repeated, so the length of the list alone decides.
        var request = new ActRankListTop1ReqData([.. Enumerable.Repeat(board, count)]);
        Assert.Equal(code, (await (await LogIn()).Send<object>(NetMessageId.ACTIVITY_GLOBAL_ACTRANKLISTTOP1_CONFIG, request)).code);
    }

    private static Task<MessageDataTemplate<object>> Report(TestPlayer player, int steps) =>
        Call<object>(player, RankPaths.Report, $"actId=80&curStep={steps}");

    private static Task<MessageDataTemplate<GetDataFromServerRankList>> Rows(TestPlayer player) =>
        Call<GetDataFromServerRankList>(player, RankPaths.Rows, "actId=80&startPos=0&endPos=19");

    /// <summary>
    /// The path begins with its own slash; without a query only the board is named.
    /// </summary>
    private static Task<MessageDataTemplate<T>> Call<T>(TestPlayer player, string path, string query = "actId=80") =>
        player.Post<T>($"checkorder{path}?{query}");
}

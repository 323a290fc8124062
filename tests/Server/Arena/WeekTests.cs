/*
 * Checks what the calendar does to the arena: weeks that close, pay and lower the rank, seasons
 * that change, and clocks that run ahead or back. GoTo sets the clock to a day counted from the
 * first Monday, and the next request makes the server catch up with it. A test therefore moves the
 * clock, sends a request and reads the outcome. TakeReward reports whether a week was paid, and
 * LetResidentsLose makes the player's victory certain enough to test the prizes for first place.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests.Arena;

public sealed class WeekTests : ArenaServerTest
{
    /// <summary>
    /// Three days of battles make the week count. Its last match is left open on purpose, to show
    /// that a fight is refused once the week is being settled on Sunday at 23:00.
    /// </summary>
    [Fact]
    public async Task ACountedWeekPaysTheRankOnceAndTheNextStartsFiveRanksLower()
    {
        var ada = await LogInWithTeam();
        Assert.False((await Read(ada)).arena!.lastWeekReward);
        for (var day = 0; day < 3; day++)
        {
            await FightAll(ada);
            Clock.Now += TimeSpan.FromDays(1);
        }

        var before = (await Read(ada)).arena!;
        await Match(ada);
        GoTo(day: 6, hour: 23);
        Assert.Equal(NetWorkErrorCode.ARENA_END, (await Fight(ada)).code);
        Assert.Equal(ArenaStatus.SETTLE_ACCOUNTS, (await Read(ada)).seasonStatus);

        GoTo(day: 7, hour: 0);
        var own = (await Read(ada)).arena!;
        Assert.Equal((true, true, before.score), (own.lastWeekReward, own.showCurrentTier, own.lastWeekScore));
        // The rank falls by at least five but not below 1: from 12 it comes to 7 or less, from 4
        // to 1.
        Assert.InRange(own.weekMaxTier, 1, Math.Max(before.weekMaxTier - 5, 1));
        Assert.Equal(15, (await Read(ada)).arenaResource!.challengeTimeLeft);

        var tokens = await ada.Count(Token);
        var reward = (await ada.Send<ArenaWeekRewardResponseData>(NetMessageId.ARENA_RESULT_RESULT_MESSAGE)).data!;
        // The reply holds the new total of tokens and not the amount gained, which is why it
        // equals the count and exceeds the one read before.
        Assert.Equal(reward.token, await ada.Count(Token));
        Assert.True(reward.token > tokens);
        // A refused second claim still brings goods, as a list and not as a reward, so it is read
        // as another type. It repeats the total that the first claim left.
        var again = await ada.Send<List<GoodsSynInitItem>>(NetMessageId.ARENA_RESULT_RESULT_MESSAGE);
        Assert.Equal(NetWorkErrorCode.Arnea_WEEK_REWARDED, again.code);
        Assert.Contains(again.data!, item => item.type == Token && item.values == reward.token);
    }

    [Fact]
    public async Task SuggestedKitsHaveSomethingLeftToBuild()
    {
        var ada = await LogInWithTeam();
        var tables = new DesignTables(Path.Combine(Folder, "tables"), Assert.Fail);
        var first = (await Suggest())[0];
        // The kit keeps its models as numbers joined by underscores, so "12_15" would give 12 and
        // 15. Finishing all of them must remove the kit from the suggestions.
        var models = tables.Rows<LevelKit_LevelKit>().Find(kit => kit.Id == first)!.LevelArray!.Split('_').Select(int.Parse);
        foreach (var level in tables.Rows<LevelConfig_Level>().Where(level => models.Contains(level.Id)))
            await ada.Store(level.NameDes + ProfileKeys.Finished, "1");
        Assert.DoesNotContain(first, await Suggest());

        async Task<List<int>> Suggest() => (await ada.Send<List<int>>(NetMessageId.ARENA_CHANGE_MODEL)).data!;
    }

    /// <summary>
    /// The card is taken when it is used, 2 - 1 = 1. The week then closes before the battle, so the
    /// first request of the new week has to report the total of 2 again.
    /// </summary>
    [Fact]
    public async Task ABattleThatTheEndOfAWeekPreventsCostsNoSkipCard()
    {
        var ada = await LogInWithTeam();
        await ada.Add(SkipCard, 2);
        await Match(ada);
        Assert.Equal((0, 1), (await UseCard(), await ada.Count(SkipCard)));
        GoTo(day: 6, hour: 23);
        Assert.Equal(NetWorkErrorCode.ARENA_END, await UseCard());
        Assert.Equal(NetWorkErrorCode.ARENA_END, (await ada.Send<object>(NetMessageId.ARENA_REFRESH_OPPONENT_MESSAGE)).code);

        GoTo(day: 7, hour: 0);
        var told = (await ada.Send<object>(NetMessageId.ARENA_GLOABLE_MESSAGE, 0)).sideTotals!;
        Assert.Contains(told, item => (item.itemId, item.itemNum) == (SkipCard, 2));

        async Task<int> UseCard() =>
            (await ada.Send<UsePackItemData>(NetMessageId.USE_PACK_ITEM, new UsePackItemRequest(SkipCard, 1))).code;
    }

    /// <summary>
    /// The card shows 0 before the first battle and the best rank of the week afterwards.
    /// </summary>
    [Fact]
    public async Task TheCardOfAPlayerNamesTheBestRank()
    {
        var ada = await LogInWithTeam();
        Assert.Equal(0, await RankOnCard());
        await FightAll(ada);
        Assert.Equal((await Read(ada)).arena!.weekMaxTier, await RankOnCard());

        Task<int> RankOnCard() => ada.CountOnCard(AchievementCardType.ArenaTier);
    }

    [Fact]
    public async Task TheWinnerGetsAFrameDiamondsAndLikes()
    {
        LetResidentsLose();
        var ada = await LogInWithTeam();
        await FightAll(ada);
        // Ranks count from 0, so 0 is the first place, and -1 below means that the player has no
        // place in the new week yet.
        Assert.Equal(0, (await Read(ada)).currentRank);
        GoTo(day: 7, hour: 1);

        var season = await Read(ada);
        Assert.Equal((-1, 0), (season.currentRank, season.arena!.lastWeekRank));
        Assert.Equal((1, 23, 1), (season.leftPreRankRewardTimes, season.preRankSeasonId, season.preRankStepId));
        Assert.Equal($"{ada.Login.UserId}", $"{season.firstRoleUserId}");
        var reward = await ada.Send<ArenaWeekRewardResponseData>(NetMessageId.ARENA_RESULT_RESULT_MESSAGE);
        Assert.Equal((19101, 1), (reward.data!.goodsTeamConfigId, await ada.Count(501)));
        var diamonds = await ada.Count(1);
        await ada.Send<ArenaLastRankRewardData>(NetMessageId.ARENA_GET_LAST_RANK_REWARD);
        // The first request pays and the second is refused, so the count grows by 100 just once.
        Assert.NotEqual(0, (await ada.Send<ArenaLastRankRewardData>(NetMessageId.ARENA_GET_LAST_RANK_REWARD)).code);
        Assert.Equal(diamonds + 100, await ada.Count(1));

        // Three likes are allowed, leaving 2, 1 and 0. The fourth is refused and does not count,
        // so the total stays at 3.
        for (var like = 2; like >= 0; like--) Assert.Equal(like, (await Like(ada.Login.UserId)).data!.leftLikeNum);
        Assert.Equal((125, 3), ((await Like(ada.Login.UserId)).code, (await Read(ada)).totalLike));

        Task<MessageDataTemplate<ArenaLikeData>> Like(long user) =>
            ada.Send<ArenaLikeData>(NetMessageId.ARENA_LIKE, new ArenaLikeReqData($"{user}"));
    }

    /// <summary>
    /// The counts are (1, 0) after the first week and (1, 1) after the second: a player who owns
    /// the first frame gets the next one and not a second copy.
    /// </summary>
    [Fact]
    public async Task EachWonWeekBringsAnotherFrame()
    {
        const int FirstFrame = 501, SecondFrame = 502;
        LetResidentsLose();
        var ada = await LogInWithTeam();
        for (var week = 1; week <= 2; week++)
        {
            await FightAll(ada);
            GoTo(day: 7 * week, hour: 1);
            Assert.Equal(0, await TakeReward(ada));
            Assert.Equal((1, week - 1), (await ada.Count(FirstFrame), await ada.Count(SecondFrame)));
        }
    }

    /// <summary>
    /// Nobody in the test sends a like, so the total comes from the residents. A second read at the
    /// same time must not add to it.
    /// </summary>
    [Fact]
    public async Task TheLikesOfResidentsAreCountedOnce()
    {
        LetResidentsLose();
        var ada = await LogInWithTeam();
        await FightAll(ada);
        GoTo(day: 13, hour: 1);
        var likes = (await Read(ada)).totalLike;
        Assert.NotEqual(0, likes);
        Assert.Equal(likes, (await Read(ada)).totalLike);
    }

    /// <param name="isTaken">The player takes the reward while the clock is ahead, not when the week has really ended.</param>
    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(3, false)]
    [InlineData(3, true)]
    public async Task AWeekIsPaidOnceWhenAClockAheadHasEndedItTooEarly(int weeks, bool isTaken)
    {
        var ada = await LogInWithTeam();
        await FightAll(ada);
        GoTo(day: 7 * weeks, hour: 1);
        if (isTaken) Assert.Equal(0, await TakeReward(ada));

        // Back on the Tuesday of the first week, which has not ended now, so there is nothing to
        // take, whatever the clock ahead has paid.
        GoTo(day: 1, hour: 1);
        Assert.NotEqual(0, await TakeReward(ada));
        await FightAll(ada);
        // The first week ends, is undone and ends again. If nothing was taken early, the first 7
        // pays and sets isTaken, so the second 7 must not. If it was, neither pays.
        foreach (var day in new[] { 7, 1, 7 })
        {
            GoTo(day, hour: 1);
            Assert.Equal(day == 7 && !isTaken, await TakeReward(ada) == 0);
            isTaken |= day == 7;
        }

        // The clock stands on day 7 here, so these battles belong to the second week, whose own
        // reward must not be lost to the earlier jumps.
        await FightAll(ada);
        GoTo(day: 14, hour: 1);
        Assert.Equal(0, await TakeReward(ada));
    }

    /// <param name="days">What the clock shows for a while: days of weeks that the player has seen, missed or not reached yet.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    [InlineData(15, 22)]
    [InlineData(43)]
    [InlineData(96, 36, 43, 50, 57, 64, 71, 78, 85, 92, 99, 106)]
    public async Task AWrongClockCostsNeitherHonorNorTokensNorTheWeeksReward(params int[] days)
    {
        var ada = await LogInWithTeam();
        for (var first = 0; first < 4; first++)
        {
            GoTo(first, hour: 12);
            await FightAll(ada);
        }

        // Day 36 is the Tuesday of the sixth week, the first of the next season. Honor and tokens
        // are noted after the reward is taken, so that later differences can only come from the
        // wrong clock.
        GoTo(day: 36, hour: 1);
        Assert.Equal(0, await TakeReward(ada));
        var (honor, tokens) = ((await Read(ada)).arena!.score, await ada.Count(Token));
        // A read is enough to make the server act on the wrong day. Days 1, 15 and 22 lie before
        // day 36, 43 is a week ahead, and 96 and 106 lie beyond a further change of season.
        foreach (var day in days)
        {
            GoTo(day, hour: 13);
            await Read(ada);
        }

        GoTo(day: 36, hour: 2);
        Assert.Equal((honor, tokens), ((await Read(ada)).arena!.score, await ada.Count(Token)));
        await FightAll(ada);
        honor = (await Read(ada)).arena!.score;
        GoTo(day: 42, hour: 1);
        // The real end of the week must still work after the jumps: the score falls by at least 1,
        // and the reward is paid once and then refused.
        Assert.InRange((await Read(ada)).arena!.score, 0, honor - 1);
        Assert.Equal(0, await TakeReward(ada));
        Assert.NotEqual(0, await TakeReward(ada));
    }

    /// <summary>
    /// The first battles happen on day 21, before the clock returns to days 1 and 2. The week
    /// really played must still be paid on day 8, and the season must not restart: day 22 is in
    /// step 22 / 7 = 3, counted from 0.
    /// </summary>
    [Fact]
    public async Task FirstBattlesWithAClockAheadCostNeitherAWeeksRewardNorTheSeason()
    {
        var ada = await LogInWithTeam();
        foreach (var day in new[] { 21, 1, 2 })
        {
            GoTo(day, hour: 1);
            await FightAll(ada);
        }

        GoTo(day: 8, hour: 1);
        Assert.Equal(0, await TakeReward(ada));
        GoTo(day: 22, hour: 1);
        Assert.Equal(3, (await Read(ada)).curStepId);
    }

    /// <summary>
    /// Day 35 begins a new season, and here a match is the request that notices it. Its answer must
    /// carry the changed totals, Token down to 0 and Token2 above 0, and the following request must
    /// not repeat them.
    /// </summary>
    [Fact]
    public async Task WhatTheEndOfAWeekChangesIsToldOnceWhicheverRequestEndsIt()
    {
        var ada = await LogInWithTeam();
        await FightAll(ada);
        GoTo(day: 35, hour: 1);
        var told = (await Match(ada)).sideTotals!;
        Assert.Contains(told, item => (item.itemId, item.itemNum) == (Token, 0));
        Assert.Contains(told, item => item.itemId == Token2 && item.itemNum > 0);
        Assert.Null((await ada.Send<object>(NetMessageId.ARENA_SHOP_LIST_MESSAGE)).sideTotals);
    }

    [Fact]
    public async Task ANewSeasonIsAnnouncedUntilItsFirstMatchAndMakesOldTokensClassicOnce()
    {
        var ada = await LogInWithTeam();
        await FightAll(ada);
        // A season lasts five weeks, but its last Sunday, day 34, is closed already. The coming
        // season 24 is named while 23 is given as the one before.
        GoTo(day: 34, hour: 12);
        var closed = await Read(ada);
        Assert.Equal((ArenaStatus.NOT_OPEN, 24, 23), (closed.seasonStatus, closed.seasonId, closed.frontSeasonId));
        Assert.Equal(NetWorkErrorCode.ARENA_END, (await Match(ada)).code);
        // The reward is taken before the tokens are counted, so that the whole amount is known
        // when it turns into Token2 one for one.
        await ada.Send<ArenaWeekRewardResponseData>(NetMessageId.ARENA_RESULT_RESULT_MESSAGE);
        var tokens = await ada.Count(Token);

        GoTo(day: 35, hour: 1);
        var season = await Read(ada);
        Assert.Equal((true, 24, 0), (season.newSeason, season.seasonId, season.curStepId));
        Assert.Equal((0, tokens), (await ada.Count(Token), await ada.Count(Token2)));
        // Reading leaves the announcement in place; the match ends it.
        await Match(ada);
        Assert.False((await Read(ada)).newSeason);

        // The last season of the tables returns, and its tokens stay.
        await Fight(ada);
        tokens = await ada.Count(Token);
        // Another 35 days pass, but the season number stays 24. As it is the same season again,
        // the tokens are not exchanged.
        GoTo(day: 70, hour: 1);
        Assert.Equal((true, 24), ((await Read(ada)).newSeason, (await Read(ada)).seasonId));
        Assert.Equal(tokens, await ada.Count(Token));
    }

    /// <summary>
    /// Winning the first week earns no badge. The second victory falls in the week that starts on
    /// day 28, the fifth and last, and its badge appears only when the next season begins on day
    /// 35.
    /// </summary>
    [Fact]
    public async Task TheWinnerOfASeasonsLastWeekGetsTheBadgeOfThatPlaceAlone()
    {
        const int FirstPlace = 1001003;
        LetResidentsLose();
        var ada = await LogInWithTeam();
        await FightAll(ada);
        GoTo(day: 28, hour: 1);
        await FightAll(ada);
        Assert.Empty((await Read(ada)).achievementId);
        GoTo(day: 33, hour: 23);
        Assert.Equal(ArenaStatus.SETTLE_ACCOUNTS, (await Read(ada)).seasonStatus);
        GoTo(day: 34, hour: 0);
        Assert.Equal(ArenaStatus.NOT_OPEN, (await Read(ada)).seasonStatus);
        GoTo(day: 35, hour: 0);
        Assert.Equal([FirstPlace], (await Read(ada)).achievementId);
    }

    /// <summary>
    /// Both ends of the page are included, so 0 to 9 gives ten rows, and the player's own row makes
    /// eleven. Before the first battle that row has rank -1. Five hours later the scores differ
    /// although the player has not fought.
    /// </summary>
    [Fact]
    public async Task TheListChangesByTheHourAndAlwaysEndsWithTheOwnRow()
    {
        var ada = await LogInWithTeam();
        var empty = await Page(0, 9);
        Assert.Equal((-1, 0), (empty.rankList[^1].rank, empty.preRankStaus));
        await Match(ada);
        await Fight(ada);
        var first = await Page(0, 9);
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 8, 9], first.rankList.Take(10).Select(row => row.rank));
        Assert.Equal(ada.Login.UserId, first.rankList[^1].id);
        Assert.Equal(11, first.rankList.Count);

        Clock.Now += TimeSpan.FromHours(5);
        Assert.NotEqual(first.rankList.Select(row => row.score), (await Page(0, 9)).rankList.Select(row => row.score));

        async Task<ArenaRankContentData> Page(int start, int end) =>
            (await ada.Send<ArenaRankContentData>(NetMessageId.ARENA_RANKLIST_MESSAGE, new ArenaRankPageRequest(start, end))).data!;
    }

    /// <summary>
    /// The reply is read as a plain object because a paid claim and a refused one carry different
    /// data. Only the code counts here: 0 means paid.
    /// </summary>
    private static async Task<int> TakeReward(TestPlayer player) =>
        (await player.Send<object>(NetMessageId.ARENA_RESULT_RESULT_MESSAGE)).code;

    /// <summary>
    /// The old text must match the rules file to the letter, spaces included, because Replace
    /// returns the text unchanged when it finds nothing.
    /// </summary>
    private static string RulesWith(string old, string replacement) =>
        File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Rules", "Arena.json")).Replace(old, replacement);

    /// <summary>
    /// Leaves two residents with little progress and sets both of their bounds in the rules to 0,
    /// so that a player who fights with all tickets comes first.
    /// </summary>
    private void LetResidentsLose()
    {
        Write("rules/Residents.json", """{ "residents": [{ "name": "Mei", "progress": 0.05 }, { "name": "Omar", "progress": 0.05 }] }""");
        Write("rules/Arena.json", RulesWith("\"best\": 65", "\"best\": 0").Replace("\"worst\": 45", "\"worst\": 0"));
    }

    /// <summary>
    /// Counts from the first Monday and not from the current time, so the clock can also go back.
    /// Day 6 is the first Sunday, and day 7 with hour 1 is the second Monday at 01:00.
    /// </summary>
    private void GoTo(int day, int hour) => Clock.Now = new DateTimeOffset(2024, 3, 4, hour, 0, 0, TimeSpan.Zero).AddDays(day);
}

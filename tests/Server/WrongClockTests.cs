/*
 * Moves the server's clock forward and back by whole days and checks that players neither gain
 * twice nor lose what they are due. SkipDays shifts add up, so a trip is over only when they sum
 * to zero, and each test depends on the order of its shifts and requests. Take is the common
 * probe: it sends the messages with small numbers and names those that paid. TakeAll repeats it
 * until nothing is left, while ReadEnds collects the end times that the answers tell. The tests on
 * tokens, arena and month card read their own counts instead and compare them between the right
 * day and the wrong one.
 */
using System.Globalization;
using System.Text.Json;
using Brenvale.Protocol;
using Brenvale.Server.Tests.Arena;
using Brenvale.Server.Tests.Records;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>A player who takes whatever any feature gives for nothing, with a clock that goes wrong and back.</summary>
public sealed class WrongClockTests : DrawTest
{
    /// <summary>
    /// This message has to pay again one day after the trips, which shows that a wrong clock has
    /// not used up the gift of a later day.
    /// </summary>
    private const int DailyVideoGift = 1097;

    /// <param name="start">Days after the start of many events, so that the cases meet all of them.</param>
    /// <param name="error">The days by which the clock goes wrong.</param>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(12, 35)]
    [InlineData(19, 20)]
    [InlineData(0, -21_000)]
    public async Task NothingIsPaidAgainAndNothingIsBlockedBeyondTheDay(int start, int error)
    {
        SkipDays(start);
        var player = await LogIn();
        // Empties the right day before the clock moves, so that a gift after the return would be a
        // second payment.
        await TakeAll(player);
        SkipDays(error);
        await TakeAll(player);

        // A week of the arena that was fought with a clock behind has ended when it is right again.
        int[] due = error < 0 ? [ARENA_RESULT_RESULT_MESSAGE] : [];
        SkipDays(-error);
        // The whole list is compared, so a gift too many fails like a missing one. Take tries
        // three numbers for each message, so the arena result may pay for only one of them.
        Assert.Equal(due, await Take(player));
        // Both days have been emptied by now. With an error of 60 the clock visits day 60 after
        // the start and then the start again, and neither visit may give anything, the arena
        // result included.
        foreach (var days in new[] { error, -error })
        {
            SkipDays(days);
            Assert.Empty(await Take(player));
        }

        SkipDays(1);
        Assert.Contains(DailyVideoGift, await Take(player));
    }

    [Fact]
    public async Task WhatWasBegunWithAClockAheadEndsNoLaterThanWhatBeginsNow()
    {
        const int error = 60;
        // Both accounts are made on the same right day, so they differ only in the trip that the
        // first one takes.
        var (early, usual) = (await LogIn(), await LogIn("the device of another player"));
        SkipDays(error);
        await Take(early);
        SkipDays(-error);
        await Take(usual);
        var ends = await ReadEnds(usual);
        // Guards the next check, which would also pass if no end had been read at all.
        Assert.Contains(ends.Keys, end => end.EndsWith("endDate", StringComparison.Ordinal));
        // An end that only the early player has is compared with itself and passes. Where both
        // have one, the early player's must not be the later.
        Assert.DoesNotContain(await ReadEnds(early), end => end.Value > ends.GetValueOrDefault(end.Key, end.Value));
    }

    [Fact]
    public async Task AnAccountThatWasMadeAheadPlaysAllEvents()
    {
        SkipDays(30);
        var player = await LogIn();
        // The account now has a day of creation that lies 30 days ahead, and events must still
        // pay.
        SkipDays(-30);
        Assert.NotEmpty(await Take(player));
    }

    /// <param name="isMadeAhead">The clock was ahead already when the account was made.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task EventsAndTasksGoOnAsTheyWereWhenTheClockWasAheadAndSoDoTheLaterOnes(bool isMadeAhead)
    {
        // In both cases 30 tokens belong to the right day and 20 to the day 60 days later; only
        // the order of play differs. Made ahead, the account plays 20 on day 60, goes back and
        // plays 30 on day 0. Otherwise it plays 30 on day 0, then 20 on day 60, and goes back.
        // Either way the first Check below runs on day 0.
        const int starChallenge = 4, error = 60;
        int[] tokens = [13, 703, 112];
        if (isMadeAhead) SkipDays(error);
        var player = await LogIn();
        await Play(isMadeAhead ? 20 : 30);
        SkipDays(isMadeAhead ? -error : error);
        await Play(isMadeAhead ? 30 : 20);
        if (!isMadeAhead) SkipDays(-error);
        await Check(30, stars: 1);

        // Day 30 lies between the two times that were played and shows nothing of either. Day 60
        // then brings back the 20 tokens and the star of the trip, not the 30.
        SkipDays(error / 2);
        await Check(0, stars: 0);
        SkipDays(error / 2);
        await Check(20, stars: 1);

        // Days 116 and 172 were not played, so they start empty, and a look at them must leave day
        // 60 as it was.
        foreach (var days in new[] { 56, 112 })
        {
            SkipDays(days);
            await Check(0, stars: 0);
            SkipDays(-days);
            await Check(20, stars: 1);
        }

        async Task Play(int count)
        {
            // Nothing may be there before the play, or tokens of one time would have been carried
            // into the other.
            await Check(0, stars: 0);
            foreach (var token in tokens) await player.Add(token, count);
            var floor = (await Floors())[0].floorId;
            Assert.Equal(0, await Code(player, CHALLENGESTAR_UPDATE_LEVEL, new ChallengeStarUpdataLevelReq(
                starChallenge, 0, floor, 1, ChallengeStarCloseType.Won, 100, 0)));
        }

        async Task Check(int count, int stars)
        {
            // The visit comes before the counts, so that they are read after the server has met
            // the player on the new day.
            await MessageWalk.Visit(player);
            foreach (var token in tokens) Assert.Equal(count, await player.Count(token));
            Assert.Equal(stars, (await Floors())[0].levelList.Count(star => star.state == ChallengeStarLevelState.Finish));
            Assert.Equal(stars, await player.FinishedModels());
        }

        async Task<List<ChallengeStarFloorData>> Floors() => (await Ask<ChallengeStarConfigData>(
            player, CHALLENGESTAR_GLOBAL_CONFIG, new ChallengeStarConfigReqData(starChallenge, 0, []))).starFloorList;
    }

    [Fact]
    public async Task TheArenaTakesHonorAndTokensOnlyWhileTheLaterWeekLasts()
    {
        const int token = 301, pastToken = 321, modelOfLastSeason = 1, error = 60;
        var player = await LogIn();
        await ArenaServerTest.GiveTeam(player);
        // The step of the loop also runs after the last fight, so four days are fought and the
        // clock stands on the fifth.
        for (var day = 0; day < 4; day++, SkipDays(1)) await ArenaServerTest.FightAll(player);
        var (honor, tokens, _) = await Read();

        SkipDays(error);
        var (honorAhead, tokensAhead, pastTokens) = await Read();
        // The later week begins with less honor but not without any, and the tokens have become
        // past ones: 40 and 0 turn into 0 and 40.
        Assert.InRange(honorAhead, 1, honor - 1);
        Assert.Equal((0, tokens), (tokensAhead, pastTokens));
        await ArenaServerTest.FightAll(player);
        var ahead = await Read();

        // Two round trips, since gains that were added again at each return would show only at the
        // second.
        for (var trip = 0; trip < 2; trip++)
        {
            SkipDays(-error);
            // Only what was won ahead is added to the right week. If honor fell from 1000 to 600
            // ahead and rose to 650 there, the right week has 1000 + 650 - 600 = 1050. Tokens
            // began at 0 ahead, so theirs are added whole.
            Assert.Equal((honor + ahead.Honor - honorAhead, tokens + ahead.Tokens, 0), await Read());
            SkipDays(error);
            Assert.Equal(ahead, await Read());
        }

        Assert.Equal(0, await Code(player, ARENA_NEW_SHOP_EXCHANGE_MESSAGE, new ArenaRequestShopExchangeReq(modelOfLastSeason, 0)));
        // What is spent from the past tokens ahead must be missing from the tokens of the right
        // week after the return.
        var spent = pastTokens - (await Read()).PastTokens;
        Assert.InRange(spent, 1, pastTokens);
        SkipDays(-error);
        Assert.Equal(tokens + ahead.Tokens - spent, (await Read()).Tokens);
        var rank = await BestRank();
        SkipDays(7);
        // The best rank falls by five or more within the week, but not below 1: from 12 to 7 at
        // most, from 4 to 1.
        Assert.InRange(await BestRank(), 1, Math.Max(rank - 5, 1));

        async Task<int> BestRank() => (await ArenaServerTest.Read(player)).arena!.weekMaxTier;

        async Task<(int Honor, int Tokens, int PastTokens)> Read() =>
            ((await ArenaServerTest.Read(player)).arena!.score, await player.Count(token), await player.Count(pastToken));
    }

    /// <summary>
    /// The card is bought on day 60 and the clock set back to day 50 and then to day 0. It pays on
    /// day 0, still pays on day 29 (0 + 90 - 61) and no longer on day 30, so its thirty days run
    /// from the right day.
    /// </summary>
    [Fact]
    public async Task AMonthCardThatWasBoughtAheadLastsOneMonthHoweverOftenTheClockIsSetBack()
    {
        var player = await LogIn();
        SkipDays(60);
        Assert.Equal(0, await Purchase(player, MonthCard));
        SkipDays(-10);
        // The count itself is dropped; the call lets the player be met on day 50, between the two
        // steps back.
        await player.Count(Diamonds);
        SkipDays(-50);
        Assert.Equal(0, await DailyReward());

        SkipDays(90);
        await player.Count(Diamonds);
        SkipDays(-61);
        Assert.Equal(0, await DailyReward());
        SkipDays(1);
        Assert.NotEqual(0, await DailyReward());

        Task<int> DailyReward() => TakeCardReward(player);
    }

    /// <param name="error">The days by which the clock is wrong at the purchase.</param>
    /// <param name="later">Those by which it is wrong for ten days of the card.</param>
    [Theory]
    [InlineData(60, 0)]
    [InlineData(0, -6)]
    public async Task AMonthCardPaysForEachOfItsDaysOnce(int error, int later)
    {
        var (player, rewards) = (await LogIn(), 0);
        SkipDays(error);
        Assert.Equal(0, await Purchase(player, MonthCard));
        SkipDays(-error);
        // With 0 and -6 the days played are 0 to 9, 4 to 13 and 20 to 109. Days 4 to 9 come twice
        // and 14 to 19 are jumped over, yet the 110 tries may pay only 29 or 30 times.
        await Play(10);
        SkipDays(later);
        await Play(10);
        SkipDays(-later);
        await Play(90);
        Assert.InRange(rewards, 29, 30);

        async Task Play(int days)
        {
            for (var day = 0; day < days; day++, SkipDays(1))
            {
                await player.Count(Diamonds);
                if (await TakeCardReward(player) == 0) rewards++;
            }
        }
    }

    /// <summary>
    /// Answers the server's code, which is 0 when the reward was paid.
    /// </summary>
    private static async Task<int> TakeCardReward(TestPlayer player) =>
        (await player.Post("checkorder/resource/operation?operation=10003")).code;

    /// <summary>The latest of the coming times that each message tells, by the names of their fields.</summary>
    private async Task<Dictionary<string, long>> ReadEnds(TestPlayer player)
    {
        const int longest = 1000;
        var (ends, now) = (new Dictionary<string, long>(), Clock.Now);
        foreach (var message in MessageWalk.Messages)
        {
            if ((await player.Send<object>(message, "{}"u8.ToArray())).data is not JsonElement data) continue;
            foreach (var (name, value) in JsonChanges.Values(data))
            {
                if (!long.TryParse(value, CultureInfo.InvariantCulture, out var time)) continue;
                // A number counts as a time only if, read as Unix milliseconds, it lies after now
                // and within 1000 days. Small amounts and ids drop out this way.
                if (time <= now.ToUnixTimeMilliseconds() || time > now.AddDays(longest).ToUnixTimeMilliseconds()) continue;
                // Keeps what follows the last bracket, so that the entries of a list share one
                // key: names such as list[0].endDate and list[7].endDate both end as .endDate, and
                // the later time wins.
                var end = $"{message} {name.Split(']')[^1]}";
                ends[end] = Math.Max(ends.GetValueOrDefault(end), time);
            }
        }

        return ends;
    }

    /// <summary>A dice on a cell that moves the player on gives nothing itself, so one empty turn is not the end.</summary>
    private async Task TakeAll(TestPlayer player)
    {
        // A turn with a gift sets the count back to 0, so only two empty turns in a row end the
        // loop. It relies on the gifts running out.
        for (var empty = 0; empty < 2;) empty = (await Take(player)).Count > 0 ? 0 : empty + 1;
    }

    /// <summary>Sends every message with some small numbers, and answers those that gave something and took nothing.</summary>
    private async Task<List<int>> Take(TestPlayer player)
    {
        const int numbers = 3;
        using var walk = new MessageWalk(Folder);
        await MessageWalk.Visit(player);
        var gifts = new List<int>();
        for (var number = 0; number < numbers; number++)
        {
            foreach (var message in MessageWalk.Messages)
            {
                var changes = (await walk.Send(player, message, walk.Ask(message, number))).Values;
                // Only pure gains count: +10 and +1 is a gift, +10 and -5 is a purchase, and no
                // change is neither. A message is added once for each number that pays, so it can
                // stand in the list up to three times.
                if (changes.Count > 0 && changes.All(change => change > 0)) gifts.Add(message);
            }
        }

        return gifts;
    }
}

/*
 * Plays the arena's celebration through the server's messages: points from reported battles, marks
 * that pay once, the extension sold after the end, and the final payout. Each test starts on the
 * first morning of a round and moves the clock. A round comes every 56 days and runs for 14, after
 * which the extension can be bought. Fight reports battles, Read and Claim use the celebration's
 * own messages, and Describe asks for its record in the list of activities.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The arena's celebration. A reported battle counts as a lost one.</summary>
public sealed class CelebrationTests : DrawTest
{
    private const int Battle = 3, Won = 15, Extension = 118, Card = 603, Frame = 3, Model = 8144;

    /// <summary>The first morning of a celebration.</summary>
    public CelebrationTests()
    {
        // Adding whole cycles of 56 days keeps the date at the same place in its round.
        Clock.Now = new DateTimeOffset(2024, 1, 6, 10, 0, 0, TimeSpan.Zero).AddDays(56 * 40);

        // Here the game's reports stand for battles.
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Rules"), "*.json"))
            Write($"rules/{Path.GetFileName(file)}", File.ReadAllBytes(file));
        // This has to follow the loop, or a copied Tasks.json would replace the empty one.
        Write("rules/Tasks.json", "{}");
    }

    [Fact]
    public async Task ReachedMarksPayOnce()
    {
        var player = await LogIn();
        // A battle brings one point and a win one more, so three battles that are all won make 3 +
        // 3 = 6.
        await Fight(player, battles: 3, wins: 3);
        Assert.Equal((6, 3), ((await Read(player)).arenaScoreTotal, (await Read(player)).kitIds.Count));

        // Mark 9 is not reached yet. It is left out of the reply and does not spoil the claim of
        // the other two.
        var claim = await Claim(player, 2, 6, 9);
        Assert.Equal([2, 6], claim.data!.taskIdList);
        Assert.Equal((266, 300), ((await Claim(player, 2)).code, await player.Count(Coins)));
    }

    [Fact]
    public async Task PointsComeBackAfterAClockThatWasAheadAndPayNothingAgain()
    {
        var player = await LogIn();
        await Fight(player, battles: 3, wins: 3);
        // Two rounds ahead. Points are kept for each round, so the two earned there neither join
        // nor replace the six of the first round. They show up again at the end, when the clock
        // gets there by steps of 56 days.
        SkipDays(112);
        Assert.Equal(0, (await Read(player)).arenaScoreTotal);
        await Fight(player, battles: 2);

        SkipDays(-112);
        // The marks were not claimed by hand, yet the claim is refused: they were paid when the
        // clock was past the end of their round.
        Assert.Equal((6, 266), ((await Read(player)).arenaScoreTotal, (await Claim(player, 2, 6)).code));
        SkipDays(56);
        Assert.Equal(0, (await Read(player)).arenaScoreTotal);
        SkipDays(56);
        Assert.Equal(2, (await Read(player)).arenaScoreTotal);
    }

    [Fact]
    public async Task MoreDaysAreSoldOnceAfterTheEndAndTheNextRoundStartsAnew()
    {
        var player = await LogIn();
        await Fight(player, battles: 2);
        // While the celebration itself runs, the extension is not for sale.
        Assert.NotEqual(0, await Purchase(player, Extension));

        SkipDays(14);
        var ended = await Read(player);
        Assert.Equal((3, true, 0), (ended.openState, ended.buyDelayLeftSec > 0, ended.kitIds.Count));
        // The remaining time is added to milliseconds without conversion, so the field holds
        // milliseconds in spite of its name.
        Assert.Equal(Clock.Now.ToUnixTimeMilliseconds() + ended.buyDelayLeftSec, (await Describe(player)).changeTime);
        Assert.Equal([2], (await Claim(player, 2, 9)).data!.taskIdList);

        Assert.Equal(0, await Purchase(player, Extension));
        Assert.NotEqual(0, await Purchase(player, Extension));
        // The extension continues the old count: 2 + 7 = 9 reaches the last mark, while mark 2 was
        // paid before and is not listed again.
        await Fight(player, battles: 7);
        Assert.Equal([9], (await Claim(player, 2, 9)).data!.taskIdList);

        // 14 + 42 = 56 days, so this is the first day of the next round.
        SkipDays(42);
        Assert.Equal((0, 2), ((await Read(player)).arenaScoreTotal, (await Read(player)).openState));
        Assert.Equal(10, await player.Count(701));
        SkipDays(14);
        Assert.Equal(0, await Purchase(player, Extension));
        // Day 24 of the round, ten days after the purchase: the extension is over and claims are
        // refused.
        SkipDays(10);
        Assert.Equal(136, (await Claim(player, 2)).code);
    }

    [Fact]
    public async Task WhoMissedTheCelebrationIsSoldNoMoreDays()
    {
        // The player logs in for the first time when the round is already over, so there is
        // nothing to extend.
        SkipDays(14);
        Assert.NotEqual(0, await Purchase(await LogIn(), Extension));
    }

    /// <param name="festivalDays">Both begin together. The extension is bought on the 17th day, and a battle fought on the 22nd.</param>
    /// <param name="points">Two for the battles of the first day, and one for the late battle if the extension still ran.</param>
    [Theory]
    [InlineData(24, 3)]
    [InlineData(20, 2)]
    [InlineData(10, 3)]
    public async Task TheExtensionEndsWithTheFestivalThatRunsWhenItIsBought(int festivalDays, int points)
    {
        var calendar = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Rules/Calendar.json"));
        // The pause takes up the difference, so the cycle stays at 56 days and the festival still
        // begins with the celebration.
        var festival = $"\"days\": {festivalDays}, \"pause\": {56 - festivalDays}";
        // The text must match the rule file exactly. Otherwise nothing is replaced, and each case
        // runs with the festival of 24 days.
        Write("rules/Calendar.json", calendar.Replace("\"days\": 24, \"pause\": 32", festival));
        var player = await LogIn();
        await Fight(player, battles: 2);
        SkipDays(16);
        Assert.Equal(0, await Purchase(player, Extension));
        // Day 21, counted from 0. A festival of 24 days still runs, so the battle counts. One of
        // 20 days has ended and took the extension with it. One of 10 days was over before the
        // purchase on day 16 and limits nothing.
        SkipDays(5);
        await Fight(player, battles: 1);
        Assert.Equal(points, (await Read(player)).arenaScoreTotal);
    }

    /// <summary>After the journey, the celebration goes on for most of a day, or no more extensions are sold.</summary>
    [Theory]
    [InlineData("Pacific/Kiritimati", "America/Los_Angeles", 13)]
    [InlineData("America/Los_Angeles", "Pacific/Kiritimati", 16.5)]
    public async Task ABoughtExtensionSurvivesAJourney(string from, string to, double day)
    {
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(from);
        var player = await LogIn();
        await Fight(player, battles: 2);
        // Kiritimati is nearly a day ahead. After 13 days it is on day 14, when the extension is
        // sold, while Los Angeles is still on day 13. After 16.5 days it is day 16 in Los Angeles,
        // but day 17 in Kiritimati.
        SkipDays(day);
        Assert.Equal(0, await Purchase(player, Extension));
        Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById(to);
        SkipDays(3);
        await Fight(player, battles: 1);
        Assert.Equal(3, (await Read(player)).arenaScoreTotal);
    }

    [Fact]
    public async Task TheEndPaysWhatWasReachedAndTellsTheGame()
    {
        var player = await LogIn();
        await Fight(player, battles: 24);
        SkipDays(18);
        await Fight(player, battles: 1);

        var record = await Describe(player);
        Assert.Contains(record.changeItemList, item => (item.itemId, item.itemNum) == (Coins, 300));
        Assert.Equal([Card, Frame, 606, Model], record.celebration!.wonRewards.Select(reward => reward.typeId));
        // Except leaves what the payout lacks, so an empty result means that it holds all five.
        // Other rewards may be there too.
        Assert.Empty(new[] { Card, Frame, 606, Model, Coins }.Except(record.payout.Select(reward => reward.typeId)));
        // The payout is told again until the game sends back its id. Telling it twice does not pay
        // twice, as the coins below show.
        Assert.Equal(record.payout, (await Describe(player)).payout);
        Assert.Empty((await Describe(player, record.payout[0].id)).payout);
        Assert.Equal(300, await player.Count(Coins));
    }

    [Fact]
    public async Task TheArenaTellsWhatTheEndHasPaidWhenItIsAskedFirst()
    {
        var player = await LogIn();
        await Fight(player, battles: 24);
        SkipDays(18);
        var told = (await player.Send<object>(ARENA_GLOABLE_MESSAGE)).sideTotals!;
        Assert.Contains(told, item => (item.itemId, item.itemNum) == (Coins, 300));
        // Unlike the payout in Describe, these totals are told a single time and need no
        // confirmation.
        Assert.Null((await player.Send<object>(ARENA_GLOABLE_MESSAGE)).sideTotals);
    }

    /// <summary>
    /// Wins are reported on top of the battles, not instead of them, so a won battle has to be
    /// counted in both numbers.
    /// </summary>
    private static async Task Fight(TestPlayer player, int battles, int wins = 0)
    {
        await Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, Battle, 0, battles, 0, 0));
        if (wins > 0) await Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, Won, 0, wins, 0, 0));
    }

    private static Task<AnniversaryConfigData> Read(TestPlayer player) => Ask<AnniversaryConfigData>(player, ANNIVER2_GLOBAL_CONFIG);

    private static Task<MessageDataTemplate<AnniversaryConfigData>> Claim(TestPlayer player, params List<int> marks) =>
        player.Send<AnniversaryConfigData>(ANNIVER2_GET_TASK_REWARD, new AnniversaryTaskRewardReqData(marks));

    /// <summary>
    /// A known payout of 0 means that the game has not confirmed any.
    /// </summary>
    private static async Task<OverAllActivityOpenStateRetDataConfig> Describe(TestPlayer player, int knownPayout = 0)
    {
        var request = new OverAllActivityOpenStateReqData { actList = [new(1, (int)ActivityOpenStateType.Anniversary, knownPayout)] };
        var records = await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, request);
        return records[0];
    }
}

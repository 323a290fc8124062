/*
 * Plays the star challenge against the server: stars are won or lit with cards, and the time to
 * play comes from a daily share, videos, packs and tasks. The helpers at the end build the
 * requests; those that return an int give the reply's code, where 0 is success, and the others
 * give its data. Time is checked by visiting again, since todayResTime adds up what is left of the
 * day's 240 seconds and of the seconds the player owns as goods. SkipDays moves the shared clock,
 * so the order of steps within a test matters.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class StarChallengeServerTests : DrawTest
{
    private const int Seconds = 16, Cards = 17, Tips = 3, Dome = 5231, Armillary = 5232;
    private const int SecondChance = 218, Booster = 214, SaleCards = 221;

    /// <summary>The second morning of a round.</summary>
    public StarChallengeServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 12, 10, 0, 0, TimeSpan.Zero).AddDays(14 * 40);

    [Fact]
    public async Task StarsAreLitInTurnAndTheLastOfAFloorBringsItsModel()
    {
        var player = await LogIn();
        var floors = (await Visit(player)).starFloorList;
        Assert.Equal([(Dome, 4), (Armillary, 9)], floors.Select(floor => (floor.rewardLevelId, floor.levelList.Count)));
        var (first, second) = (floors[0].floorId, floors[1].floorId);
        // Stars count from 1 and must be won in order. Star 2 before star 1, a star of the second
        // floor before the first is finished, and star 0 are each refused with 301.
        Assert.Equal((301, 301, 301), (await Win(player, first, 2), await Win(player, second, 1), await Win(player, first, 0)));

        for (var star = 1; star <= 4; star++) Assert.Equal(0, await Win(player, first, star));
        // Each star won also counts as a finished model for the daily task.
        Assert.Equal(4, await player.FinishedModels());
        var board = await Visit(player);
        ChallengeStarFloorState[] states = [ChallengeStarFloorState.Finish, ChallengeStarFloorState.Challenging];
        Assert.Equal(states, board.starFloorList.Select(floor => floor.floorState));
        Assert.Equal(0, board.floorId);

        // The same victory, told by both messages.
        Assert.Equal((0, 0), (await Win(player, second, 1), await Win(player, second, 1)));
        // The star was already won twice by the level message, and here the activity report tells
        // of it once more. One finished star on the second floor shows that no repeat went on to
        // light star 2.
        await Report(player, new() { starChallInfo = $"3_{second}_1" });
        Assert.Equal(1, (await Visit(player)).starFloorList[1].levelList.Count(star => star.state == ChallengeStarLevelState.Finish));
    }

    [Fact]
    public async Task TheNextStarGetsAnotherModelWhenThePlayerHasBuiltItsOwnElsewhere()
    {
        const int FinishModel = 1;
        var player = await LogIn();
        var before = await Levels();
        // The report says that the model of the first star was finished outside the challenge.
        // Only that star may get another model: the others keep theirs, and no model may appear
        // twice.
        await Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, FinishModel, 0, 1, before[0], 0));
        var after = await Levels();
        Assert.DoesNotContain(before[0], after);
        Assert.Equal((before.Count, before.Count), (after.Count, after.Distinct().Count()));
        Assert.Equal(before[1..], after[1..]);

        async Task<List<int>> Levels() =>
            [.. (await Visit(player)).starFloorList.SelectMany(floor => floor.levelList).Select(star => star.levelId)];
    }

    [Fact]
    public async Task ACardLightsOneStarAndEachRoundBringsOne()
    {
        var player = await LogIn();
        var floor = (await Visit(player)).starFloorList[0].floorId;
        // The single card goes to star 1. Lighting that star again gives 350 although no card is
        // left, so the lit star is noticed before the missing card, while star 2 gives 73 for want
        // of a card.
        Assert.Equal((0, 350, 73), (await Light(player, floor, 1), await Light(player, floor, 1), await Light(player, floor, 2)));
        Assert.Equal(0, await player.Count(Cards));

        SkipDays(14);
        // The floor belongs to the round before, so its id is refused with 136 and does not come
        // back in the new list.
        Assert.Equal(136, await Win(player, floor, 2));
        // The visit names the Dome as already owned. The second floor is therefore open at once,
        // though no star of this round has been won.
        var next = await Visit(player, owned: Dome);
        Assert.Equal((1, ChallengeStarFloorState.Challenging), (await player.Count(Cards), next.starFloorList[1].floorState));
        Assert.DoesNotContain(next.starFloorList, each => each.floorId == floor);

        SkipDays(12);
        Assert.Equal(136, await Code(player, CHALLENGESTAR_GLOBAL_CONFIG, new ChallengeStarConfigReqData(4, 0, [])));
    }

    [Fact]
    public async Task PlayedTimeIsTakenFromTheDayBeforeWhatWasBought()
    {
        var player = await LogIn();
        await player.Add(Seconds, 100);
        // The day's 240 seconds and the 100 added make 340.
        Assert.Equal(340, (await Visit(player)).todayResTime);
        // From 340 to 300, 40 seconds are taken from the day's share, which leaves 200 of it. From
        // 300 to 90, 210 are taken: the last 200 of the day and 10 of the 100 owned, so 90 remain
        // in both counts.
        await Close(player, ChallengeStarCloseType.Quit, left: 300);
        await Report(player, new() { leftTime = 90 });
        Assert.Equal((90, 90), ((await Visit(player)).todayResTime, await player.Count(Seconds)));

        SkipDays(1);
        // A new day brings 240 on top of the 90 owned. A left of -1 tells no time, so the 330 stay
        // untouched, whereas TimeOver with 12 left empties everything.
        await Close(player, ChallengeStarCloseType.TimeOver, left: -1);
        Assert.Equal(330, (await Visit(player)).todayResTime);
        await Close(player, ChallengeStarCloseType.TimeOver, left: 12);
        Assert.Equal(0, (await Visit(player)).todayResTime);

        SkipDays(3);
        Assert.Equal(240, (await Visit(player)).todayResTime);
        // Setting the clock back must not bring another 240 seconds; the earlier day stays used
        // up.
        SkipDays(-3);
        Assert.Equal(0, (await Visit(player)).todayResTime);
    }

    [Fact]
    public async Task TheSecondsOfAMonthCardAreToldOnceADay()
    {
        var player = await LogIn();
        await Purchase(player, MonthCard);
        // The first visit of a day tells of the 30 seconds and the second tells 0, so the game
        // does not announce them twice.
        Assert.Equal([30, 0], new[] { await Visit(player), await Visit(player) }.Select(board => board.vipRewardNum));
        SkipDays(1);
        Assert.Equal(30, (await Visit(player)).vipRewardNum);
    }

    [Fact]
    public async Task ALevelGoesOnWithTheSecondsOfAVideoAlone()
    {
        var player = await LogIn();
        // This differs from the helper's request for a video in its fourth value, which asks to
        // pay instead. The player cannot afford it.
        var paid = new ChallengeStarLookAdReq(4, 0, 0, 1, -1);
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, await Code(player, CHALLENGESTAR_WATCHAD_ADDTIME, paid));
        Assert.Equal(270, (await Video(player, isInLevel: false)).todayResTime);
        // Inside a level the request also says that 0 seconds are left. The 270 are dropped first
        // and the video's 30 are added after, so the level goes on with 30 only.
        Assert.Equal(30, (await Video(player, isInLevel: true)).todayResTime);

        // The reply was lost with the game, whose clock had run out.
        await Report(player, new() { leftTime = 0, costSucc = 1 });
        Assert.Equal(30, (await Visit(player)).todayResTime);
        // With the two videos above these make five, and the sixth on the next line is refused
        // with 134.
        for (var i = 0; i < 3; i++) await Video(player, isInLevel: false);
        Assert.Equal(134, await Code(player, CHALLENGESTAR_WATCHAD_ADDTIME, new ChallengeStarLookAdReq(4, 0, 0, 0, -1)));

        // The game does not report these videos apart.
        Assert.Equal(0, await ClaimTask(player, (int)ChallengeStarTaskType.LookAd));
    }

    [Fact]
    public async Task APaidPackIsGivenOnceWhetherItIsClaimedOrNot()
    {
        var player = await LogIn();
        var tips = await player.Count(Tips);
        // Claiming a pack that was not bought adds nothing.
        Assert.Equal(0, (await Claim(player, Booster)).buyAddTime);
        await Purchase(player, SecondChance);
        // The level has run out, so the 240 of the day are gone and the pack's 300 are all that is
        // left. The same claim again adds 0 and, although it also says 0 left, does not take the
        // 300 away.
        Assert.Equal((300, 300), Times(await Claim(player, SecondChance, left: 0)));
        Assert.Equal((0, 300), Times(await Claim(player, SecondChance, left: 0)));

        // The game ended before the level could use them.
        await Report(player, new() { leftTime = 0, costSucc = 1 });
        Assert.Equal(300, (await Visit(player)).todayResTime);

        await Purchase(player, Booster);
        // The Booster's goods have arrived before it is claimed: its 300 seconds join the 300
        // still owned. The claim that follows therefore adds 0.
        Assert.Equal((600, 3), (await player.Count(Seconds), await player.Count(Cards)));
        Assert.Equal(tips + 10, await player.Count(Tips));
        Assert.Equal((0, 600), Times(await Claim(player, Booster)));

        for (var i = 0; i < 3; i++) Assert.Equal(0, await Purchase(player, SaleCards));
        Assert.Equal(250, await Purchase(player, SaleCards));
    }

    [Fact]
    public async Task SecondsThatWerePaidForJustBeforeAKillOutliveTheLevel()
    {
        var player = await LogIn();
        await Purchase(player, SecondChance);
        // The result is dropped on purpose. What matters is that the server has answered a request
        // for the player's goods between the purchase and the report.
        await player.Count(Seconds);
        // The report says 0 left and nothing about the purchase. The day's 240 are lost, but the
        // 300 just bought must remain.
        await Report(player, new() { leftTime = 0 });
        Assert.Equal(300, (await Visit(player)).todayResTime);
    }

    [Fact]
    public async Task ATaskPaysOnceADay()
    {
        var player = await LogIn();
        await player.Add(Coins, 500);
        Assert.Equal((351, 0, 348), (await ClaimTask(player, 1), await ClaimTask(player, 7), await ClaimTask(player, 7)));
        // The task was claimed twice but paid its 30 seconds once: 240 + 30 = 270.
        Assert.Equal(270, (await Visit(player)).todayResTime);
        SkipDays(1);
        Assert.Equal((0, 301), (await ClaimTask(player, 7), await ClaimTask(player, 99)));
    }

    [Fact]
    public async Task ATaskStaysFinishedWhateverAmountTheGameReports()
    {
        const int watchedVideo = 21;
        var player = await LogIn();
        // Two such amounts added as plain ints would wrap round to -2 and make a finished task
        // look unfinished.
        var report = new TaskSystemReportReqData(0, watchedVideo, 0, int.MaxValue, 0, 0);
        for (var i = 0; i < 2; i++) await Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, report);
        Assert.Equal(0, await ClaimTask(player, (int)ChallengeStarTaskType.LookAd));
    }

    [Fact]
    public async Task AChallengeThatAPlayerNeverSawIsNotFinished()
    {
        SkipDays(12);
        // The challenge is closed on this day, but a player who never visited it must not be told
        // that it is finished.
        Assert.Equal(0, Assert.Single(await Report(await LogIn(), new())).isFinish);
    }

    private static (int Added, int Left) Times(ChallengeStarBuyPropsGiftData pack) => (pack.buyAddTime, pack.todayResTime);

    private static Task<ChallengeStarConfigData> Visit(TestPlayer player, params int[] owned) =>
        Ask<ChallengeStarConfigData>(player, CHALLENGESTAR_GLOBAL_CONFIG, new ChallengeStarConfigReqData(4, 0, [.. owned]));

    private static Task<int> Light(TestPlayer player, int floor, int star) =>
        Code(player, CHALLENGESTAR_LIGHTUP_LEVEL, new ChallengeStarOpenGridReq(4, floor, star, 0));

    /// <summary>
    /// A win also tells that 100 seconds are left, so it changes the time as well as the star.
    /// </summary>
    private static Task<int> Win(TestPlayer player, int floor, int star) =>
        Close(player, ChallengeStarCloseType.Won, left: 100, floor, star);

    private static Task<int> Close(TestPlayer player, ChallengeStarCloseType how, int left, int floor = 0, int star = 0) =>
        Code(player, CHALLENGESTAR_UPDATE_LEVEL, new ChallengeStarUpdataLevelReq(4, 0, floor, star, how, left, 0));

    /// <summary>
    /// The last value is the time left on the level's clock: 0 inside a level, and -1 outside one,
    /// where there is no clock to tell of.
    /// </summary>
    private static Task<ChallengeStarLookAdData> Video(TestPlayer player, bool isInLevel) => Ask<ChallengeStarLookAdData>(
        player, CHALLENGESTAR_WATCHAD_ADDTIME, new ChallengeStarLookAdReq(4, isInLevel ? 1 : 0, 0, 0, isInLevel ? 0 : -1));

    private static Task<ChallengeStarBuyPropsGiftData> Claim(TestPlayer player, int product, int left = -1) =>
        Ask<ChallengeStarBuyPropsGiftData>(player, CHALLENGESTAR_BUY_PROPS_GIFT, new ChallengeStarBuyPropsGiftReq(4, 0, product, left));

    private static Task<int> ClaimTask(TestPlayer player, int id) =>
        Code(player, CHALLENGESTAR_TASK_REWARD, new ChallengeStarReceiveTaskReq(4, id, 0, 64));

    /// <summary>
    /// The activity is added to the caller's own record, so each call needs a fresh one; a record
    /// used twice would name the challenge twice.
    /// </summary>
    private static Task<List<OverAllActivityOpenStateRetDataConfig>> Report(TestPlayer player, OverAllActivityOpenStateReqData report)
    {
        report.actList.Add(new(4, (int)ActivityOpenStateType.ChallengeStar));
        return Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, report);
    }
}

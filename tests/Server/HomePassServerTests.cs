/*
 * Runs the season pass of the pet home: hearts raise levels, levels give rewards in a free and a
 * bought row, and boxes and tasks add to them. Forty hearts make a level. Seasons last 28 days, so
 * tests that cross into another one count their SkipDays from the date set in the constructor.
 * Private helpers send one request each and mostly return the whole reply, because refusals are
 * told apart by code.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The pass of the pet home and the boxes on the island, with the game's own tables.</summary>
public sealed class HomePassServerTests : DrawTest
{
    /// <summary>
    /// Heart, SeasonToken and Sundial below are goods ids. Pass is the activity id sent with the
    /// requests, and IslandPass is the product that Purchase buys to open the second row.
    /// </summary>
    private const int Heart = 13, SeasonToken = 123, Pass = 10, IslandPass = 151;
    /// <summary>
    /// Reached is the code of a refusal: it answers a level not reached, a paid row not bought and
    /// a task not finished.
    /// </summary>
    private const int SundialLevel = 15, Sundial = 3315, BoxesTask = 15, Reached = 130;

    /// <summary>The second morning of a season.</summary>
    public HomePassServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 9, 10, 0, 0, TimeSpan.Zero).AddDays(28 * 40);

    [Fact]
    public async Task HeartsReachRewardsWhichAreTakenOnce()
    {
        var player = await LogIn();
        Assert.Equal(Reached, (await Take(player, level: 1)).code);
        // 80 hearts reach level 2. Taking level 1 a second time is no error but gives an empty
        // list.
        await player.Add(Heart, 80);
        Assert.Equal(300, (await Take(player, level: 1)).data!.taskRewardList.Single().bonusGoodsNum1);
        Assert.Empty((await Take(player, level: 1)).data!.taskRewardList);
        Assert.Equal(Reached, (await Take(player, level: 1, isPaidRow: true)).code);

        await Purchase(player, IslandPass);
        var all = (await Take(player, level: 0)).data!;
        // There is one entry per level, the first number for the free row and the second for the
        // bought one. Level 1 shows 0 as its free reward was taken before, so coins total 300 +
        // 600 and tokens 50 + 100.
        Assert.Equal([(0, 600), (50, 100)], all.taskRewardList.Select(reward => (reward.bonusGoodsNum1, reward.bonusGoodsNum2)));
        Assert.Equal((900, 150, 1), (await player.Count(Goods.Coin), await player.Count(Goods.HomeToken), all.vipRight));
    }

    [Fact]
    public async Task ASeasonPaysWhatWasReachedAndTheNextOneReplacesWhatThePlayerOwns()
    {
        var player = await LogIn();
        await Read(player);
        await player.Add(Heart, 40 * SundialLevel);
        // From the second day this leads to the 28th, when the pass is closed but the next season
        // has not begun. What was reached is paid by then and the hearts are gone.
        SkipDays(26);
        Assert.Equal(NetWorkErrorCode.GACHA_ACTIVITY_END, (await Read(player)).code);
        await AskForStates(player);
        Assert.Equal((1, 0), (await player.Count(Sundial), await player.Count(Heart)));

        SkipDays(1);
        var season = (await Read(player)).data!;
        // Levels count from 1 and the list from 0. The player now owns the sundial, so this level
        // offers 10 season tokens in its place.
        var level = season.bonusList[SundialLevel - 1];
        Assert.Equal((SeasonToken, 10, 0), (level.bonusGoodsId1, level.bonusGoodsNum1, season.heartToken));
    }

    [Fact]
    public async Task ASeasonPaysForFinishedTasksThatWereNotClaimed()
    {
        const int gift = 819;
        var player = await LogIn();
        await player.Add(Goods.Diamond, 1000);
        // They reach ten levels, and their price finishes the task to spend diamonds.
        for (var time = 0; time < 10; time++) await BuyHearts(player);
        // Goes straight to the first day of the next season, skipping the closing day, so the
        // payment must not depend on a request made on that day.
        SkipDays(27);
        await Read(player);
        Assert.Equal((2, 0), (await player.Count(gift), await player.Count(Heart)));
    }

    [Fact]
    public async Task BoxesComeOneAfterAnotherAndFinishATaskEveryDay()
    {
        var player = await LogIn();
        // The refusals differ by what is missing: 154 for coins, 155 for an ad ticket. A video
        // needs neither, so it opens the first box.
        Assert.Equal(154, (await Open(player, GetPetHomeRadBoxReq.Coins)).code);
        Assert.Equal(155, (await Open(player, GetPetHomeRadBoxReq.AdTicket)).code);
        var box = (await Open(player, GetPetHomeRadBoxReq.Video)).data!;
        Assert.Equal((5, 4, 1800, 0), (box.totalGiftSum, box.surplusGiftSum, box.surplusTime, box.randomGiftStatus));
        Assert.Equal(box.awardList.Single().itemNum, await player.Count(box.awardList.Single().itemId));
        // The next box needs a wait of 1800 seconds, hence 156, and one box does not finish the
        // task.
        Assert.Equal((156, Reached), ((await Open(player, GetPetHomeRadBoxReq.Video)).code, (await Claim(player, BoxesTask)).code));

        Clock.Now += TimeSpan.FromMinutes(30);
        await player.Add(Goods.Coin, 500);
        // This second box finishes the task; the claim waits until the clock has been away and
        // back.
        Assert.Equal(0, (await Open(player, GetPetHomeRadBoxReq.Coins)).code);

        // A clock that is ahead for a while costs nothing of the day.
        SkipDays(60);
        await Read(player);
        SkipDays(-60);
        // The first claim pays 8 hearts and the second 0 without an error, in the order the tuple
        // evaluates them.
        Assert.Equal((8, 0), ((await Claim(player, BoxesTask)).data!.rewardToken, (await Claim(player, BoxesTask)).data!.rewardToken));
        Assert.Equal(8, await player.Count(Heart));
        SkipDays(1);
        Assert.Equal(Reached, (await Claim(player, BoxesTask)).code);
    }

    [Fact]
    public async Task TheGameCannotReportWhatTheServerCountsItself()
    {
        const int firstOwn = 101, lastOwn = 115;
        var player = await LogIn();
        var before = await Tasks();
        for (var act = firstOwn; act <= lastOwn; act++)
            await Ask<object>(player, TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 1000, 0, 0));
        // The tasks are copied into tuples before and after, so the lists are compared by value.
        // Reports of 1000 for the acts 101 to 115 must not move any number or state.
        Assert.Equal(before, await Tasks());

        async Task<List<(int, int, PetHomeBattleTaskStatus)>> Tasks() =>
            (await Read(player)).data!.taskList.ConvertAll(task => (task.id, task.num, task.state));
    }

    [Fact]
    public async Task AfterTheFifthBoxTheNextOneComesAtMidnight()
    {
        var player = await LogIn();
        // Four boxes, each followed by 30 minutes, bring the clock from 10:00 to 12:00. The fifth
        // therefore leaves 12 hours until midnight, not the usual 1800 seconds.
        for (var box = 1; box < 5; box++, Clock.Now += TimeSpan.FromMinutes(30)) await Open(player, GetPetHomeRadBoxReq.Video);
        var last = (await Open(player, GetPetHomeRadBoxReq.Video)).data!;
        Assert.Equal((0, 12 * 3600), (last.surplusGiftSum, last.surplusTime));
        Clock.Now += TimeSpan.FromHours(1);
        Assert.Equal(156, (await Open(player, GetPetHomeRadBoxReq.Video)).code);
    }

    [Fact]
    public async Task TheBoughtRowHasARedPointOfItsOwn()
    {
        var player = await LogIn();
        await player.Add(Heart, 40);
        await Take(player, level: 1);
        Assert.Equal(0, (await Read(player)).data!.redPoint);
        await Purchase(player, IslandPass);
        // The free reward of level 1 is taken, so the point can only come from the paid row, which
        // the purchase has just opened.
        Assert.Equal(1, (await Read(player)).data!.redPoint);
        await Take(player, level: 1, isPaidRow: true);
        Assert.Equal(0, (await Read(player)).data!.redPoint);
    }

    [Fact]
    public async Task HeartsAreSoldTenTimesAtRisingPrices()
    {
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, (await BuyHearts(player)).code);
        await player.Add(Goods.Diamond, 2000);
        for (var time = 0; time < 10; time++) Assert.Equal(0, (await BuyHearts(player)).code);
        // Enough diamonds are left for this eleventh try, so the refusal is due to the count. Ten
        // purchases gave 10 * 40 = 400 hearts for 950 diamonds.
        Assert.Equal((HomePassCode.NoHeartsLeft, 400), ((await BuyHearts(player)).code, await player.Count(Heart)));
        Assert.Equal(2000 - 950, await player.Count(Goods.Diamond));
    }

    [Fact]
    public async Task NoHeartsAreSoldOnceTheLastRewardIsReached()
    {
        const int lastLevel = 1200, toBuy = 1;
        var player = await LogIn();
        await player.Add(Goods.Diamond, 200);
        // The constant counts hearts, not levels: 1200 / 40 is level 30. One heart short of it, a
        // purchase is still allowed.
        await player.Add(Heart, lastLevel - 1);
        Assert.Equal(0, (await BuyHearts(player)).code);
        var refused = await BuyHearts(player);
        // The one purchase cost 50 of the 200 diamonds. The next is refused long before the tenth,
        // and its task is already shown as Received.
        Assert.Equal((HomePassCode.NoHeartsLeft, 150), (refused.code, await player.Count(Goods.Diamond)));
        Assert.Equal(PetHomeBattleTaskStatus.Received, refused.data!.taskList.Single(task => task.id == toBuy).state);
    }

    private static Task<int> AskForStates(TestPlayer player) => Code(
        player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG,
        new OverAllActivityOpenStateReqData { actList = [new(Pass, (int)ActivityOpenStateType.PetHomeBattle)] });

    private static Task<MessageDataTemplate<HomeBattleConfigData>> Read(TestPlayer player) =>
        player.Send<HomeBattleConfigData>(PETHOME_BATTLE_CONFIG, new HomeBattleConfigReq(Pass));

    /// <summary>
    /// Level 0 stands for all rewards at once and sets the last argument to 1; with any other level
    /// only that one is taken, from the row that isPaidRow picks.
    /// </summary>
    private static Task<MessageDataTemplate<HomeBattleTokenRewardResData>> Take(TestPlayer player, int level, bool isPaidRow = false) =>
        player.Send<HomeBattleTokenRewardResData>(
            PETHOME_BATTLE_HEART_REWARD, new HomeBattleTokenRewardReq(Pass, level, isPaidRow ? 1 : 0, level == 0 ? 1 : 0));

    private static Task<MessageDataTemplate<HomeBattleGetTaskRewardData>> Claim(TestPlayer player, int task) =>
        player.Send<HomeBattleGetTaskRewardData>(PETHOME_BATTLE_TASK_REWARD, new HomeBattleGetTaskRewardReq(Pass, task));

    private static Task<MessageDataTemplate<HomeBattleBuyHeartData>> BuyHearts(TestPlayer player) =>
        player.Send<HomeBattleBuyHeartData>(PETHOME_BATTLE_BUY_HEART, new HomeBattleBuyHeartReq(Pass));

    private static Task<MessageDataTemplate<GetPetHomeRadBoxResData>> Open(TestPlayer player, int way) =>
        player.Send<GetPetHomeRadBoxResData>(PETHOME_GET_RANDOM_BOX, new GetPetHomeRadBoxReq(Pass, way));
}

/*
 * Plays the travel diary through server messages and checks miles, task states, prices and
 * rewards. Each test logs a player in, acts through the small request helpers at the end, and
 * reads the diary again to see what was kept. The clock inherited from DrawTest is shared by
 * server and test, so SkipDays moves the player through days and 28-day rounds. A report sent
 * before the first Read of the diary does not count, so the tests that need progress read first.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class TravelDiaryServerTests : DrawTest
{
    private const int Models = 101, Tips = 201, Spending = 501, Juno = 384;

    /// <summary>
    /// The 70 here is the same number that the claim, exchange, purchase and red point requests
    /// carry, so they must change together.
    /// </summary>
    private static readonly TravelDiaryConfigReqData ask = new(70);

    /// <summary>The second day of a round.</summary>
    public TravelDiaryServerTests() => Clock.Now = new DateTimeOffset(2024, 1, 28, 10, 0, 0, TimeSpan.Zero).AddDays(28 * 20);

    [Fact]
    public async Task FinishedModelsAndTipsPayMilesOnceAndTheNextTaskFollows()
    {
        var player = await LogIn();
        // This report comes before the first Read, so the progress read next is still 0.
        await Report(player, 1, level: 7);
        Assert.Equal(0, Find(await Read(player), Models).progress);

        // Level 7 counts once: its repeat changes no task and returns an empty list. Level 21 is a
        // second, different level, which brings progress to 2 and the task to status 2, ready to
        // claim.
        await Report(player, 1, level: 7);
        Assert.Empty((await Report(player, 1, level: 7)).travelDiaries);
        var reached = Assert.Single((await Report(player, 1, level: 21)).travelDiaries);
        Assert.Equal((Models, 2, 2), (reached.taskId, reached.status, reached.progress));

        // Claiming pays 40 miles, removes task 101 and hands out 102 in the same reply. A repeated
        // claim is refused, so the miles cannot be paid twice.
        var claimed = await Ask<TraveDiaryRewardData>(player, TRAVEL_GET_TASK_REWARD, Claim(Models));
        Assert.Equal((40, Models, 102), (claimed.traveVal, claimed.deleteTaskId, claimed.addTravelDiaries.Single().taskId));
        Assert.Equal(NetWorkErrorCode.TraveDiary_taskStatusError, await Code(player, TRAVEL_GET_TASK_REWARD, Claim(Models)));

        await Report(player, 2);
        await Ask<TraveDiaryRewardData>(player, TRAVEL_GET_TASK_REWARD, Claim(Tips));
        // The clock goes three days ahead for one report and then back. That report must not
        // reopen the tips task, which still has status 4, claimed, on the day it was paid. One day
        // later it is back at status 1, and the 50 miles are 40 for the models plus 10 for the
        // tips.
        SkipDays(3);
        await Report(player, 2);
        SkipDays(-3);
        Assert.Equal(4, Find(await Read(player), Tips).status);
        SkipDays(1);
        Assert.Equal((1, 50), (Find(await Read(player), Tips).status, (await Read(player)).traveVal));
    }

    [Fact]
    public async Task MilesCostMoreEachTimeAndOpenEveryRewardOnce()
    {
        var player = await LogIn();
        await Read(player);
        // Adding the difference sets the balance to exactly 1000, whatever a login gives.
        await player.Add(Diamonds, 1000 - await player.Count(Diamonds));
        var bought = await Buy(player);
        Assert.Equal((20, 980, 30), (bought.traveVal, bought.diamond, bought.costDiamondNum));
        // Ten purchases of 20 miles make 200. Prices of 20, 30 and so on up to 110 add up to 650,
        // which leaves 350 diamonds.
        for (var i = 0; i < 9; i++) bought = await Buy(player);
        Assert.Equal((200, 350), (bought.traveVal, bought.diamond));
        Assert.Equal(2, Find(await Read(player), Spending).status);

        // Reward 2 is taken before reward 1 to show that the order is free. Reward 3 needs more
        // than 200 miles, and 9 does not exist.
        var pieces = await Ask<TravelExchangeRewardData>(player, TRAVEL_EXCHANGE_REWARD, Take(2));
        Assert.Equal((Juno, 5), (pieces.bagItems.Single().itemId, pieces.bagItems.Single().itemNum));
        await Ask<TravelExchangeRewardData>(player, TRAVEL_EXCHANGE_REWARD, Take(1));
        Assert.Equal(NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED, await Code(player, TRAVEL_EXCHANGE_REWARD, Take(2)));
        Assert.Equal(NetWorkErrorCode.USER_MILEAGENUM_NOTENOUGH, await Code(player, TRAVEL_EXCHANGE_REWARD, Take(3)));
        Assert.Equal(NetWorkErrorCode.TraveDiary_configNo_find, await Code(player, TRAVEL_EXCHANGE_REWARD, Take(9)));

        // After 14 days the round no longer sells miles. After 14 more a new round has begun: the
        // price is back at 20, but the 200 miles remain, so exchanging rewards did not use them up
        // either.
        SkipDays(14);
        Assert.Equal(NetWorkErrorCode.TraveDiary_End, await Code(player, TRAVEL_BUY_TRAVEL, new TraveDiaryReqBuyTravel(601, 70)));
        SkipDays(14);
        Assert.Equal((200, 20), ((await Read(player)).traveVal, (await Read(player)).costDiamondNum));
    }

    [Fact]
    public async Task ARideUpTheFortuneTowerCountsOnceThoughTheDailyTasksHearOfItToo()
    {
        var player = await LogIn();
        await Read(player);
        // Both messages tell of the same ride, and the progress of 1 shows that it is not counted
        // twice. Their result codes are ignored.
        await Code(player, DAILYTASK_SEND_TASK_DATA, new DailyTaskReqEventData(401, 1, []));
        await Code(player, TRAVEL_SEND_TASK_DATA, new TraveDiaryReqEventData(1, 4, 0, 70));
        Assert.Equal(1, Find(await Read(player), 401).progress);
    }

    [Fact]
    public async Task AModelThatTheKitsGiftHasOpenedLeavesNoRedPoint()
    {
        var player = await LogIn();
        await Read(player);
        await player.Add(Diamonds, 1000);
        // Five purchases give 100 miles and reach both spending tasks. Claiming those and taking
        // reward 2 removes these causes of a red point, so the stored value below decides between
        // true and false.
        for (var i = 0; i < 5; i++) await Buy(player);
        await Ask<TraveDiaryRewardData>(player, TRAVEL_GET_TASK_REWARD, Claim(Spending));
        await Ask<TraveDiaryRewardData>(player, TRAVEL_GET_TASK_REWARD, Claim(Spending + 1));
        await Ask<TravelExchangeRewardData>(player, TRAVEL_EXCHANGE_REWARD, Take(2));
        Assert.True(await HasRedPoint(player));

        await player.Store("SilkRoadCaravanYurtCampunlockBase", "1");
        Assert.False(await HasRedPoint(player));
    }

    private static async Task<bool> HasRedPoint(TestPlayer player)
    {
        var request = new OverAllActivityOpenStateReqData { actList = [new(70, (int)ActivityOpenStateType.TravelDiary)] };
        var states = await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, request);
        return states[0].redPoint == 1;
    }

    private static TraveDiaryReqGetReward Claim(int task) => new(task, 70);

    private static TraveDiaryReqExchangeReward Take(int reward) => new(70, reward, []);

    private static TravelDiaryTaskMsgData Find(TraveDiaryConfigData diary, int task) =>
        diary.travelDiaries.Single(each => each.taskId == task);

    private static Task<TraveDiaryConfigData> Read(TestPlayer player) => Ask<TraveDiaryConfigData>(player, TRAVEL_GLOBAL_CONFIG, ask);

    private static Task<TraveDiaryBuyTravelData> Buy(TestPlayer player) =>
        Ask<TraveDiaryBuyTravelData>(player, TRAVEL_BUY_TRAVEL, new TraveDiaryReqBuyTravel(601, 70));

    private static async Task<TraveFinishEventData> Report(TestPlayer player, int type, int level = 0)
    {
        // The level tells one model from another for type 1; the tips report, type 2, leaves it at
        // 0.
        var report = new TaskSystemReportReqData(0, type, 0, 1, level, 1);
        return (await Ask<TaskSystemReportMsgData>(player, TASKSYSTEM_SEND_TASK_DATA, report)).finishEventResponse;
    }
}

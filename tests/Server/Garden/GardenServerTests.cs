/*
 * Follows the flower garden through its cycle: a run is opened, flowers grow, they are picked, the
 * garden cools, and the next run may open. Change sends a plain garden request, State reads
 * without acting, and Pick takes flowers; all three return the garden after the request. PastGuide
 * brings a player beyond the short guided run, so later runs have their normal length. The clock
 * is moved by hand between the steps, and the expected numbers depend on those exact moves.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.CTreeStateType;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class GardenServerTests : DrawTest
{
    private const int FirstFlower = 2004, FirstGreatFlower = 2010;

    [Fact]
    public async Task TheGuidedPickIsFreeAndPaysForTheFirstLevel()
    {
        var player = await LogIn();
        var diamonds = await player.Count(Diamonds);
        Assert.Equal((NotOpen, 1), Short(await State(player)));

        await Change(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG);
        Clock.Now += TimeSpan.FromSeconds(7); // The game asks up to a second early.
        var ripe = await State(player);
        // The guided run offers 30 flowers, or 60 for a paid pick whose price is zero diamonds.
        Assert.Equal((OnHookFinish, 1, 30, 60, 0),
            (ripe.civilizationTreeStateType, ripe.isGuide, ripe.stateReceiveNum, ripe.stateBuyReceiveNum, ripe.stateBuyDiamond));

        Assert.Equal((Cooling, 2), Short(await Pick(player, CTreeReceiveType.FinishedPaid)));
        // The doubled amount arrived and the diamonds did not change, so the paid pick was really
        // free.
        Assert.Equal((diamonds, 60), (await player.Count(Diamonds), await player.Count(FlowerOf(ripe))));

        var level = await LevelUp(player, ripe.civilizationTreeType);
        // The first level took 20 of the 60 flowers, and the 40 left are just what the next level
        // asks for.
        Assert.Equal((1, 5, 40, 40), (level.currLevelNum, level.currMainProperAddition, level.currFruitNum, level.reqUpgradeNum));
        Assert.Equal(0, (await State(player)).isGuide);
        // The other property has its own kind of flower, of which this player has none.
        Assert.Equal(NetWorkErrorCode.TREE_UPGRADE_FRUIT_ERROR,
            await Code(player, CIVILIZATIONTREE_UPLEVE_CONFIG, new CivilizationTreeLevelUpReqData(1, Other(ripe), 0)));
    }

    [Fact]
    public async Task ADayHasFourRunsWhoseFlowersArePickedInParts()
    {
        var player = await PastGuide();
        // The guided run was the first of the day, so the one opened next is the second.
        await Change(player, CIVILIZATIONTREE_SKIPCOOLING_CONFIG);
        var running = await Change(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG);
        var flowers = await player.Count(FlowerOf(running));
        Assert.Equal(NetWorkErrorCode.TREE_RECEIVE_TIME_ERROR, await PickCode(player, CTreeReceiveType.GrownPaid, 20));

        Clock.Now += TimeSpan.FromMinutes(20.5);
        // Only whole minutes count: 20.5 give 20, and two minutes grow one flower.
        Assert.Equal((20, 10), Grown(await State(player)));
        Clock.Now += TimeSpan.FromMinutes(30);
        // Of 50 grown minutes 15 are picked. They yield 7 flowers, rounded down from 7.5, and the
        // 35 minutes left hold the other 18 of the 25 grown, so no flower is lost to rounding.
        Assert.Equal((35, 18), Grown(await Pick(player, CTreeReceiveType.Grown, 15)));
        Clock.Now += TimeSpan.FromMinutes(10);
        // Growth stops at 60 minutes, so 45 remain and the 99 asked for are cut down to them. That
        // empties the run and starts the cooling.
        Assert.Equal(Cooling, (await Pick(player, CTreeReceiveType.GrownPaid, 99)).civilizationTreeStateType);
        // The free pick gave 7. The last one takes the remaining 23 of 30 flowers, doubled to 46
        // because it is paid.
        Assert.Equal(flowers + 7 + 46, await player.Count(FlowerOf(running)));

        for (var run = 3; run <= 4; run++)
        {
            // Half an hour is enough to wait out the cooling after a pick.
            Clock.Now += TimeSpan.FromMinutes(30);
            Assert.Equal(run, (await Change(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG)).openTimes);
            Assert.Equal(OnHookFinish, (await Change(player, CIVILIZATIONTREE_SKIPONHOOK_CONFIG)).civilizationTreeStateType);
            await Pick(player, CTreeReceiveType.Finished);
        }

        var over = await State(player);
        // After the fourth run the garden already shows the property of the next day.
        Assert.Equal((EndTime, Other(running)), (over.civilizationTreeStateType, over.civilizationTreeType));
        Assert.Equal(NetWorkErrorCode.TREE_START_MAX_ERROR, await Code(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG, Ask()));
        // stateTime is the wait in milliseconds, and moving the clock by exactly that much must
        // already open the new day with no runs counted.
        Clock.Now += TimeSpan.FromMilliseconds(over.stateTime);
        Assert.Equal((NotOpen, 0), ((await State(player)).civilizationTreeStateType, (await State(player)).openTimes));
    }

    [Fact]
    public async Task TheDailyTaskCountsARunOnceItIsPickedToTheEnd()
    {
        var player = await PastGuide();
        // Moves past the day of the guided run, so its pick belongs to an earlier day than the
        // task checked here.
        SkipDays(1);
        await Change(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG);
        Clock.Now += TimeSpan.FromMinutes(20.5);
        // Takes everything grown so far, but the run still has 40 minutes to go and so does not
        // count yet.
        await Pick(player, CTreeReceiveType.Grown, 20);
        Assert.False(await IsTaskDone());

        Clock.Now += TimeSpan.FromMinutes(40);
        await Pick(player, CTreeReceiveType.Finished);
        Assert.True(await IsTaskDone());

        async Task<bool> IsTaskDone()
        {
            var tasks = await Ask<TaskListData>(player, DAILYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
            return tasks.dayTasks.Exists(task => task.taskId == 1001 && task.status == (int)DailyTaskStatus.CanReceive);
        }
    }

    [Fact]
    public async Task TheBestCharacterAndTheMonthCardMakeARunGrowMore()
    {
        var player = await PastGuide();
        var property = (await State(player)).civilizationTreeType;
        // Both characters are reported as owned, the second with one more avatar unlocked; the
        // garden must choose that one.
        await player.Send<object>(PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData
        {
            charactorList = [new() { id = 1, avatarUnLockList = [0] }, new() { id = 2, avatarUnLockList = [0, 1] }],
        });
        await Purchase(player, MonthCard);

        var tended = await State(player);
        // The property grown is not fixed by the test, and the character's bonus depends on it.
        var bonus = property == CTreeMainPropertiesType.CZ ? 20 : 10;
        Assert.Equal((2, 2, bonus, 20), (tended.characterId, tended.characterSubLevel, tended.characterAddition, tended.vipAddition));
        Clock.Now += TimeSpan.FromMinutes(30);
        await Change(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG);
        Clock.Now += TimeSpan.FromHours(1);
        // The two bonuses are added before they are applied to the 30 flowers: 20 and 10 percent
        // give 39, 20 and 20 percent give 42.
        Assert.Equal(30 * (120 + bonus) / 100, (await State(player)).stateReceiveNum);
    }

    [Fact]
    public async Task ThreeVideosADayBringFlowersAndTakeNoRuns()
    {
        var player = await LogIn();
        await player.Add(AdTickets, 1);
        // The single ad ticket pays for the first video. The refused second attempt must not count
        // towards the three of the day, since two more succeed below.
        Assert.Equal((0, NetWorkErrorCode.USER_RESOURCE_NOTENOUGH), (await Watch(1), await Watch(1)));
        await Watch(0);
        var last = await Ask<CivilizationTreeGlobalData>(
            player, CIVILIZATIONTREE_AD_RECEIVE_MESSAGE, new CivilizationTreeAdReceiveReqData(0));
        Assert.Equal([5, 5, 5, 5, 5, 5], last.itemsReceive.Select(item => item.itemNum));
        Assert.Equal((25, NetWorkErrorCode.TREE_VIDEO_NO_TIMES), (await player.Count(FlowerOf(last)), await Watch(0)));
        // Videos leave the number of opened runs at zero.
        Assert.Equal(0, (await State(player)).openTimes);

        Task<int> Watch(int ticket) => Code(player, CIVILIZATIONTREE_AD_RECEIVE_MESSAGE, new CivilizationTreeAdReceiveReqData(ticket));
    }

    [Fact]
    public async Task AFullGardenMovesToTheGreenhouseWithItsLevelsAndFlowers()
    {
        var player = await PastGuide();
        Assert.Equal(NetWorkErrorCode.TREE_UPGRADE_LEVEL_ERROR, await Code(player, UPDATE_TREE, new TreeUpdateReqData(1, 0)));
        for (var property = CTreeMainPropertiesType.RW; property <= CTreeMainPropertiesType.ZR; property++)
        {
            // Sets the stock to exactly 1107. Ten levels cost 1100 in all, from 20 and 40 upwards,
            // which leaves 7 flowers to be carried over.
            await player.Add(FirstFlower + (int)property - 1, 1107 - await player.Count(FirstFlower + (int)property - 1));
            for (var level = 1; level <= 10; level++) await LevelUp(player, property);
            // The eleventh level is refused because of the level limit, and not for want of
            // flowers.
            Assert.Equal(NetWorkErrorCode.TREE_UPGRADE_LEVEL_ERROR,
                await Code(player, CIVILIZATIONTREE_UPLEVE_CONFIG, new CivilizationTreeLevelUpReqData(1, property, 0)));
        }

        Assert.Equal((CanUpDate, 1), ((await State(player)).civilizationTreeStateType, (await State(player)).canUpTree));
        var asked = new OverAllActivityOpenStateReqData { actList = [new(1, (int)ActivityOpenStateType.CivilizationTree)] };
        var told = await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, asked);
        Assert.Equal((1, 1), (told[0].canUpTree, told[0].redPoint));
        var moved = await Ask<TreeUpdateData>(player, UPDATE_TREE, new TreeUpdateReqData(1, 0));
        // The move turns the 7 left of each kind into 7 great flowers, with one entry for each of
        // the six properties.
        Assert.Equal((2, 6, 7), (moved.id, moved.newItemList.Count, moved.newItemList[5].itemNum));
        Assert.Equal((0, 7), (await player.Count(FirstFlower), await player.Count(FirstGreatFlower)));

        var levels = await Ask<List<CivilizationTreeLevelUpItemData>>(player, CIVILIZATIONTREE_UPLEVELDATA_CONFIG, Ask());
        var login = await Ask<GoodsSynInitSubData>(player, PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData());
        // The levels reached are kept, the limit rises from 10 to 20, and the next level costs
        // 250.
        Assert.All(levels, level => Assert.Equal((10, 20, 250), (level.currLevelNum, level.maxLevelNum, level.reqUpgradeNum)));
        // The login data and the garden report the same rates and levels, so the two must not
        // drift apart after a move.
        Assert.Equal(login.treeRateList, (await State(player)).mainProperDataList.Select(each => each.addition));
        Assert.Equal(login.treeLevelList, levels.Select(level => level.currLevelNum));
    }

    private static CivilizationTreeReqData Ask() => new(1, 0);

    private static (CTreeStateType, int) Short(CivilizationTreeGlobalData garden) => (garden.civilizationTreeStateType, garden.isGuide);

    private static (int, int) Grown(CivilizationTreeGlobalData garden) => (garden.existTime, garden.existFruitNum);

    /// <summary>
    /// Flower ids follow the properties, which count from one: property 1 has flower 2004 and
    /// property 6 has 2009.
    /// </summary>
    private static int FlowerOf(CivilizationTreeGlobalData garden) => FirstFlower + (int)garden.civilizationTreeType - 1;

    /// <summary>Tomorrow's property.</summary>
    private static CTreeMainPropertiesType Other(CivilizationTreeGlobalData garden) =>
        (CTreeMainPropertiesType)((int)garden.civilizationTreeType % 6 + 1);

    private static Task<CivilizationTreeGlobalData> Change(TestPlayer player, int message) =>
        Ask<CivilizationTreeGlobalData>(player, message, Ask());

    private static Task<CivilizationTreeGlobalData> State(TestPlayer player) => Change(player, CIVILIZATIONTREE_GLOBAL_CONFIG);

    private static Task<CivilizationTreeGlobalData> Pick(TestPlayer player, CTreeReceiveType type, int minute = 0) =>
        Ask<CivilizationTreeGlobalData>(player, CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG,
            new CivilizationTreeReceiveFruitReqData(1, type, 0, minute));

    /// <summary>
    /// Returns the code instead of the garden, for picks that are expected to be refused.
    /// </summary>
    private static Task<int> PickCode(TestPlayer player, CTreeReceiveType type, int minute) =>
        Code(player, CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, new CivilizationTreeReceiveFruitReqData(1, type, 0, minute));

    private static Task<CivilizationTreeLevelUpItemData> LevelUp(TestPlayer player, CTreeMainPropertiesType property) =>
        Ask<CivilizationTreeLevelUpItemData>(player, CIVILIZATIONTREE_UPLEVE_CONFIG, new CivilizationTreeLevelUpReqData(1, property, 0));

    /// <summary>A player whose first run is picked, and whose garden is cooling.</summary>
    private async Task<TestPlayer> PastGuide()
    {
        var player = await LogIn();
        await player.Add(Diamonds, 500);
        await Change(player, CIVILIZATIONTREE_OPENONHOOK_CONFIG);
        // Eight seconds ripen the guided run, while later ones take an hour.
        Clock.Now += TimeSpan.FromSeconds(8);
        await Pick(player, CTreeReceiveType.Finished);
        return player;
    }
}

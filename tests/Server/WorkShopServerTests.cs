/*
 * Plays the workshop event through server messages: paying for rounds, reporting the fragments
 * won, trading them for models, and turning leftovers into coins. Tests set exact balances with
 * Own or Add, act through the helpers at the end, and check both the result codes and the ledger.
 * Read is more than a query, since it also hands out what a pack brings and converts fragments
 * that are no longer needed. Several checks therefore depend on whether a Read has come in
 * between.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>The workshop on the thirteenth of its nineteen days.</summary>
public sealed class WorkShopServerTests : DrawTest
{
    private const int Flower = 201, Ticket = 202, Leaf = 203, Moon = 204, Snow = 205, Sun = 206;
    /// <summary>
    /// The digit in Clock1 keeps the constant from hiding the clock inherited from DrawTest.
    /// </summary>
    private const int Bridge = 926, Church = 927, Clock1 = 925;
    private const int SpeedUpPack = 33;

    [Fact]
    public async Task ThreeRoundsADayAreFreeAndSixMoreCostDiamonds()
    {
        var player = await LogIn();
        // Six rounds at 20 diamonds cost 120, so a start of exactly 125 leaves 5.
        await player.Add(Diamonds, 125 - await player.Count(Diamonds));
        var state = await Read(player);
        Assert.Equal((33, 2, 1, 2, 10, 6), (
            state.kitId, state.openState, state.freeTimes, state.adOrVipTimes, state.diamondTimes, state.surplusTicketsSum));
        // One free round and two for a video or a privilege make three, and the Free type can pay
        // for them all. Asking for a video afterwards finds the same supply empty.
        for (var i = 0; i < 3; i++) Assert.Equal(0, await Pay(player, WorkShopTicketType.Free));
        Assert.Equal(301, await Pay(player, WorkShopTicketType.Free));
        Assert.Equal(301, await Pay(player, WorkShopTicketType.Video));

        for (var i = 0; i < 6; i++) Assert.Equal(0, await Pay(player, WorkShopTicketType.Diamonds));
        // The seventh round is refused with 301, for the daily limit, although the 5 diamonds
        // would not pay for it either. On the next day the limit is fresh and the same balance
        // gives 307.
        Assert.Equal((301, 5), (await Pay(player, WorkShopTicketType.Diamonds), await player.Count(Diamonds)));

        SkipDays(1);
        Assert.Equal((307, 0), (await Pay(player, WorkShopTicketType.Diamonds), await Pay(player, WorkShopTicketType.Free)));
        // 599 coins are just too few for a round. The refusal leaves the remaining rounds of the
        // day untouched, so the video still works.
        await player.Add(Coins, 599 - await player.Count(Coins));
        Assert.Equal((305, 0), (await Pay(player, WorkShopTicketType.Coins), await Pay(player, WorkShopTicketType.Video)));
    }

    [Fact]
    public async Task APaidRoundIsReportedOnceAndOnlyWithFragments()
    {
        var player = await LogIn();
        // Nothing has been paid yet, so there is no round to report.
        Assert.Equal(301, await Report(player, (Leaf, 3)));
        await Pay(player, WorkShopTicketType.Free);
        // Diamonds are not fragments, and a report may bring 99 at most in total: 60 and 40 of the
        // same kind are refused like 100 at once. These refusals, and the one for 0, leave the
        // round open, so 99 is accepted after them.
        Assert.Equal((301, 301, 301), (await Report(player, (Diamonds, 3)), await Report(player, (Leaf, 100)),
            await Report(player, (Leaf, 60), (Leaf, 40))));

        Assert.Equal((301, 0), (await Report(player, (Leaf, 0)), await Report(player, (Snow, 99))));
        // This round is paid before the event ends and reported after it. New payments are then
        // refused with 306, but the fragments of the paid round still arrive, once.
        Assert.Equal(0, await Pay(player, WorkShopTicketType.Free));

        SkipDays(8);
        Assert.Equal(306, await Pay(player, WorkShopTicketType.Free));
        Assert.Equal((0, 301), (await Report(player, (Leaf, 3), (Sun, 2)), await Report(player, (Leaf, 3))));
        Assert.Equal((3, 2), (await player.Count(Leaf), await player.Count(Sun)));
    }

    [Fact]
    public async Task APaidRoundIsADailyTaskWhileTheEventRuns()
    {
        var player = await LogIn();
        await player.Post<object>("checkorder/arena/completePercent", new SendCompletePercentData { modes = 100 });
        // A login tells fewer, before all stars are known.
        await player.Post<object>("checkorder/arena/completePercent", new SendCompletePercentData { modes = 1 });
        Assert.Equal(DailyTaskStatus.UnReceive, await TaskStatus());
        await Pay(player, WorkShopTicketType.Free);
        Assert.Equal(DailyTaskStatus.CanReceive, await TaskStatus());

        SkipDays(8);
        Assert.Null(await TaskStatus());

        async Task<DailyTaskStatus?> TaskStatus()
        {
            var tasks = await Ask<TaskListData>(player, DAILYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
            // A missing task gives null instead of a status, which is how the end of the event
            // shows.
            return (DailyTaskStatus?)tasks.dayTasks.Find(task => task.taskId == 801)?.status;
        }
    }

    [Fact]
    public async Task FragmentsBuyModelsAndWhatIsLeftBecomesCoins()
    {
        var player = await LogIn();
        await Own(player, (Leaf, 95), (Sun, 85), (Moon, 100), (Snow, 100), (Flower, 41), (Coins, 1000));
        // The second trade is refused because the model is owned by then.
        Assert.Equal((0, 302), (await Trade(player, Bridge), await Trade(player, Bridge)));
        // The bridge took 5 flowers in place of missing fragments.
        Assert.Equal(36, await player.Count(Flower));
        Assert.Equal((0, 305), (await Trade(player, Church), await Trade(player, Clock1)));

        // A plain trade cannot cover the clock, but this type may add coins: it uses the remaining
        // 36 flowers and 200 coins.
        Assert.Equal(0, await Trade(player, Clock1, WorkShopExchangeModelReqData.WithFlowersForCoins));
        Assert.Equal((800, 0, 10), (await player.Count(Coins), await player.Count(Flower), await player.Count(Leaf)));
        // With the three models owned, the 10 leaves have no use. They stay in the ledger until
        // this Read, which turns them into 5 coins each and tells the 50 once; the next Read says
        // 0.
        var state = await Read(player);
        Assert.Equal((50, 850, 0), (state.wasteResourcesGold, await player.Count(Coins), await player.Count(Leaf)));
        Assert.Equal((0, 0), ((await Read(player)).wasteResourcesGold, (await Read(player)).lastTwoFragment.Count));
    }

    [Fact]
    public async Task TheWholeKitForDiamondsLeavesNothingToTradeFor()
    {
        var player = await LogIn();
        await Own(player, (Diamonds, 1280), (Leaf, 10));
        // The kit is bought with diamonds and gives the models, so the next Read converts the
        // leaves and the bridge counts as owned.
        await player.Post<GoodsBuyItemResult>("checkorder/resource/diamondBuyItem", new GoodsBuyItemData { id = 1 });
        Assert.Equal((50, 302), ((await Read(player)).wasteResourcesGold, await Trade(player, Bridge)));

        // At five coins each, this many leaves would be worth more than the ledger can hold, so
        // the coins stop at the limit.
        await player.Add(Leaf, GoodsLedger.Most);
        await Read(player);
        Assert.Equal(GoodsLedger.Most, await player.Count(Coins));
    }

    [Fact]
    public async Task ASpeedUpPackBringsTicketsAndWhatIsLackingMost()
    {
        var player = await LogIn();
        await Own(player, (Moon, 90), (Snow, 90));
        // Leaf and Sun stand at 0 against 90 for the other two, so they are the ones lacking most.
        Assert.Equal([Leaf, Sun], (await Read(player)).lastTwoFragment.Select(item => item.itemId));
        Assert.Equal(0, await Purchase(player, SpeedUpPack));
        // The first Read after the purchase hands out 6 tickets, which join the one free round to
        // make 7, and 20 of each lacking fragment. The second Read must not repeat the gift.
        Assert.Equal(7, (await Read(player)).freeTimes);
        await Read(player);
        Assert.Equal((6, 20, 20), (await player.Count(Ticket), await player.Count(Leaf), await player.Count(Sun)));
    }

    private static Task<WorkShopResData> Read(TestPlayer player) =>
        Ask<WorkShopResData>(player, WORKSHOP_GLOBAL_CONFIG, new WorkShopReq(WorkShopResData.Id));

    private static Task<int> Pay(TestPlayer player, WorkShopTicketType type) =>
        Code(player, WORKSHOP_CONSUME_TICKETS, new ConsumeTicketsReq(WorkShopResData.Id, type));

    private static Task<int> Trade(TestPlayer player, int level, int type = WorkShopExchangeModelReqData.Plain) =>
        Code(player, WORKSHOP_EXCHANGE_MODEL, new WorkShopExchangeModelReqData(WorkShopResData.Id, level, type, 0));

    private static Task<int> Report(TestPlayer player, params (int Kind, int Count)[] won) =>
        Code(player, WORKSHOP_RECEIVE_MATERIALS, new ReceiveMaterialsReq(
            WorkShopResData.Id, 0, [.. won.Select(item => new CBagItem { itemId = item.Kind, itemNum = item.Count })]));

    private static async Task Own(TestPlayer player, params (int Kind, int Count)[] goods)
    {
        // Adding the difference sets a balance, so a count below the present one takes goods away.
        foreach (var (kind, count) in goods) await player.Add(kind, count - await player.Count(kind));
    }
}

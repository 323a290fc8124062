/*
 * Drives the daily gacha and its timed sibling through the protocol, from tickets and sales to
 * free draws and picks. Each test logs in a player, stocks it with item 109 or claims the welcome
 * tickets, and compares reply codes, state and bag counts. The clock is shared with the server and
 * moved by hand, so the order of steps within a test matters. DrawTens collects the prizes of
 * several ten-draws, and Mark changes the stored data of a player directly.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class DailyGachaServerTests : DrawTest
{
    private const int NatureCrystal = 812;

    [Fact]
    public async Task TheWelcomeTicketsComeOnceAndTheirTenDrawStartsTheSale()
    {
        var player = await LogIn();
        await Ask<BuyTicketData>(player, DAILY_GACHA_FREE_RECEIVE);
        // Sent without Ask, because a repeated claim is refused with 132 and yet its reply still
        // carries the ten tickets held.
        var again = await player.Send<BuyTicketData>(DAILY_GACHA_FREE_RECEIVE);
        Assert.Equal((132, 10), (again.code, again.data!.tickItem.itemNum));

        var state = await Ask<DailyGachaConfigData>(player, DAILY_GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Ten));
        // The ten welcome tickets are spent by this one draw, which also starts the sale at its
        // full twelve hours.
        Assert.Equal((0, 1, 12 * 3600, 52), (state.itemNum, state.tenTickFlag, state.saleLeftTime, state.upKitId));
        Assert.All(state.hunchItemList, prize => Assert.InRange(prize.type, HunchItem.DailyGoods, HunchItem.DailyLevel));

        await Purchase(player, 99);
        Assert.Equal(0, (await Ask<DailyGachaConfigData>(player, DAILY_GACHA_DATA_CONFIG)).saleLeftTime);
    }

    /// <summary>The first ten draws of a round open its sale for twelve hours; an earlier purchase belongs to the round before.</summary>
    [Fact]
    public async Task ASaleThatWasBoughtBeforeTheFirstTenDrawsIsOfferedAgain()
    {
        const int Sale = 99;
        var player = await LogIn();
        await Purchase(player, Sale);
        // One millisecond puts the purchase strictly before the first ten-draw; at an equal time
        // the two could not be told apart.
        Clock.Now += TimeSpan.FromMilliseconds(1);
        await player.Add(109, 10);
        var drawn = await Ask<DailyGachaConfigData>(player, DAILY_GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Ten));
        Assert.Equal(12 * 3600, drawn.saleLeftTime);
    }

    [Fact]
    public async Task OnlyTheMonthCardGivesTheSecondFreeDraw()
    {
        var player = await LogIn();
        // Tuple items run from left to right: without the card the VipFree draw is refused, the
        // first Free draw passes and the second is refused.
        Assert.Equal((134, 0, 134), (await Draw(DrawType.VipFree), await Draw(DrawType.Free), await Draw(DrawType.Free)));

        await Purchase(player, MonthCard);
        SkipDays(1);
        var state = await Ask<DailyGachaConfigData>(player, DAILY_GACHA_DATA_CONFIG);
        // With the card the day offers two VipFree draws and no Free one besides, so the draws
        // below succeed twice and then fail.
        Assert.Equal((0, 2), (state.freeTimes, state.vipFreeTimes));
        Assert.Equal((0, 0, 134), (await Draw(DrawType.VipFree), await Draw(DrawType.VipFree), await Draw(DrawType.Free)));

        Task<int> Draw(DrawType type) => Code(player, DAILY_GACHA_HUNCH_ITEM, new HunchItemReqData(type));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task FlowersAreThoseOfThePlayersTree(bool isOnSecondTree)
    {
        var player = await LogIn();
        await player.Add(109, 50);
        if (isOnSecondTree) Mark(player, Flowers.SecondTreeMark);

        var flowers = (await DrawTens(player, 5)).FindAll(prize => prize.type == HunchItem.DailyGoods && Flowers.Include(prize.typeId));

        Assert.NotEmpty(flowers);
        // On the second tree a prize names the kind six ids higher and five flowers; on the first
        // tree both fields stay zero.
        Assert.All(flowers, prize => Assert.Equal(isOnSecondTree ? (prize.typeId + 6, 5) : (0, 0), (prize.oldIdAndNewId, prize.flowerSum)));
        // Each flower prize is worth five flowers. Three draws of one kind therefore give 15 of
        // that kind, or 15 of the kind six ids higher, and none of the other.
        foreach (var (kind, draws) in flowers.CountBy(prize => prize.typeId))
            Assert.Equal(isOnSecondTree ? (0, 5 * draws) : (5 * draws, 0), (await player.Count(kind), await player.Count(kind + 6)));
    }

    [Fact]
    public async Task ARepeatedModelBecomesACrystalOfItsKitsProperty()
    {
        var player = await LogIn();
        await player.Add(109, 1000);

        var repeats = (await DrawTens(player, 100))
            .FindAll(prize => prize is { type: HunchItem.DailyLevel, isNew: 0, typeId: 1324 or 1325 });

        // Comparing with a list of one also demands that a repeat occurred; with no repeats the
        // distinct list would be empty and the test would fail.
        Assert.Equal([NatureCrystal], repeats.Select(prize => prize.typeIdToId).Distinct());
        Assert.Equal(repeats.Count, await player.Count(NatureCrystal));
    }

    [Fact]
    public async Task APickTakesTheRoundsTicketAndRunsToTheSeventhMidnight()
    {
        var player = await LogIn();
        await player.Add(109, 5);
        // The same Pick(2) is refused here and accepted after the first Visit, which reports one
        // ticket, so the visit must stay between them.
        Assert.Equal((331, 333), (await Pick(2), await Draw(DrawType.One)));
        Assert.Equal((0, 1, 1), await Visit());
        Assert.Equal((333, 0, 332), (await Pick(9), await Pick(2), await Pick(1)));
        Assert.Equal((2, 2, 0), await Visit());

        var details = await Ask<GachaDetailsData>(player, DAILY_TIME_GACHA_HUNCH_DETAILS);
        Assert.Equal([0, 26, 34, 49, 53], details.hunchDescList.Select(item => item.kitId).Distinct().Order());
        Assert.Equal(100, details.odds.Sum(entry => entry.percent), 6);

        // The clock starts at 10:00, so 6.5 days lead to 22:00 on the seventh day, when the pick
        // still runs. The further 0.1 day is 2.4 hours and ends at 00:24, just past the closing
        // midnight.
        SkipDays(6.5);
        Assert.Equal((0, 301), (await Draw(DrawType.One), await Draw(DrawType.Free)));
        SkipDays(0.1);
        Assert.Equal((333, (0, 3, 0)), (await Draw(DrawType.One), await Visit()));
        // Together 28.6 days have passed, which is beyond the 28 days of a round, and a ticket is
        // there again.
        SkipDays(22);
        Assert.Equal((0, 3, 1), await Visit());

        Task<int> Pick(int id) => Code(player, DAILY_TIME_GACHA_PICK_ID, new DailyTimePickIdReqData(id));
        Task<int> Draw(DrawType type) => Code(player, DAILY_TIME_GACHA_HUNCH_ITEM, new HunchItemReqData(type));

        async Task<(int Id, int State, int Tickets)> Visit()
        {
            var state = await Ask<DailyTimeGachaConfigData>(player, DAILY_TIME_GACHA_DATA_CONFIG);
            return (state.id, state.openState, state.timeUpTicket);
        }
    }

    /// <summary>
    /// Needs ten tickets for each of the given times, since Ask fails the test on the first refused
    /// draw.
    /// </summary>
    private static async Task<List<HunchItem>> DrawTens(TestPlayer player, int times)
    {
        var (prizes, request) = (new List<HunchItem>(), new HunchItemReqData(DrawType.Ten));
        for (var i = 0; i < times; i++)
            prizes.AddRange((await Ask<DailyGachaConfigData>(player, DAILY_GACHA_HUNCH_ITEM, request)).hunchItemList);
        return prizes;
    }

    /// <summary>
    /// Writes the mark under the player's user id straight into the data folder. The database is
    /// disposed when the method returns, before the test sends its next request.
    /// </summary>
    private void Mark(TestPlayer player, string name)
    {
        Restart();
        using var data = Database.Open(Path.Combine(Folder, "data"), Log.Enqueue);
        new Marks(data, player.Login.UserId, Clock.Now).Make(name);
    }
}

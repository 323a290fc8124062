using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

public sealed class DailyGachaServerTests : DrawTest
{
    [Fact]
    public async Task TheWelcomeTicketsComeOnceAndTheirTenDrawStartsTheSale()
    {
        var player = await LogIn();
        await Ask<BuyTicketData>(player, DAILY_GACHA_FREE_RECEIVE);
        var again = await player.Send<BuyTicketData>(DAILY_GACHA_FREE_RECEIVE);
        Assert.Equal((132, 10), (again.code, again.data!.tickItem.itemNum));

        var state = await Ask<DailyGachaConfigData>(player, DAILY_GACHA_HUNCH_ITEM, new HunchItemReqData(DrawType.Ten));
        Assert.Equal((0, 1, 12 * 3600, 52), (state.itemNum, state.tenTickFlag, state.saleLeftTime, state.upKitId));
        Assert.All(state.hunchItemList, prize => Assert.InRange(prize.type, HunchItem.DailyGoods, HunchItem.DailyLevel));

        await Purchase(player, 99);
        Assert.Equal(0, (await Ask<DailyGachaConfigData>(player, DAILY_GACHA_DATA_CONFIG)).saleLeftTime);
    }

    [Fact]
    public async Task OnlyTheMonthCardGivesTheSecondFreeDraw()
    {
        var player = await LogIn();
        Assert.Equal((134, 0, 134), (await Draw(DrawType.VipFree), await Draw(DrawType.Free), await Draw(DrawType.Free)));

        await Purchase(player, MonthCard);
        SkipDays(1);
        var state = await Ask<DailyGachaConfigData>(player, DAILY_GACHA_DATA_CONFIG);
        Assert.Equal((0, 2), (state.freeTimes, state.vipFreeTimes));
        Assert.Equal((0, 0, 134), (await Draw(DrawType.VipFree), await Draw(DrawType.VipFree), await Draw(DrawType.Free)));

        Task<int> Draw(DrawType type) => Code(player, DAILY_GACHA_HUNCH_ITEM, new HunchItemReqData(type));
    }

    [Fact]
    public async Task APickTakesTheRoundsTicketAndRunsToTheSeventhMidnight()
    {
        var player = await LogIn();
        await player.Add(109, 5);
        Assert.Equal((331, 333), (await Pick(2), await Draw(DrawType.One)));
        Assert.Equal((0, 1, 1), await Visit());
        Assert.Equal((333, 0, 332), (await Pick(9), await Pick(2), await Pick(1)));
        Assert.Equal((2, 2, 0), await Visit());

        var details = await Ask<GachaDetailsData>(player, DAILY_TIME_GACHA_HUNCH_DETAILS);
        Assert.Equal([0, 26, 34, 49, 53], details.hunchDescList.Select(item => item.kitId).Distinct().Order());
        Assert.Equal(100, details.odds.Sum(entry => entry.percent), 6);

        SkipDays(6.5);
        Assert.Equal((0, 301), (await Draw(DrawType.One), await Draw(DrawType.Free)));
        SkipDays(0.1);
        Assert.Equal((333, (0, 3, 0)), (await Draw(DrawType.One), await Visit()));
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
}

using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;
using static Brenvale.Server.Tests.GoodsTests;

namespace Brenvale.Server.Tests;

/// <summary>An event whose tables are damaged stays closed, and the game goes on without it.</summary>
public sealed class ClosedEventTests : DrawTest
{
    [Theory]
    [InlineData(ActivityOpenStateType.GraffitiChamber, "GraffitiChamberConfig_GraffitiChamberItem", 23, GRAFFITICHAMBER_GLOBAL_CONFIG)]
    [InlineData(ActivityOpenStateType.Adventure, "AdventureConfig_AdventureMap", 9, ADVENTURE_GLOBAL_CONFIG)]
    public async Task AnEventWithoutItsBoardStaysClosed(ActivityOpenStateType type, string table, int day, int message)
    {
        Clock.Now = new DateTimeOffset(2024, 1, day, 10, 0, 0, TimeSpan.Zero).AddDays(42 * 20);
        Assert.Equal(ActivityOpenStateEnum.Started, await State());
        Write($"tables/{table}.bytes", Table());
        Restart();
        Assert.Equal(ActivityOpenStateEnum.UnStarted, await State());
        object request = type == ActivityOpenStateType.Adventure
            ? new AdventureConfigReqData(3)
            : new GraffitiChamberGlobalConfigReqData(67);
        Assert.Equal(NetWorkErrorCode.ACTEND_ERROR, await Code(await LogIn(), message, request));

        async Task<ActivityOpenStateEnum> State()
        {
            var asked = new OverAllActivityOpenStateReqData { actList = [new(1, (int)type)] };
            var player = await LogIn();
            return (ActivityOpenStateEnum)(await Ask<List<OverAllActivityOpenStateRetDataConfig>>(
                player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, asked))[0].openState;
        }
    }
}

using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>An event whose tables are damaged stays closed, and the game goes on without it.</summary>
public sealed class ClosedEventTests : DrawTest
{
    private const int Graffiti = 67, Adventure = 3;

    /// <param name="table">Without its rows the event has no board.</param>
    /// <param name="day">Of January 2024, when the event's first round was open. The rounds return every 42 days.</param>
    [Theory]
    [InlineData(ActivityOpenStateType.GraffitiChamber, "GraffitiChamberConfig_GraffitiChamberItem", 23)]
    [InlineData(ActivityOpenStateType.Adventure, "AdventureConfig_AdventureMap", 9)]
    public async Task AnEventWithoutItsBoardStaysClosed(ActivityOpenStateType type, string table, int day)
    {
        Clock.Now = new DateTimeOffset(2024, 1, day, 10, 0, 0, TimeSpan.Zero).AddDays(42 * 20);
        Assert.Equal((ActivityOpenStateEnum.Started, NetWorkErrorCode.OK), await Visit(type));
        WriteTable(table);
        Restart();
        Assert.Equal((ActivityOpenStateEnum.UnStarted, NetWorkErrorCode.ACTEND_ERROR), await Visit(type));
    }

    private async Task<(ActivityOpenStateEnum State, int Code)> Visit(ActivityOpenStateType type)
    {
        var player = await LogIn();
        var asked = new OverAllActivityOpenStateReqData { actList = [new(1, (int)type)] };
        var states = await Ask<List<OverAllActivityOpenStateRetDataConfig>>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, asked);
        var code = type == ActivityOpenStateType.Adventure
            ? await Code(player, ADVENTURE_GLOBAL_CONFIG, new AdventureConfigReqData(Adventure))
            : await Code(player, GRAFFITICHAMBER_GLOBAL_CONFIG, new GraffitiChamberGlobalConfigReqData(Graffiti));
        return ((ActivityOpenStateEnum)states[0].openState, code);
    }
}

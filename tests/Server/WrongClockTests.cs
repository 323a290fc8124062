using System.Text;
using Brenvale.Protocol;
using Microsoft.Data.Sqlite;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>A player who takes whatever any feature gives for nothing, with a clock that goes wrong and back.</summary>
public sealed class WrongClockTests : DrawTest
{
    private const int DailyVideoGift = 1097;

    /// <param name="start">Days after the start of many events, so that the cases meet all of them.</param>
    /// <param name="error">The days by which the clock goes wrong.</param>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(12, 35)]
    [InlineData(19, 20)]
    [InlineData(0, -21_000)]
    public async Task NothingIsPaidAgainAndNothingIsBlockedBeyondTheDay(int start, int error)
    {
        SkipDays(start);
        var player = await LogIn();
        while ((await Take(player)).Count > 0) ;
        SkipDays(error);
        while ((await Take(player)).Count > 0) ;

        foreach (var days in new[] { -error, error, -error })
        {
            SkipDays(days);
            Assert.Empty(await Take(player));
        }

        SkipDays(1);
        Assert.Contains(DailyVideoGift, await Take(player));
    }

    [Fact]
    public async Task AnAccountThatWasMadeAheadPlaysAllEvents()
    {
        SkipDays(30);
        var player = await LogIn();
        SkipDays(-30);
        Assert.NotEmpty(await Take(player));
    }

    /// <summary>Sends every message with some small numbers, and answers those that gave something and took nothing.</summary>
    private async Task<List<int>> Take(TestPlayer player)
    {
        const int numbers = 3;
        await player.Send<object>(PLAYER_GOODS_GOBAL);
        var events = Enum.GetValues<ActivityOpenStateType>().Select(type => new OverAllActivityOpenStateReqDataConfig(1, (int)type));
        await Ask<object>(player, ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, new OverAllActivityOpenStateReqData { actList = [.. events] });
        using var data = new SqliteConnection($"Data Source={Folder}/data/server.db;Pooling=False;Mode=ReadOnly");
        data.Open();
        var (gifts, before) = (new List<int>(), GoodsOf(player, data));
        for (var number = 0; number < numbers; number++)
        {
            var request = Encoding.UTF8.GetBytes($$"""
                {"id":{{number}},"type":{{number}},"taskId":{{number}},"configId":{{number}},"shopId":{{number}},"towerTypeId":7}
                """);
            foreach (var message in NetMessagePaths.All.Keys)
            {
                await player.Send<object>(message, request);
                var after = GoodsOf(player, data);
                if (after.Any(goods => goods.Value > before.GetValueOrDefault(goods.Key))
                    && before.All(goods => after[goods.Key] >= goods.Value)) gifts.Add(message);
                before = after;
            }
        }

        return gifts;
    }

    private static Dictionary<int, int> GoodsOf(TestPlayer player, SqliteConnection data)
    {
        using var command = new SqliteCommand($"SELECT type, count FROM goods WHERE user_id = {player.Login.UserId}", data);
        using var reader = command.ExecuteReader();
        var goods = new Dictionary<int, int>();
        while (reader.Read()) goods[reader.GetInt32(0)] = reader.GetInt32(1);
        return goods;
    }
}

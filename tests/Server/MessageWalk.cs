using System.Text;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using Microsoft.Data.Sqlite;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>Sends any message of the server, and tells what that changed in the player's goods.</summary>
internal sealed class MessageWalk : IDisposable
{
    private static readonly string[] numbered =
    [
        "id", "type", "taskId", "taskType", "configId", "shopId", "shopConfigId", "secretId", "giftId", "levelId", "rewardId",
    ];

    private readonly SqliteConnection data;
    private readonly List<int> kinds;

    /// <param name="folder">That of a running server.</param>
    public MessageWalk(string folder)
    {
        kinds = new DesignTables(Path.Combine(folder, "tables"), Assert.Fail).Rows<Goods_GoodsItem>().ConvertAll(row => row.Id);
        data = new SqliteConnection($"Data Source={folder}/data/server.db;Pooling=False");
        data.Open();
    }

    public static IEnumerable<int> Messages => NetMessagePaths.All.Keys;

    public void Dispose() => data.Dispose();

    /// <summary>Logs in and lets every activity begin its round.</summary>
    public static async Task Visit(TestPlayer player)
    {
        await player.Send<object>(PLAYER_GOODS_GOBAL);
        var events = Enum.GetValues<ActivityOpenStateType>().Select(type => new OverAllActivityOpenStateReqDataConfig(1, (int)type));
        var states = await player.Send<object>(
            ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, new OverAllActivityOpenStateReqData { actList = [.. events] });
        Assert.Equal(0, states.code);
    }

    /// <summary>A request with a small number in every field that may name something.</summary>
    public static string Ask(int number, bool saysVip = false)
    {
        var fields = string.Join(',', numbered.Select(field => $"\"{field}\":{number}"));
        var vip = saysVip ? "\"isVip\":1,\"vip\":true" : "\"isVip\":0,\"vip\":false";
        return $"{{{fields},{vip},\"towerTypeId\":7,\"num\":1}}";
    }

    public async Task<Dictionary<int, int>> Send(TestPlayer player, int message, object request)
    {
        var before = GoodsOf(player);
        await player.Send<object>(message, request is string text ? Encoding.UTF8.GetBytes(text) : request);
        var after = GoodsOf(player);
        return after.Keys.Union(before.Keys)
            .Select(type => (Type: type, Change: after.GetValueOrDefault(type) - before.GetValueOrDefault(type)))
            .Where(goods => goods.Change != 0).ToDictionary(goods => goods.Type, goods => goods.Change);
    }

    /// <summary>Gives as much of everything.</summary>
    public void Fill(TestPlayer player, int count, int except = 0) =>
        Own(player, kinds.Where(kind => kind != except).ToDictionary(kind => kind, _ => count));

    /// <summary>Replaces all that the player owns.</summary>
    public void Own(TestPlayer player, Dictionary<int, int> goods)
    {
        var rows = string.Join(',', goods.Select(item => $"({player.Login.UserId}, {item.Key}, {item.Value})"));
        var sql = $"DELETE FROM goods WHERE user_id = {player.Login.UserId}; INSERT INTO goods (user_id, type, count) VALUES {rows}";
        using var command = new SqliteCommand(sql, data);
        command.ExecuteNonQuery();
    }

    private Dictionary<int, int> GoodsOf(TestPlayer player)
    {
        using var command = new SqliteCommand($"SELECT type, count FROM goods WHERE user_id = {player.Login.UserId}", data);
        using var reader = command.ExecuteReader();
        var goods = new Dictionary<int, int>();
        while (reader.Read()) goods[reader.GetInt32(0)] = reader.GetInt32(1);
        return goods;
    }
}

/*
 * Any message can be sent with a made-up request, and the change in the player's goods is read
 * straight from the server's database. FindRecords takes the request types from the server's
 * routes, Ask turns such a type into JSON, and Send posts a request and compares GoodsOf before
 * and after. Own and Fill write the starting goods into the same table, past the server. The
 * constructor opens the files in the server's folder, so the server must have set them up first.
 */
using System.Reflection;
using System.Text;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using Microsoft.Data.Sqlite;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>Sends any message of the server, and tells what that changed in the player's goods.</summary>
internal sealed class MessageWalk : IDisposable
{
    /// <summary>The records of the requests, by path.</summary>
    private static readonly Dictionary<string, Type?> records = FindRecords();

    private readonly SqliteConnection data;
    private readonly List<int> kinds;

    /// <param name="folder">That of a running server.</param>
    public MessageWalk(string folder)
    {
        kinds = new DesignTables(Path.Combine(folder, "tables"), Assert.Fail).Rows<Goods_GoodsItem>().ConvertAll(row => row.Id);
        // Without pooling, Dispose closes the file itself, so this connection does not hold it
        // when the folder is removed.
        data = new SqliteConnection($"Data Source={folder}/data/server.db;Pooling=False");
        data.Open();
    }

    public static IEnumerable<int> Messages => NetMessagePaths.All.Keys.Order();

    public void Dispose() => data.Dispose();

    /// <summary>Logs in and lets every activity begin its round.</summary>
    public static async Task Visit(TestPlayer player)
    {
        await player.Send<object>(PLAYER_GOODS_GOBAL);
        Assert.Equal(0, (await ReadStates(player)).code);
    }

    /// <summary>Asks for the open states of all activities.</summary>
    public static Task<MessageDataTemplate<object>> ReadStates(TestPlayer player) =>
        player.Send<object>(ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, AllActivities());

    public static OverAllActivityOpenStateReqData AllActivities() => new()
    {
        actList = [.. Enum.GetValues<ActivityOpenStateType>().Select(type => new OverAllActivityOpenStateReqDataConfig(1, (int)type))],
    };

    /// <summary>A request with the same number in every field that may name something.</summary>
    public string Ask(int message, int number, bool saysVip = false)
    {
        // A path without a route and a route without a record both give null. The ?. below then
        // ends the whole chain, and the request becomes an empty object.
        var record = records.GetValueOrDefault("checkorder/" + NetMessagePaths.Of(message));
        var fields = record?.GetProperties().Select(field => (field.Name, Type: field.PropertyType))
            .Concat(record.GetFields().Select(field => (field.Name, Type: field.FieldType))) ?? [];
        return $"{{{string.Join(',', fields.Select(field => $"\"{field.Name}\":{ValueOf(field.Name, field.Type)}"))}}}";

        // The order of the cases matters: names come before types, and string before IEnumerable,
        // which it implements too. With number 5, an int id and a bool vip become
        // {"id":5,"vip":false}.
        string ValueOf(string name, Type type) => name.ToUpperInvariant() switch
        {
            "VIP" or "ISVIP" => type == typeof(bool) ? saysVip ? "true" : "false" : saysVip ? "1" : "0",
            "COSTADS" => "0",
            "TOWERTYPEID" => "7",
            _ => type == typeof(bool) ? "false"
                : type == typeof(string) ? "\"\""
                : type.IsPrimitive || type.IsEnum ? $"{number}"
                : type.IsAssignableTo(typeof(System.Collections.IEnumerable)) ? "[]"
                : "null",
        };
    }

    public async Task<Dictionary<int, int>> Send(TestPlayer player, int message, object request)
    {
        var before = GoodsOf(player);
        // Text, such as Ask returns, is JSON already and goes out as its bytes. The reply is not
        // looked at, so a refused message simply shows no change.
        await player.Send<object>(message, request is string text ? Encoding.UTF8.GetBytes(text) : request);
        var after = GoodsOf(player);
        // Both sets of keys are needed, as a row may appear or vanish; a missing one counts as 0.
        // From {2: 10} to {2: 7, 3: 4} the result is {2: -3, 3: 4}.
        return after.Keys.Union(before.Keys)
            .Select(type => (Type: type, Change: after.GetValueOrDefault(type) - before.GetValueOrDefault(type)))
            .Where(goods => goods.Change != 0).ToDictionary(goods => goods.Type, goods => goods.Change);
    }

    public Dictionary<int, int> GoodsOf(TestPlayer player)
    {
        using var command = new SqliteCommand($"SELECT type, count FROM goods WHERE user_id = {player.Login.UserId}", data);
        using var reader = command.ExecuteReader();
        var goods = new Dictionary<int, int>();
        while (reader.Read()) goods[reader.GetInt32(0)] = reader.GetInt32(1);
        return goods;
    }

    /// <summary>Gives as much of everything.</summary>
    public void Fill(TestPlayer player, int count, int except = 0) =>
        Own(player, kinds.Where(kind => kind != except).ToDictionary(kind => kind, _ => count));

    /// <summary>Replaces all that the player owns.</summary>
    public void Own(TestPlayer player, Dictionary<int, int> goods)
    {
        // At least one kind must be given, since VALUES cannot be empty. Kinds not named are gone
        // afterwards.
        var rows = string.Join(',', goods.Select(item => $"({player.Login.UserId}, {item.Key}, {item.Value})"));
        var sql = $"DELETE FROM goods WHERE user_id = {player.Login.UserId}; INSERT INTO goods (user_id, type, count) VALUES {rows}";
        using var command = new SqliteCommand(sql, data);
        command.ExecuteNonQuery();
    }

    private static Dictionary<string, Type?> FindRecords()
    {
        const BindingFlags hidden = BindingFlags.NonPublic | BindingFlags.Instance;
        var routes = new MessageRoutes(new GameServerOptions { DataFolder = "" });
        // Both fields are private and found by name: if one is renamed, GetField returns null, and
        // that shows only when a test first uses this class.
        var known = (Dictionary<string, MessageRoute>)typeof(MessageRoutes).GetField("routes", hidden)!.GetValue(routes)!;
        var record = typeof(MessageRoute).GetField("record", hidden)!;
        return known.ToDictionary(route => route.Key, route => (Type?)record.GetValue(route.Value));
    }
}

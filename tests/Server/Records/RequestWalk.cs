using System.Globalization;
using System.Reflection;
using System.Text;
using System.Text.Json;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests.Records;

/// <summary>A server of its own on some day, and a player who has much of everything. Each request meets both as they were.</summary>
internal sealed class RequestWalk : DrawTest
{
    /// <summary>A step that lets so many hours pass and logs in again.</summary>
    public const string Pause = "pause";

    /// <summary>A step that sets counts of goods.</summary>
    public const string Purse = "own";

    /// <summary>A step that sets other stored counts, by the names that <see cref="StoredNumbers"/> gives them.</summary>
    public const string Counts = "set";

    /// <summary>What the player has of all goods.</summary>
    public const int Plenty = 10_000;

    private const int Characters = 6, Acts = 25, Models = 60, SecondsPerPiece = 6;

    /// <summary>What opening all pages must not use up.</summary>
    private static readonly int[] onceForEver = [CHARACTOR_EXCHANGE_FREE, DAILY_GACHA_FREE_RECEIVE];

    /// <summary>Two cities that are complete, and enough models for what opens by them.</summary>
    private static readonly Dictionary<string, string> save = new()
    {
        ["cityAchieveBase_1001"] = "7,21,52,1,53,2,54,55,56",
        ["cityAchieveBase_1002"] = "9,6,5,40,41,42,44,8",
        ["levelCompleteStr"] = "60",
        ["cityCompleteStr"] = "2",
    };

    private readonly DateTimeOffset now;
    private object desk;
    private TestPlayer player = null!;
    private MessageWalk walk = null!;
    private UndoLog log = null!;

    private RequestWalk(int day)
    {
        now = Clock.Now.AddDays(day);
        desk = FindDesk();
    }

    /// <summary>What the player owns, by kind.</summary>
    public Dictionary<int, int> Goods => walk.GoodsOf(player);

    /// <summary>All that the server has counted of the player.</summary>
    public StoredNumbers Numbers { get; private set; } = null!;

    /// <summary>How many rows the server has changed since <see cref="Return()"/>.</summary>
    public int Stored => log.Count;

    /// <summary>How many requests have drawn since then.</summary>
    public int Draws { get; private set; }

    public static RequestCase PauseOf(int hours) => new(Pause, $"{{\"hours\":{hours}}}", "", 0);

    /// <summary>Opens all pages of a day and does what tasks ask for.</summary>
    public static async Task<RequestWalk> Begin(int day)
    {
        var walk = new RequestWalk(day);
        await walk.Begin();
        return walk;
    }

    /// <summary>Brings player, server, time and chance back to how each request meets them.</summary>
    public void Return()
    {
        log.Undo();
        Draws = 0;
        if (Clock.Now == now) return;

        Clock.Now = now;
        log.Run($"UPDATE clock SET latest = {now.ToUnixTimeMilliseconds()}, set_back = 0");
        Set("clock", new ClockRecord((Database)Get("data"), Clock));
    }

    /// <summary>For a search that has also tried what can't be.</summary>
    public void ForgetErrors() => Log.Clear();

    /// <summary>Takes back only the latest requests.</summary>
    public void Return(int stored, int draws)
    {
        log.Undo(stored);
        Draws = draws;
    }

    public override void Dispose()
    {
        log.Dispose();
        walk.Dispose();
        base.Dispose();
    }

    /// <summary>Sends what the player has sent before a request.</summary>
    public async Task Prepare(RequestCase request, params RequestCase[] first)
    {
        Return();
        foreach (var earlier in first) await Send(earlier);
        foreach (var earlier in request.Earlier) await Send(earlier);
    }

    public async Task<RequestOutcome> Send(RequestCase request)
    {
        if (request.Path == Purse)
        {
            Own(JsonSerializer.Deserialize<Dictionary<int, int>>(request.Json)!);
            return RequestOutcome.Of([], []);
        }

        if (request.Path == Counts)
        {
            foreach (var (name, count) in JsonSerializer.Deserialize<Dictionary<string, int>>(request.Json)!) Numbers.Set(name, count);
            return RequestOutcome.Of([], []);
        }

        if (request.Path == Pause) return await Wait(int.Parse(request.Json.Split(':', '}')[1], CultureInfo.InvariantCulture));

        Draw();
        return await Watch(() => Post(request));
    }

    /// <summary>Lets so many hours pass, and logs in again.</summary>
    public Task<RequestOutcome> Wait(int hours)
    {
        Clock.Now += TimeSpan.FromHours(hours);
        Draw();
        return Watch(async () =>
        {
            await MessageWalk.Visit(player);
            return new MessageDataTemplate<object>();
        });
    }

    private async Task<RequestOutcome> Watch(Func<Task<MessageDataTemplate<object>>> send)
    {
        var before = Goods;
        var reply = await send();
        return RequestOutcome.Of(before, Goods, reply);
    }

    /// <summary>Asks for a page without a trace, and tells whether there was one.</summary>
    public async Task<(JsonElement? Data, bool IsStored)> Ask(RequestCase request)
    {
        var stored = log.Count;
        Set("random", new Random(0));
        var reply = await Post(request);
        var isStored = log.Count > stored;
        if (isStored) log.Undo(stored);
        return (reply.code == 0 ? reply.data as JsonElement? : null, isStored);
    }

    /// <summary>Starts the server again from its files.</summary>
    public new void Restart()
    {
        base.Restart();
        desk = FindDesk();
    }

    /// <summary>Sets counts of goods.</summary>
    public void Own(Dictionary<int, int> goods) => log.Run(string.Concat(goods.Select(item =>
        $"UPDATE goods SET count = {item.Value} WHERE user_id = {player.Login.UserId} AND type = {item.Key};")));

    private Task<MessageDataTemplate<object>> Post(RequestCase request) =>
        player.Post<object>(RequestRoutes.AddressOf(request.Path), Encoding.UTF8.GetBytes(request.Json));

    private async Task Begin()
    {
        // Nobody needs these players after a loss of power.
        ((Database)Get("data")).Change($"PRAGMA synchronous = OFF");
        Set("random", new Random(0));
        player = await LogIn();
        foreach (var (key, value) in save) await player.Store(key, value);
        await player.Post(AccountPaths.Save, new SaveUpload([.. BuiltModels()]));
        var team = Enumerable.Range(1, Characters).Select(id => new CharactorSynSendData { id = id, avatarUnLockList = [0] });
        await player.Send<object>(PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData { charactorList = [.. team] });
        walk = new MessageWalk(Folder);
        Clock.Now = now;
        await MessageWalk.Visit(player);
        foreach (var message in MessageWalk.Messages.Except(onceForEver))
        {
            // What one of them draws depends on none of the others.
            Set("random", new Random(message));
            await walk.Send(player, message, "{}");
        }

        for (var act = 1; act <= Acts; act++)
            await player.Send<object>(TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 100, 0, 0));
        walk.Fill(player, Plenty);
        log = new UndoLog(Folder);
        Numbers = new(log, player.Login.UserId);
    }

    private IEnumerable<SaveChange> BuiltModels()
    {
        foreach (var level in new DesignTables(Path.Combine(Folder, "tables"), Assert.Fail).Rows<LevelConfig_Level>().Take(Models))
        {
            yield return new(level.NameDes + ProfileKeys.Finished, "1");
            yield return new(level.NameDes + ProfileKeys.Seconds, $"{level.PieceNum * SecondsPerPiece}");
        }
    }

    /// <summary>Lets the next request draw the same whatever was sent before.</summary>
    private void Draw() => Set("random", new Random(Draws++));

    private object FindDesk() => typeof(GameServer).GetField("desk", BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(Server)!;

    private object Get(string name) => FieldOf(name).GetValue(desk)!;

    private void Set(string name, object value) => FieldOf(name).SetValue(desk, value);

    private static FieldInfo FieldOf(string name) => typeof(RequestDesk).GetField(name, BindingFlags.NonPublic | BindingFlags.Instance)!;
}

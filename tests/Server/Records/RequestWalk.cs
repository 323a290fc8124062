using System.Reflection;
using System.Text;
using Brenvale.Game.Enums;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests.Records;

/// <summary>Sends requests, each to the same player, who has much of everything.</summary>
/// <param name="folder">That of the server.</param>
/// <param name="server">The running server.</param>
/// <param name="seed">With which it draws for each request anew, so that none depends on the others.</param>
internal sealed class RequestWalk(TestPlayer player, string folder, GameServer server, int seed) : IDisposable
{
    private const int Acts = 25, Plenty = 1000;
    private readonly MessageWalk walk = new(folder);
    private ServerBackup? backup;

    public static IEnumerable<string> Paths =>
        MessageWalk.Messages.Select(message => NetMessagePaths.Of(message).Trim(' ', '/')).Order(StringComparer.Ordinal);

    public void Dispose()
    {
        backup?.Dispose();
        walk.Dispose();
    }

    /// <summary>Opens all pages of the day, does what tasks ask for, and remembers the player as they are then.</summary>
    public async Task BeginDay()
    {
        await MessageWalk.Visit(player);
        foreach (var message in MessageWalk.Messages) await walk.Send(player, message, "{}");
        for (var act = 1; act <= Acts; act++)
            await player.Send<object>(TASKSYSTEM_SEND_TASK_DATA, new TaskSystemReportReqData(0, act, 0, 100, 0, 0));
        walk.Fill(player, Plenty);
        backup?.Dispose();
        backup = new ServerBackup(folder);
    }

    /// <summary>What a request takes and gives, the first and the second time, and what it answers.</summary>
    public async Task<Outcome> Play(RequestCase request)
    {
        DrawAnew();
        if (request.First() is { } earlier) await Send(earlier);
        var (reply, change) = await Send(request);
        var again = reply.code == 0 ? await Send(request) : default;
        backup!.Restore();
        if (reply.code != 0) return new(false, $"refused {reply.code}", reply.data);

        var second = again.Reply.code != 0 ? $"refused {again.Reply.code}"
            : again.Change == change ? "the same"
            : again.Change == "" ? "nothing" : again.Change;
        return new(true, $"{(change == "" ? "no change" : change)}; again {second}; {ReplyText.Of(reply.data)}", reply.data);
    }

    private void DrawAnew()
    {
        const BindingFlags hidden = BindingFlags.NonPublic | BindingFlags.Instance;
        var desk = typeof(GameServer).GetField("desk", hidden)!.GetValue(server);
        typeof(RequestDesk).GetField("random", hidden)!.SetValue(desk, new Random(seed));
    }

    private async Task<(MessageDataTemplate<object> Reply, string Change)> Send(RequestCase request)
    {
        var before = walk.GoodsOf(player);
        var reply = await player.Post<object>("checkorder/" + request.Path, Encoding.UTF8.GetBytes(request.Json));
        var after = walk.GoodsOf(player);
        var changes = after.Keys.Union(before.Keys).Order()
            .Select(type => (Type: type, Change: after.GetValueOrDefault(type) - before.GetValueOrDefault(type)))
            .Where(goods => goods.Change != 0).Select(goods => $"{goods.Change:+0;-0} {(GoodsType)goods.Type}");
        return (reply, string.Join(", ", changes));
    }

    internal sealed record Outcome(bool IsOk, string Text, object? Data);
}

/*
 * Takes an HTTP request along one path: the body is read, a route found, the sender identified,
 * and the handler run inside a transaction that only Finish and Refuse commit. Exceptions are
 * caught outside the transaction's scope, so whatever was not committed by then is dropped.
 * Requests of a logged-in player can also pass a ReplyCache, which is asked before the handler
 * runs and told afterwards. Routes, rules, tables, database, clock and random source are shared by
 * the requests of one desk.
 */
using System.Globalization;
using System.Text.Json;
using Brenvale.Protocol;
using Brenvale.Storage;
using Microsoft.AspNetCore.Http;

namespace Brenvale.Server;

/// <summary>Dispatches every request: finds its handler, checks the login, and runs it in one transaction.</summary>
internal sealed class RequestDesk : IDisposable
{
    private readonly GameServerOptions options;
    private readonly MessageRoutes routes;
    private readonly RuleBook rules;
    private readonly DesignTables tables;
    private readonly Database data;
    private readonly ClockRecord clock;
    private readonly Random random;

    public RequestDesk(GameServerOptions options)
    {
        this.options = options;
        routes = new MessageRoutes(options);
        rules = new RuleBook(options.RuleFolder, options.Log);
        tables = new DesignTables(options.TableFolder, options.Log);
        random = options.Seed is { } seed ? new Random(seed) : new Random();
        data = Database.Open(options.DataFolder, options.Log);
        clock = new ClockRecord(data, options.Clock);
        // Needs the clock record first, whose latest time decides which replies have expired.
        ReplyCache.Forget(data, clock.Latest);
    }

    public DataRecovery Recovery => data.Recovery;

    public async Task Serve(HttpContext http)
    {
        var body = await RequestBody.Read(http.Request, http.RequestAborted);
        var reply = body is null ? Refusal(NetWorkErrorCode.INVALID_PARAM) : Answer(http.Request, body);
        http.Response.ContentType = "application/json; charset=utf-8";
        http.Response.ContentLength = reply.Length;
        await http.Response.Body.WriteAsync(reply, http.RequestAborted);
    }

    public bool ReplaceDevice(string deviceId) => DeviceReplacement.Run(data, deviceId);

    public void Dispose() => data.Dispose();

    private byte[] Answer(HttpRequest request, byte[] body)
    {
        if (routes.Find(request) is not { } route) return Refusal(NetWorkErrorCode.REGULAR_ERROR);
        try
        {
            return Answer(request, route, body);
        }
        catch (RefusedException refusal)
        {
            return Refusal(refusal.Code);
        }
        catch (JsonException)
        {
            // RequestJson throws this too, for a null in a list.
            return Refusal(NetWorkErrorCode.INVALID_PARAM);
        }
        catch (Exception problem)
        {
            // Without its message, which may quote what the player sent.
            options.Log($"{route.Path} failed: {problem.GetType()}{Environment.NewLine}{problem.StackTrace}");
            return Refusal(NetWorkErrorCode.SERVER_ERROR);
        }
    }

    private byte[] Answer(HttpRequest request, MessageRoute route, byte[] body)
    {
        clock.Check();
        using var transaction = data.Begin();
        var visitor = new Visitor(request, data, rules, tables, options.Clock.GetLocalNow(), random)
        {
            SetBack = clock.SetBack,
            Days = new(options.Clock.LocalTimeZone),
        };
        if (!route.WantsLogin) return Finish(transaction, route.Answer(visitor, body));

        if (LoggedIn(visitor) is not { } player) return Refusal(AccountCode.StaleLogin);

        // The state at login is always told as it is now.
        var cache = route.Path.EndsWith(NetMessagePaths.Of(NetMessageId.PLAYER_GOODS_GOBAL)) ? null : new ReplyCache(player, route.Path);
        // The cache notes the change counter when it is made, so it has to exist before the
        // handler runs. A retry that finds its first reply skips both the handler and Finish, and
        // so books nothing twice.
        return cache?.EarlierReply() ?? Finish(transaction, route.Answer(player, body), player, cache);
    }

    private byte[] Finish(Database.Transaction transaction, IReply reply, Player? player = null, ReplyCache? cache = null)
    {
        if (reply.Code != NetWorkErrorCode.OK) return Refuse(transaction, reply, player);

        var json = reply.ToJson(player?.Goods.SideTotals);
        // Remember stores the exact bytes within the transaction, so the changes and the reply for
        // a retry are committed together or not at all. It throws when the reply to keep is too
        // large, and then the commit is not reached.
        cache?.Remember(json);
        clock.Write();
        transaction.Commit();
        return json;
    }

    /// <summary>Of a refusal, nothing is kept of which the game would not hear.</summary>
    private static byte[] Refuse(Database.Transaction transaction, IReply reply, Player? player)
    {
        // A bare code, or a refusal without a player, ends here uncommitted. Only a refusal that
        // carries data goes on to Undo and the recount of goods.
        if (reply.Record is null || player is null) return reply.ToJson();

        var isKept = transaction.Undo();
        player.Goods.Recount(reply.Record);
        if (!isKept) return reply.ToJson();

        transaction.Commit();
        return reply.ToJson(player.Goods.SideTotals);
    }

    private static Player? LoggedIn(Visitor visitor)
    {
        // NumberStyles.None admits digits only: "42" passes, while "-42", " 42" and an empty
        // header fail and end in StaleLogin.
        if (!int.TryParse(visitor.Header(NetHeaders.UserId), NumberStyles.None, CultureInfo.InvariantCulture, out var userId)) return null;

        var device = new AccountStore(visitor).DeviceOf(userId, visitor.Header(NetHeaders.Token));
        return device is null ? null : new Player(visitor, userId, device);
    }

    private static byte[] Refusal(int code) => new Reply(code).ToJson();
}

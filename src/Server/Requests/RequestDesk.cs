using System.Globalization;
using System.Text.Json;
using Brenvale.Protocol;
using Microsoft.AspNetCore.Http;

namespace Brenvale.Server;

/// <summary>Takes every request: finds who answers it, checks the login, and books the work as a whole or not at all.</summary>
internal sealed class RequestDesk(GameServerOptions options) : IDisposable
{
    private readonly MessageRoutes routes = new(options);
    private readonly RuleBook rules = new(options.RuleFolder);
    private readonly DesignTables tables = new(options.TableFolder);
    private readonly Database data = Database.Open(options.DataFolder);

    public async Task Serve(HttpContext http)
    {
        var body = await RequestBody.Read(http.Request, http.RequestAborted);
        var reply = body is null ? Refusal(NetWorkErrorCode.INVALID_PARAM) : Answer(http.Request, body);
        http.Response.ContentType = "application/json; charset=utf-8";
        http.Response.ContentLength = reply.Length;
        await http.Response.Body.WriteAsync(reply, http.RequestAborted);
    }

    public void Dispose() => data.Dispose();

    private byte[] Answer(HttpRequest request, byte[] body)
    {
        if (routes.Find(request) is not { } route) return Refusal(NetWorkErrorCode.REGULAR_ERROR);
        try
        {
            return Answer(request, route, body);
        }
        catch (JsonException)
        {
            return Refusal(NetWorkErrorCode.INVALID_PARAM);
        }
        catch (Exception problem)
        {
            options.Log($"{route.Path} failed: {problem}");
            return Refusal(NetWorkErrorCode.SERVER_ERROR);
        }
    }

    private byte[] Answer(HttpRequest request, MessageRoute route, byte[] body)
    {
        using var work = data.Begin();
        var visitor = new Visitor(request, data, rules, tables, options.Clock.GetUtcNow());
        if (!route.WantsLogin) return Finish(work, route.Answer(visitor, body), null);

        if (LoggedIn(visitor) is not { } player) return Refusal(AccountCode.StaleLogin);

        var business = new Business(player, route.Path);
        return business.EarlierReply() ?? Finish(work, route.Answer(player, body), business);
    }

    private static byte[] Finish(Database.Work work, IReply reply, Business? business)
    {
        var json = reply.ToJson();
        if (reply.Code != NetWorkErrorCode.OK) return json;

        business?.Remember(json);
        work.Keep();
        return json;
    }

    private static Player? LoggedIn(Visitor visitor)
    {
        if (!int.TryParse(visitor.Header(NetHeaders.UserId), NumberStyles.None, CultureInfo.InvariantCulture, out var userId)) return null;

        var device = new AccountBook(visitor).DeviceOf(userId, visitor.Header(NetHeaders.Token));
        return device is null ? null : new Player(visitor, userId, device);
    }

    private static byte[] Refusal(int code) => new Reply(code).ToJson();
}

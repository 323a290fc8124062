using Brenvale.Protocol;
using Microsoft.AspNetCore.Http;

namespace Brenvale.Server;

/// <summary>Which handler answers which message.</summary>
/// <remarks>
/// A handler is a method that takes a <see cref="Player"/>, or a <see cref="Visitor"/> when no login is needed, and the
/// request's record if it has one. It answers a <see cref="Reply{T}"/> or, without data, a <see cref="Reply"/>.
/// Its changes are committed when its code is 0, and rolled back otherwise.
/// </remarks>
internal sealed class MessageRoutes
{
    private const string GameServer = "checkorder/";

    private readonly Dictionary<string, MessageRoute> routes = [];
    private readonly List<Action<Player, GoodsSynSendInitSubData, GoodsSynInitSubData>> loginSteps = [];
    private readonly List<Action<Player, OtherPlayerDataMsgData>> profileSteps = [];

    internal MessageRoutes(GameServerOptions options)
    {
        Options = options;
        foreach (var type in typeof(MessageRoutes).Assembly.GetTypes())
        {
            if (!type.IsAbstract && type.IsAssignableTo(typeof(IMessages))) ((IMessages)Activator.CreateInstance(type)!).Map(this);
        }
    }

    /// <summary>How the server was set up.</summary>
    public GameServerOptions Options { get; }

    /// <summary>Answers a numbered message.</summary>
    public void On(int messageId, Delegate handler)
    {
        var path = NetMessagePaths.Of(messageId);
        if (path == "") Options.Log($"Message {messageId} has no path, so it can't be sent.");
        else On(GameServer + path, handler);
    }

    /// <summary>Answers what is posted to a path; a path may end in "?operation=" and a number.</summary>
    public void On(string path, Delegate handler)
    {
        var route = new MessageRoute(Tidy(path), handler);
        routes.Add(route.Path, route);
    }

    /// <summary>Adds a feature's share to the player's state that is sent at login.</summary>
    public void AtLogin(Action<Player, GoodsSynSendInitSubData, GoodsSynInitSubData> step) => loginSteps.Add(step);

    /// <summary>Adds a feature's share of a player's card. The step gets the viewed player, not the one who asks.</summary>
    public void AtProfile(Action<Player, OtherPlayerDataMsgData> step) => profileSteps.Add(step);

    internal void FillProfile(Player viewed, OtherPlayerDataMsgData card) => profileSteps.ForEach(step => step(viewed, card));

    /// <summary>Runs every step of <see cref="AtLogin"/>.</summary>
    internal GoodsSynInitSubData LoginState(Player player, GoodsSynSendInitSubData sent)
    {
        var state = new GoodsSynInitSubData { userId = player.UserId };
        foreach (var step in loginSteps) step(player, sent, state);
        return state;
    }

    internal MessageRoute? Find(HttpRequest request)
    {
        var path = Tidy(request.Path.Value ?? "");
        if (request.Query.TryGetValue("operation", out var operation)) path += "?operation=" + operation;
        return routes.GetValueOrDefault(path);
    }

    /// <summary>The game sends some paths with a stray blank or slash.</summary>
    private static string Tidy(string path) =>
        string.Join('/', path.Split('/', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries));
}

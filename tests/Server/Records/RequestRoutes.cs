using System.Reflection;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests.Records;

/// <summary>The messages that the server answers to a logged-in player, by their paths as records write them.</summary>
internal static class RequestRoutes
{
    private const string GameServer = "checkorder/";
    private static readonly SortedDictionary<string, MessageRoute> routes = Find();

    public static IReadOnlyCollection<string> Paths => routes.Keys;

    /// <summary>What a message sends; null when that is nothing.</summary>
    public static Type? RequestOf(string path) =>
        (Type?)typeof(MessageRoute).GetField("record", BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(routes[RouteOf(path)]);

    /// <summary>The message of a path, which may name more in its query.</summary>
    public static string RouteOf(string path) => routes.ContainsKey(path) ? path : path.Split('?')[0];

    public static string AddressOf(string path) =>
        path == AccountPaths.TestSignIn
        || (routes.TryGetValue(RouteOf(path), out var route) && !route.Path.StartsWith(GameServer, StringComparison.Ordinal))
            ? path
            : GameServer + path;

    public static string FeatureOf(string path) => path.Split('/')[0];

    private static SortedDictionary<string, MessageRoute> Find()
    {
        var all = new MessageRoutes(new GameServerOptions { DataFolder = "" });
        var known = typeof(MessageRoutes).GetField("routes", BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(all)!;
        return new(
            ((Dictionary<string, MessageRoute>)known).Values.Where(route => route.WantsLogin)
                .ToDictionary(route => route.Path.Replace(GameServer, "", StringComparison.Ordinal)),
            StringComparer.Ordinal);
    }
}

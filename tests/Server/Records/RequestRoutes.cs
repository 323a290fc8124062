using System.Reflection;

namespace Brenvale.Server.Tests.Records;

/// <summary>The messages that the server answers, by their paths as records write them.</summary>
internal static class RequestRoutes
{
    private const string GameServer = "checkorder/";
    private static readonly SortedDictionary<string, Type?> requests = Find();

    public static IReadOnlyCollection<string> Paths => requests.Keys;

    /// <summary>What a message sends; null when that is nothing.</summary>
    public static Type? RequestOf(string path) => requests.GetValueOrDefault(path);

    /// <summary>The message of a path, which may name more in its query.</summary>
    public static string RouteOf(string path) => requests.ContainsKey(path) ? path : path.Split('?')[0];

    public static string AddressOf(string path) => path.StartsWith("account/", StringComparison.Ordinal) ? path : GameServer + path;

    public static string FeatureOf(string path) => path.Split('/')[0];

    private static SortedDictionary<string, Type?> Find()
    {
        const BindingFlags hidden = BindingFlags.NonPublic | BindingFlags.Instance;
        var routes = new MessageRoutes(new GameServerOptions { DataFolder = "" });
        var known = (Dictionary<string, MessageRoute>)typeof(MessageRoutes).GetField("routes", hidden)!.GetValue(routes)!;
        var record = typeof(MessageRoute).GetField("record", hidden)!;
        return new(
            known.Values.Where(route => route.WantsLogin && route.Path.StartsWith(GameServer, StringComparison.Ordinal))
                .ToDictionary(route => route.Path[GameServer.Length..], route => (Type?)record.GetValue(route)),
            StringComparer.Ordinal);
    }
}

using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Records;

/// <summary>Stands in for a class of a platform's kit: it notes each call and gives the same answer to every question.</summary>
internal sealed class KitStandIn(string name, int answer, Action<string> note, List<object> callbacks) : IAcceptsAnyCall
{
    public const string Tells = "tells ";

    private static readonly string[] ownObjects = ["getInstance", "getCommonConfig", "getFunctionConfig"];

    public object? Take(string method, object?[] arguments)
    {
        if (method == "ChannelToolsGetChannelName") return KitSettings.Channel;
        // Some channels are asked for this in every frame.
        if (method == "isHasLogin") return answer;
        note($"{Tells}{name}.{method}({string.Join(", ", arguments.Select(Describe))})");
        callbacks.AddRange(arguments.OfType<object>().Where(argument => IsCallback(argument) && !callbacks.Contains(argument)));
        return ownObjects.Contains(method) ? this : answer;
    }

    private static bool IsCallback(object argument) => argument.GetType().Assembly == typeof(KitSettings).Assembly;

    private static string Describe(object? argument) => argument switch
    {
        null => "null",
        JavaObject => "activity",
        byte[] => "bytes",
        _ when IsCallback(argument) => argument.GetType().Name,
        _ => FormattableString.Invariant($"{argument}"),
    };
}

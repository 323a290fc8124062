/*
 * Builds one log line from a request and its reply, in which identifiers are masked and long
 * values cut.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>Tells in a line what the game has asked the server for.</summary>
internal static partial class SentMessage
{
    private const int LongestValues = 80;

    public static string Describe(object? request, NetReply reply)
    {
        var type = request?.GetType();
        // Without a request, the reply's type argument stands in as the name; an anonymous type
        // has no readable name, so "with" replaces it.
        var name = type is null ? $"for {reply.GetType().GenericTypeArguments.FirstOrDefault()?.Name}"
            : type.Name.Contains("Anonymous", StringComparison.Ordinal) ? "with"
            : type.Name;
        var json = request is null ? "" : JsonSerializer.Serialize(request, request.GetType(), WireJson.Options).Replace("\"", "");
        // Masked before the cut below, so that no half identifier survives at the 80th character.
        var values = Uuid().Replace(json, "…");
        var text = values.Length > LongestValues ? values[..LongestValues] + "…" : values;
        return $"asks {name} {text}{(reply.IsOk ? "" : $" (refused {reply.Code})")}";
    }

    [GeneratedRegex("[0-9a-f]{8}-[0-9a-f-]{27}")]
    private static partial Regex Uuid();
}

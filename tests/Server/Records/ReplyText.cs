using System.Text.Json;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Server.Tests.Records;

/// <summary>Writes a reply in short: without what is empty or secret, and only the first entries of long lists.</summary>
internal static class ReplyText
{
    /// <summary>For what an action answers, and for a page, which tells a whole state.</summary>
    public const int OfAction = 3, OfPage = 30;

    public static string Of(object? data, int mostEntries = OfAction) => data is JsonElement element ? Write(element, mostEntries) : "";

    private static string Write(JsonElement data, int most) => data.ValueKind switch
    {
        JsonValueKind.Object => $"{{{Join(data.EnumerateObject().Where(Tells), member => $"{member.Name}:{Write(member.Value, most)}")}}}",
        JsonValueKind.Array => $"[{Join(data.EnumerateArray().Take(most), entry => Write(entry, most))}{Rest(data, most)}]",
        _ => data.ToString(),
    };

    private static string Join<T>(IEnumerable<T> parts, Func<T, string> write) => string.Join(' ', parts.Select(write));

    private static string Rest(JsonElement list, int most) => list.GetArrayLength() > most
        ? $" +{list.GetArrayLength() - most} #{Checksum.Of(Join(list.EnumerateArray().Skip(most), entry => Write(entry, int.MaxValue)))}"
        : "";

    private static bool Tells(JsonProperty member) => member.Name != nameof(LoginData.Token) && member.Value.ValueKind switch
    {
        JsonValueKind.Null => false,
        JsonValueKind.Array => member.Value.GetArrayLength() > 0,
        JsonValueKind.String => member.Value.GetString() != "",
        _ => true,
    };
}

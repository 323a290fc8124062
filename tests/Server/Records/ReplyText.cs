using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>Writes a reply in short: without what is empty, and only the first entries of lists.</summary>
internal static class ReplyText
{
    private const int MostEntries = 3;

    public static string Of(object? data) => data is JsonElement element ? Write(element) : "";

    private static string Write(JsonElement data) => data.ValueKind switch
    {
        JsonValueKind.Object => $"{{{string.Join(' ', data.EnumerateObject().Where(Tells).Select(Write))}}}",
        JsonValueKind.Array => $"[{string.Join(' ', data.EnumerateArray().Take(MostEntries).Select(Write))}{Rest(data.GetArrayLength())}]",
        _ => data.ToString(),
    };

    private static string Write(JsonProperty member) => $"{member.Name}:{Write(member.Value)}";

    private static string Rest(int count) => count > MostEntries ? $" +{count - MostEntries}" : "";

    private static bool Tells(JsonProperty member) => member.Value.ValueKind switch
    {
        JsonValueKind.Null => false,
        JsonValueKind.Array => member.Value.GetArrayLength() > 0,
        JsonValueKind.String => member.Value.GetString() != "",
        _ => true,
    };
}

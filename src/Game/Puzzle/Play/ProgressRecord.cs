using System.Text.Json;
using System.Text.RegularExpressions;

namespace Brenvale.Game.Puzzle;

/// <summary>The stored form of a level's progress: {"Windmill":["A2","A3"]}, or the empty text when nothing is placed.</summary>
internal static partial class ProgressRecord
{
    public static string Write(PuzzleName level, IReadOnlyList<string> slots) =>
        slots.Count == 0 ? "" : JsonSerializer.Serialize(new Dictionary<string, IReadOnlyList<string>> { [level.ToString()] = slots });

    /// <summary>The names in a record. Of a damaged one it gives every word that is left: those that name no slot do no harm.</summary>
    public static List<string> Read(PuzzleName level, string text)
    {
        if (text == "") return [];
        try
        {
            using var record = JsonDocument.Parse(text);
            if (record.RootElement.ValueKind != JsonValueKind.Object) return [];
            if (!record.RootElement.TryGetProperty(level.ToString(), out var slots) || slots.ValueKind != JsonValueKind.Array) return [];
            return [.. slots.EnumerateArray().Where(slot => slot.ValueKind == JsonValueKind.String).Select(slot => slot.GetString()!)];
        }
        catch (JsonException)
        {
            return [.. Words().Matches(text).Select(word => word.Groups[1].Value).Where(word => word != level.ToString())];
        }
    }

    // A name without its closing quote may have been cut, and would then be another slot's.
    [GeneratedRegex("""(\w+)" """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex Words();
}

using System.Text.Json;

namespace Brenvale.Server;

/// <summary>Takes some fields out of a player's note and puts them back, whatever type the note has.</summary>
internal static class NoteFields
{
    public static Dictionary<string, JsonElement> Read(Player player, string note, string[] fields) =>
        player.Note<Dictionary<string, JsonElement>>(note).IntersectBy(fields, field => field.Key).ToDictionary();

    /// <summary>Those without a value are as in a new note.</summary>
    public static void Replace(Player player, string note, string[] fields, Dictionary<string, JsonElement> values)
    {
        var others = player.Note<Dictionary<string, JsonElement>>(note).ExceptBy(fields, field => field.Key);
        player.Keep(note, others.Concat(values).ToDictionary());
    }
}

/*
 * Flattens each of two JSON replies into a dictionary from path to text, then compares the two by
 * path. Entries of a list are named by a key member if both lists allow it, so that a moved entry
 * doesn't count as a change. Null and missing values get no path and are therefore equal, as are
 * empty lists and objects.
 */
using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>Names the values in which two replies differ.</summary>
internal static class JsonChanges
{
    /// <summary>The members by which the entries of a list are known, wherever they stand in it.</summary>
    private static readonly string[] keys = ["activityType", "id", "itemId"];

    public static IEnumerable<string> Between(JsonElement before, JsonElement after)
    {
        // Equal text spares the walk through both replies. GetRawText throws for an undefined
        // element, hence the check before it.
        if (before.ValueKind == after.ValueKind && before.ValueKind != JsonValueKind.Undefined && before.GetRawText() == after.GetRawText())
            return [];

        // Each side is named with the other at hand, so both choose the same keys and their paths
        // match.
        var (old, now) = (Values(before, after), Values(after, before));
        return old.Keys.Union(now.Keys).Where(name => old.GetValueOrDefault(name) != now.GetValueOrDefault(name))
            .Select(name => $"{name} {old.GetValueOrDefault(name, "–")}→{now.GetValueOrDefault(name, "–")}");
    }

    /// <summary>All values with their paths.</summary>
    /// <param name="other">Another reply, whose entries get the same names.</param>
    public static Dictionary<string, string> Values(JsonElement data, JsonElement other = default)
    {
        var values = new Dictionary<string, string>();
        Collect("", data, other);
        return values;

        void Collect(string name, JsonElement value, JsonElement other)
        {
            if (value.ValueKind == JsonValueKind.Object)
            {
                foreach (var member in value.EnumerateObject())
                    Collect(name == "" ? member.Name : $"{name}.{member.Name}", member.Value, MemberOf(other, member.Name));
            }
            else if (value.ValueKind == JsonValueKind.Array)
            {
                // A list that is empty or missing passes for each key, so the side with entries
                // decides. For [{"id":7,"n":1}] under "goods" the key is "id" and the path
                // "goods[7].n"; for [3,4] there is no key, and the places 0 and 1 are used.
                var key = keys.FirstOrDefault(key => IsUnique(value, key) && IsUnique(other, key));
                var others = EntriesOf(other, key);
                foreach (var (entry, item) in EntriesOf(value, key)) Collect($"{name}[{entry}]", item, others.GetValueOrDefault(entry));
            }
            else if (value.ValueKind is not (JsonValueKind.Null or JsonValueKind.Undefined))
            {
                // Text without quotes, so the string "1" and the number 1 are equal here.
                values[name] = value.ToString();
            }
        }
    }

    private static JsonElement MemberOf(JsonElement data, string name) =>
        data.ValueKind == JsonValueKind.Object && data.TryGetProperty(name, out var value) ? value : default;

    private static bool IsUnique(JsonElement list, string key)
    {
        // An item without the key gives "", which rules the key out; so do duplicates, on which
        // EntriesOf would throw.
        var names = ItemsOf(list).Select(item => $"{MemberOf(item, key)}").ToList();
        return !names.Contains("") && names.Distinct().Count() == names.Count;
    }

    /// <summary>By their keys, or by their places where there is none.</summary>
    private static Dictionary<string, JsonElement> EntriesOf(JsonElement list, string? key) =>
        ItemsOf(list).Index().ToDictionary(entry => key is null ? $"{entry.Index}" : $"{MemberOf(entry.Item, key)}", entry => entry.Item);

    private static IEnumerable<JsonElement> ItemsOf(JsonElement list) =>
        list.ValueKind == JsonValueKind.Array ? list.EnumerateArray() : [];
}

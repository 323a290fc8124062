using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>Names the values in which two replies differ.</summary>
internal static class JsonChanges
{
    public static IEnumerable<string> Between(JsonElement before, JsonElement after)
    {
        if (before.ValueKind == after.ValueKind && before.ValueKind != JsonValueKind.Undefined && before.GetRawText() == after.GetRawText())
            return [];

        var (old, now) = (Values(before), Values(after));
        return old.Keys.Union(now.Keys).Where(name => old.GetValueOrDefault(name) != now.GetValueOrDefault(name))
            .Select(name => $"{name} {old.GetValueOrDefault(name, "–")}→{now.GetValueOrDefault(name, "–")}");
    }

    /// <summary>All values with their paths.</summary>
    public static Dictionary<string, string> Values(JsonElement data)
    {
        var values = new Dictionary<string, string>();
        Collect("", data);
        return values;

        void Collect(string name, JsonElement value)
        {
            if (value.ValueKind == JsonValueKind.Object)
            {
                foreach (var member in value.EnumerateObject()) Collect(name == "" ? member.Name : $"{name}.{member.Name}", member.Value);
            }
            else if (value.ValueKind == JsonValueKind.Array)
            {
                foreach (var (i, entry) in value.EnumerateArray().Index()) Collect($"{name}[{i}]", entry);
            }
            else if (value.ValueKind is not (JsonValueKind.Null or JsonValueKind.Undefined))
            {
                values[name] = value.ToString();
            }
        }
    }
}

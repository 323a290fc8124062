using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>Makes requests for any message from numbers that the feature's pages have told.</summary>
internal sealed class RequestMaker(Random random)
{
    private const int SmallNumbers = 5;
    private static readonly Dictionary<string, Type?> records = FindRecords();
    private readonly Dictionary<(string Feature, string Name), List<int>> told = [];

    /// <summary>Takes note of the numbers in a reply.</summary>
    public void Learn(string path, object? reply)
    {
        if (reply is JsonElement data) Collect(FeatureOf(path), "", data);
    }

    /// <summary>The first requests have the same small number everywhere; later ones draw what may exist.</summary>
    public string Make(string path, int attempt) => records.GetValueOrDefault(path) is { } record
        ? JsonSerializer.Serialize(Members(record, path, attempt))
        : "{}";

    public static string FeatureOf(string path) => path.Split('/')[0];

    private static Dictionary<string, Type?> FindRecords()
    {
        const BindingFlags hidden = BindingFlags.NonPublic | BindingFlags.Instance;
        var routes = new MessageRoutes(new GameServerOptions { DataFolder = "" });
        var known = (Dictionary<string, MessageRoute>)typeof(MessageRoutes).GetField("routes", hidden)!.GetValue(routes)!;
        var record = typeof(MessageRoute).GetField("record", hidden)!;
        return known.ToDictionary(
            route => route.Key.Replace("checkorder/", "", StringComparison.Ordinal), route => (Type?)record.GetValue(route.Value));
    }

    private Dictionary<string, object?> Members(Type record, string path, int attempt)
    {
        var properties = record.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(member => member.CanWrite)
            .Select(member => (member.Name, Type: member.PropertyType));
        var fields = record.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(member => (member.Name, Type: member.FieldType));
        return properties.Concat(fields).ToDictionary(member => member.Name, member => Value(member.Name, member.Type, path, attempt));
    }

    private object? Value(string name, Type type, string path, int attempt)
    {
        if (type == typeof(string)) return attempt % 3 == 2 ? $"{Number(name, path, attempt)}" : "";
        if (type == typeof(bool)) return attempt % 2 == 1;
        if (type.IsPrimitive || type.IsEnum) return Number(name, path, attempt);
        if (!type.IsAssignableTo(typeof(IEnumerable))) return null;
        var entry = type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault() ?? typeof(object);
        return attempt % 2 == 0 || type.GenericTypeArguments.Length > 1 ? Array.Empty<int>()
            : entry.IsPrimitive || entry.IsEnum ? new[] { Number(name, path, attempt) }
            : entry == typeof(string) ? Array.Empty<int>()
            : new[] { Members(entry, path, attempt) };
    }

    private int Number(string name, string path, int attempt)
    {
        if (name.Contains("vip", StringComparison.OrdinalIgnoreCase) || name == "costAds") return 0;
        var (named, ids, any) = (Told(path, name), Told(path, "ID"), Told(path, ""));
        var likely = named.Count > 0 ? named : ids;
        if (attempt < SmallNumbers) return attempt < likely.Count ? likely[attempt] : attempt;
        var choice = random.Next(8) switch
        {
            < 4 => likely,
            < 6 => ids,
            6 => any,
            _ => [],
        };
        return choice.Count == 0 ? random.Next(SmallNumbers) : choice[random.Next(choice.Count)];
    }

    private List<int> Told(string path, string name) => told.GetValueOrDefault((FeatureOf(path), name.ToUpperInvariant())) ?? [];

    private void Collect(string feature, string name, JsonElement data)
    {
        switch (data.ValueKind)
        {
            case JsonValueKind.Object:
                foreach (var member in data.EnumerateObject()) Collect(feature, member.Name, member.Value);
                break;
            case JsonValueKind.Array:
                foreach (var entry in data.EnumerateArray()) Collect(feature, name, entry);
                break;
            case JsonValueKind.Number when data.TryGetInt32(out var value):
                Note((feature, name.ToUpperInvariant()), value);
                Note((feature, ""), value);
                break;
        }
    }

    private void Note((string, string) key, int value)
    {
        if (!told.TryGetValue(key, out var values)) told[key] = values = [];
        if (!values.Contains(value)) values.Add(value);
    }
}

/*
 * Builds the JSON body of a request by reflection over the type that a message sends, and fills
 * its members with values that the same feature has told before. Learn files the numbers and texts
 * of replies by feature and member name, LearnGranted keeps the numbers that last worked, and Make
 * draws on both through Members, Value, Text and Number. The caller has to feed replies back
 * between calls: with nothing learned, Number yields just 0 to 4. The attempt number steers how a
 * value is chosen, from a fixed order at first to random draws later.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace Brenvale.Server.Tests.Records;

/// <summary>Makes requests for any message from numbers and names that the feature's pages have told.</summary>
internal sealed class RequestMaker(Random random)
{
    private const int SmallNumbers = 5;
    /// <summary>
    /// Names are kept in capitals, and the empty name gathers all the numbers of a feature. Each
    /// list keeps the order in which its values were first met, which Number relies on when it
    /// picks by attempt.
    /// </summary>
    private readonly Dictionary<(string Feature, string Name), List<int>> told = [];
    private readonly Dictionary<(string Feature, string Name), List<string>> texts = [];
    private readonly Dictionary<(string Feature, string Name), int> granted = [];

    /// <summary>Takes note of the numbers in a reply.</summary>
    public void Learn(string path, object? reply)
    {
        if (reply is JsonElement data) Collect(RequestRoutes.FeatureOf(path), "", data);
    }

    /// <summary>Takes note of what a granted request has named: the next ones are often about the same.</summary>
    public void LearnGranted(RequestCase request)
    {
        using var json = JsonDocument.Parse(request.Json);
        foreach (var member in json.RootElement.EnumerateObject())
        {
            // Whole numbers at the top level of the request are kept, the latest one for each
            // name; texts, lists and nested members are passed over.
            if (member.Value.ValueKind == JsonValueKind.Number && member.Value.TryGetInt32(out var value))
                granted[Key(request.Path, member.Name)] = value;
        }
    }

    /// <summary>The first requests have the same small number everywhere; later ones draw what may exist.</summary>
    public string Make(string path, int attempt) => RequestRoutes.RequestOf(path) is { } record
        ? JsonSerializer.Serialize(Members(record, path, attempt))
        : "{}";

    private Dictionary<string, object?> Members(Type record, string path, int attempt)
    {
        // Properties without a setter are left out. Names must differ between properties and
        // fields, because ToDictionary throws on a repeated key.
        var properties = record.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(member => member.CanWrite)
            .Select(member => (member.Name, Type: member.PropertyType));
        var fields = record.GetFields(BindingFlags.Public | BindingFlags.Instance).Select(member => (member.Name, Type: member.FieldType));
        return properties.Concat(fields).ToDictionary(member => member.Name, member => Value(member.Name, member.Type, path, attempt));
    }

    private object? Value(string name, Type type, string path, int attempt)
    {
        // Strings have to be caught first: they are enumerable too, and would otherwise be sent as
        // a list.
        if (type == typeof(string)) return Text(name, path, attempt);
        if (type == typeof(bool)) return attempt % 2 == 1;
        if (type.IsPrimitive || type.IsEnum) return Number(name, path, attempt);
        if (!type.IsAssignableTo(typeof(IEnumerable))) return null;
        var entry = type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault() ?? typeof(object);
        // Even attempts send an empty list, odd ones a list with one entry. Types with several
        // type arguments, such as dictionaries, and lists of strings stay empty on odd attempts,
        // too. Any other entry is built by Members with the same attempt, so lists inside it
        // follow the same rule.
        return attempt % 2 == 0 || type.GenericTypeArguments.Length > 1 ? Array.Empty<int>()
            : entry.IsPrimitive || entry.IsEnum ? new[] { Number(name, path, attempt) }
            : entry == typeof(string) ? Array.Empty<int>()
            : new[] { Members(entry, path, attempt) };
    }

    /// <summary>
    /// Attempts 1, 4, 7 and so on draw a text learned under this name, or send an empty one if
    /// there is none; attempts 2, 5, 8 send a number as text; 0, 3, 6 send an empty text.
    /// </summary>
    private string Text(string name, string path, int attempt) => (attempt % 3) switch
    {
        1 when texts.GetValueOrDefault(Key(path, name)) is { } known => known[random.Next(known.Count)],
        2 => $"{Number(name, path, attempt)}",
        _ => "",
    };

    private int Number(string name, string path, int attempt)
    {
        if (name.Contains("vip", StringComparison.OrdinalIgnoreCase) || name == "costAds") return 0;
        var (named, any) = (Told(path, name), Told(path, ""));
        // For a name that ends in "id", the numbers that replies call just "id" step in when the
        // name itself has not been told.
        var ids = IsId(name) ? Told(path, "ID") : [];
        var likely = named.Count > 0 ? named : ids;
        // With 7 and 9 learned for the name, attempts 0 to 4 give 7, 9, 2, 3 and 4: past the end
        // of the list, the attempt itself is sent.
        if (attempt < SmallNumbers) return attempt < likely.Count ? likely[attempt] : attempt;
        if (granted.TryGetValue(Key(path, name), out var last) && random.Next(2) == 0) return last;
        // Of eight equal chances, four go to the likely numbers, two to the ids, one to any number
        // of the feature and one to none of them. An empty choice ends in a random number from 0
        // to 4.
        var choice = random.Next(8) switch
        {
            < 4 => likely,
            < 6 => ids,
            6 => any,
            _ => [],
        };
        return choice.Count == 0 ? random.Next(SmallNumbers) : choice[random.Next(choice.Count)];
    }

    private static bool IsId(string name) => name.EndsWith("Id", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Capitals let "itemId" in a reply meet "ItemId" in a message. Collect puts together the same
    /// key itself, so the two must change together.
    /// </summary>
    private static (string, string) Key(string path, string name) => (RequestRoutes.FeatureOf(path), name.ToUpperInvariant());

    private List<int> Told(string path, string name) => told.GetValueOrDefault(Key(path, name)) ?? [];

    /// <summary>
    /// Walks a reply to any depth. Entries of a list go under the list's name, so "ids":[3,4] notes
    /// 3 and 4 under IDS. Booleans, nulls, empty texts and numbers that don't fit an int are not
    /// noted.
    /// </summary>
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
                Note(told, (feature, name.ToUpperInvariant()), value);
                Note(told, (feature, ""), value);
                break;
            case JsonValueKind.String when data.GetString() is { Length: > 0 } text:
                Note(texts, (feature, name.ToUpperInvariant()), text);
                break;
        }
    }

    private static void Note<T>(Dictionary<(string, string), List<T>> told, (string, string) key, T value)
    {
        if (!told.TryGetValue(key, out var values)) told[key] = values = [];
        if (!values.Contains(value)) values.Add(value);
    }
}

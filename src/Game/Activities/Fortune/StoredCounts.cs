using System.Globalization;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Counts by id that are stored as one text, such as "7_120,8_3". Mails give fragments in the same form.</summary>
internal sealed class StoredCounts(string name, KeyStore store = KeyStore.Synced)
{
    private readonly StoredText text = new(name, store);

    public string Name => text.Name;

    /// <summary>A copy, in the order in which the ids came.</summary>
    public OrderedDictionary<int, int> Value
    {
        get => Parse(text.Value);
        set => text.Value = string.Join(',', value.Select(Write));
    }

    /// <summary>An id that comes twice counts together; whatever is not two numbers is skipped.</summary>
    public static OrderedDictionary<int, int> Parse(string text)
    {
        OrderedDictionary<int, int> counts = [];
        foreach (var entry in text.Split(','))
        {
            if (entry.Split('_') is [var first, var second] && IsNumber(first, out var id) && IsNumber(second, out var count))
                counts[id] = counts.GetValueOrDefault(id) + count;
        }

        return counts;

        static bool IsNumber(string part, out int value) => int.TryParse(part, CultureInfo.InvariantCulture, out value);
    }

    public int Of(int id) => Value.GetValueOrDefault(id);

    public void Add(int id, int count) => Add([new(id, count)]);

    public void Add(IEnumerable<KeyValuePair<int, int>> changes)
    {
        var counts = Value;
        foreach (var (id, change) in changes) counts[id] = counts.GetValueOrDefault(id) + change;
        Value = counts;
    }

    public void Clear() => text.Value = "";

    private static string Write(KeyValuePair<int, int> entry) =>
        string.Create(CultureInfo.InvariantCulture, $"{entry.Key}_{entry.Value}");
}

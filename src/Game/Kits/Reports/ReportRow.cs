using System.Collections;
using System.Globalization;

namespace Brenvale.Game.Kits;

/// <summary>One row of a report: keys with their values, in the order in which they were written.</summary>
public sealed class ReportRow : IEnumerable<KeyValuePair<string, object>>
{
    private readonly OrderedDictionary<string, object> values = [];

    public object this[string key]
    {
        set => values[key] = value;
    }

    public IEnumerator<KeyValuePair<string, object>> GetEnumerator() => values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>The row as it travels: "key=value" pairs joined by an ampersand.</summary>
    public override string ToString() =>
        string.Join('&', values.Select(pair => string.Create(CultureInfo.InvariantCulture, $"{pair.Key}={pair.Value}")));
}

using System.Collections.Immutable;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brenvale.Game.Ui;

/// <summary>Which emblem a dialog has with which text, from <c>content/texts/emblems.csv</c>.</summary>
internal static partial class EmblemTable
{
    private static readonly ImmutableArray<(int Text, string Emblem)> Emblems =
        [.. EmbeddedTable.Rows("emblems.csv").Select(cells => (int.Parse(cells[0], CultureInfo.InvariantCulture), cells[1]))];

    /// <summary>
    /// The emblem of the text that the shown one is made from, whatever fills its placeholders and stands around it; the longest
    /// text decides. Null when there is none.
    /// </summary>
    public static string? Of(string shown)
    {
        var (longest, found) = (-1, (string?)null);
        foreach (var (text, emblem) in Emblems)
        {
            var parts = Placeholder().Split(LanguageManager.WithLines(Texts.Get(text)));
            var length = parts.Sum(part => part.Length);
            if (length >= longest && HasInOrder(shown, parts)) (longest, found) = (length, emblem);
        }

        return found;
    }

    private static bool HasInOrder(string shown, string[] parts)
    {
        var from = 0;
        foreach (var part in parts)
        {
            var found = shown.IndexOf(part, from, StringComparison.Ordinal);
            if (found < 0) return false;
            from = found + part.Length;
        }

        return true;
    }

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Placeholder();
}

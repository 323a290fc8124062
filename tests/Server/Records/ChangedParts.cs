using System.Text.RegularExpressions;

namespace Brenvale.Tests.Records;

/// <summary>Finds in what two outcomes of a case differ: the long ones list all that a page shows.</summary>
internal static partial class ChangedParts
{
    private const string Separator = "; ", Bar = " | ";

    /// <summary>What the other outcome lacks; empty when it has all of it, maybe in another order.</summary>
    public static string Of(string text, string other)
    {
        var others = EntriesIn(other).ToLookup(entry => entry.List, entry => entry.Text);
        var own = EntriesIn(text).Where(entry => !others[entry.List].Any(each => Agree(each, entry.Text)));
        return string.Join(Separator, own.GroupBy(entry => entry.List, entry => entry.Text)
            .Select(list => list.Key + string.Join(Bar, list)));
    }

    private static IEnumerable<(string List, string Text)> EntriesIn(string text) =>
        from part in text.Split(Separator)
        let name = ListName().Match(part).Value
        from entry in part[name.Length..].Split(Bar)
        select (name, entry);

    private static bool Agree(string text, string other) => Steadiness.Fits(text, other) || Steadiness.Fits(other, text);

    /// <summary>As in "Label: Buy | Sell" and "Label reads Buy".</summary>
    [GeneratedRegex(@"^[^|]*?(: | reads )")]
    private static partial Regex ListName();
}

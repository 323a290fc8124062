/*
 * Tests a text with regular expressions and yields one message for each kind of fault, so a text
 * can give several. PlaceholdersIn uses the same pattern as the check for stray braces, so both
 * agree on what a placeholder is.
 */
using System.Text.RegularExpressions;

namespace Brenvale.ContentBuilder.Texts;

/// <summary>Finds what is wrong in one text, whatever its language.</summary>
internal static partial class TextFaults
{
    private static readonly string[] escapes = [@"\u3000", @"\u0020", @"\n"];

    public static IEnumerable<string> In(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) yield return "the text is empty";
        if (Placeholder().Replace(text, "").AsSpan().ContainsAny('{', '}')) yield return "a brace outside a placeholder such as {0}";
        if (OpenTag(text) is { } tag) yield return $"<{tag}> has no partner in its place";
        if (escapes.Count(text.Contains) > 1) yield return $"only one kind of {string.Join(", ", escapes)} works in a text";
    }

    /// <summary>The numbers of the values that a text takes. "{0:model|models}" takes the same as "{0}".</summary>
    public static HashSet<string> PlaceholdersIn(string text) =>
        [.. Placeholder().Matches(text).Select(match => match.Groups["value"].Value)];

    /// <summary>
    /// A closing tag must match the one opened last. With b and then i open, closing b gives "/b";
    /// a b that is never closed gives "b".
    /// </summary>
    private static string? OpenTag(string text)
    {
        Stack<string> open = [];
        foreach (Match tag in Tag().Matches(text))
        {
            var name = tag.Groups["name"].Value;
            if (!tag.Value.StartsWith("</", StringComparison.Ordinal)) open.Push(name);
            else if (!open.TryPop(out var opened) || opened != name) return "/" + name;
        }

        return open.TryPeek(out var left) ? left : null;
    }

    /// <summary>
    /// After a colon come two or three forms, so {0:model} does not match and its braces are
    /// reported.
    /// </summary>
    [GeneratedRegex(@"\{(?<value>\d+)(:[^{}|]+(\|[^{}|]+){1,2})?\}")]
    private static partial Regex Placeholder();

    [GeneratedRegex("</?(?<name>[a-z]+)[^>]*>")]
    private static partial Regex Tag();
}

using System.Text.RegularExpressions;

namespace Brenvale.Engine;

/// <summary>What a part gets from the template that uses it: texts for its placeholders, and objects for its slot.</summary>
internal sealed partial class PartScope(IReadOnlyDictionary<string, MarkupValue> texts, IReadOnlyList<Markup> content)
{
    public IReadOnlyList<Markup> Content { get; } = content;

    /// <summary>The element in which the slot was found.</summary>
    public Markup? SlotParent { get; set; }

    /// <summary>The same scope with one more placeholder.</summary>
    public PartScope With(string name, string text) =>
        new(new Dictionary<string, MarkupValue>(texts) { [name] = new(name, text, default) }, Content);

    /// <summary>The first placeholder that nobody has filled; numbered ones belong to the game's code.</summary>
    public static string? FindOpen(Markup element)
    {
        foreach (var value in element.Values)
        {
            var open = value.Text.Contains('{')
                ? Placeholder().Matches(value.Text).FirstOrDefault(match => !char.IsDigit(match.Value[1]))
                : null;
            if (open is not null) return open.Value;
        }

        return null;
    }

    /// <summary>Copies attributes, with texts in place of "{name}"; one that becomes empty by that counts as not written.</summary>
    public void FillValues(Markup from, Markup to)
    {
        to.Values.EnsureCapacity(from.Values.Count);
        foreach (var value in from.Values)
        {
            var filled = value.Text.Contains('{') ? Fill(value) : value;
            if (filled.Text.Length > 0 || value.Text.Length == 0) to.Values.Add(filled);
        }
    }

    // An error in a placeholder's value is reported where the value was given.
    private MarkupValue Fill(MarkupValue value)
    {
        var place = value.Place;
        var text = Placeholder().Replace(value.Text, match =>
        {
            if (!texts.TryGetValue(match.Groups[1].Value, out var given)) return match.Value;
            if (given.Place.Line > 0) place = given.Place;
            return given.Text;
        });
        return value with { Text = text, Place = place };
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Placeholder();
}

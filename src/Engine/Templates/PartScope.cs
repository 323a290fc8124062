using System.Text.RegularExpressions;

namespace Brenvale.Engine;

/// <summary>What a part gets from the template that uses it: texts for its placeholders, and objects for its slot.</summary>
internal sealed partial class PartScope(IReadOnlyDictionary<string, string> texts, IReadOnlyList<Markup> content)
{
    public static readonly PartScope Empty = new(new Dictionary<string, string>(), []);

    public IReadOnlyList<Markup> Content { get; } = content;

    /// <summary>The element in which the slot was found.</summary>
    public Markup? SlotParent { get; set; }

    /// <summary>The same scope with one more placeholder.</summary>
    public PartScope With(string name, string text) => new(new Dictionary<string, string>(texts) { [name] = text }, Content);

    /// <summary>Copies attributes, with texts in place of "{name}"; one that becomes empty by that counts as not written.</summary>
    public void FillValues(Markup from, Markup to)
    {
        foreach (var value in from.Values)
        {
            var text = value.Text.Contains('{') ? Placeholder().Replace(value.Text, Fill) : value.Text;
            if (text.Length > 0 || value.Text.Length == 0) to.Values.Add(value with { Text = text });
        }
    }

    private string Fill(Match match) => texts.GetValueOrDefault(match.Groups[1].Value, match.Value);

    [GeneratedRegex(@"\{([\w]+)\}")]
    private static partial Regex Placeholder();
}

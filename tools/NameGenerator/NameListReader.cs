using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Brenvale.NameGenerator;

/// <summary>Reads the members in a list of names and reports every line that can't be one.</summary>
internal sealed class NameListReader(Action<TextLine, string> report)
{
    private readonly HashSet<int> values = [];

    // Files are named after the members in lower case, so two names must differ in more than their capitals.
    private readonly HashSet<string> names = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<(int Value, string Name)> Read(SourceText text)
    {
        foreach (var line in text.Lines.Skip(1))
        {
            var cells = line.ToString().Split(',');
            if (cells.Length == 1 && cells[0].Trim() == "") continue;

            var name = cells.Last().Trim();
            if (cells.Length != 2 || !int.TryParse(cells[0], out var value)) report(line, "A line holds a number, a comma and a name.");
            else if (!IsName(name))
                report(line, $"\"{name}\" can't be a name: English letters and digits only, a letter first, no word of C#.");
            else if (!values.Add(value)) report(line, $"The number {value} has a name already.");
            else if (!names.Add(name)) report(line, $"The name {name} is taken; capitals don't count.");
            else yield return (value, name);
        }
    }

    public static bool IsName(string text) =>
        text != "" && IsLetter(text[0]) && text.All(sign => IsLetter(sign) || sign is >= '0' and <= '9')
        && SyntaxFacts.GetKeywordKind(text) == SyntaxKind.None;

    private static bool IsLetter(char sign) => sign is >= 'a' and <= 'z' or >= 'A' and <= 'Z';
}

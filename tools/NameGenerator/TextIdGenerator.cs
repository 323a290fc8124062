/*
 * Turns the additional file TextId.csv into one generated class of constants. Write lays out the
 * class and takes its members from Read, which goes through the lines in order and reports
 * problems at their place in the list. A line with an error is left out and one with a warning is
 * kept, so the class is written either way.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Brenvale.NameGenerator;

/// <summary>Writes the class <c>TextId</c>, a constant for each line of <c>TextId.csv</c>.</summary>
/// <remarks>The list is merged line by line, so a repeated line is fine and a second name for a number is only a warning.</remarks>
[Generator(LanguageNames.CSharp)]
public sealed class TextIdGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor BadLine =
        new("TEXT1", "Names of texts", "{0}", "Names", DiagnosticSeverity.Error, isEnabledByDefault: true);

    private static readonly DiagnosticDescriptor SecondName =
        new("TEXT2", "Names of texts", "{0}", "Names", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context) =>
        context.RegisterSourceOutput(context.AdditionalTextsProvider.Where(file => Path.GetFileName(file.Path) == "TextId.csv"), Write);

    private static void Write(SourceProductionContext output, AdditionalText file)
    {
        var code = new StringBuilder("namespace Brenvale.Game.Framework;\n\n");
        code.Append("/// <summary>The numbers of the texts that code uses.</summary>\npublic static class TextId\n{\n");
        foreach (var text in Read(output, file)) code.Append($"    public const int {text.Key} = {text.Value};\n");
        output.AddSource("TextId.g.cs", SourceText.From(code.Append("}\n").ToString(), Encoding.UTF8));
    }

    /// <summary>
    /// Two maps work together: ids, from name to number, is the result and keeps names unique,
    /// while names, from number to its first name, serves only the warning.
    /// </summary>
    private static Dictionary<string, int> Read(SourceProductionContext output, AdditionalText file)
    {
        Dictionary<string, int> ids = [];
        Dictionary<int, string> names = [];
        // The first line is skipped unread, whatever it holds. Only a wholly empty line is passed
        // over; one with just a blank in it counts as an error.
        foreach (var line in file.GetText(output.CancellationToken)!.Lines.Skip(1).Where(line => !line.Span.IsEmpty))
        {
            var cells = line.ToString().Split(',');
            var name = cells.Last().Trim();
            if (cells.Length != 2 || !int.TryParse(cells[0], out var id) || !NameListReader.IsName(name))
            {
                Report(BadLine, "A line holds a number, a comma and a name of English letters and digits.");
            }
            else if (ids.TryGetValue(name, out var taken))
            {
                // 5,Start twice is skipped in silence. 5,Start and then 6,Start is an error and
                // Start stays 5, as a class can't declare a constant twice.
                if (taken != id) Report(BadLine, $"{name} is the name of text {taken} already.");
            }
            else
            {
                if (names.TryGetValue(id, out var first)) Report(SecondName, $"Text {id} is named {first} already: use that name.");
                else names[id] = name;
                ids[name] = id;
            }

            void Report(DiagnosticDescriptor kind, string problem) =>
                output.ReportDiagnostic(Diagnostic.Create(kind, NameListGenerator.Place(file, line), problem));
        }

        return ids;
    }
}

/*
 * Turns each additional file whose metadata names a namespace into a C# enum called after the
 * file. Initialize builds a pipeline of file, namespace and summary; Write runs on its entries and
 * lets NameListReader check the lines and hand back the good ones. A bad line becomes an error at
 * its place in the list, and the enum is still written with the others.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Brenvale.NameGenerator;

/// <summary>Writes an enumeration for every list of names; it works again only for a list that changed.</summary>
[Generator(LanguageNames.CSharp)]
public sealed class NameListGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor BadLine =
        new("NAME1", "List of names", "{0}", "Names", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var lists = context.AdditionalTextsProvider
            .Combine(context.AnalyzerConfigOptionsProvider)
            .Select((pair, _) => (File: pair.Left, Options: pair.Right.GetOptions(pair.Left)))
            .Select((list, _) => (list.File, Namespace: Read(list.Options, "Namespace"), Summary: Read(list.Options, "Summary")))
            .Where(list => list.Namespace != "");
        context.RegisterSourceOutput(lists, (output, list) => Write(output, list.File, list.Namespace, list.Summary));
    }

    /// <summary>
    /// Asked for "Namespace", it looks up the metadata EnumNamespace. A missing entry gives "",
    /// which the filter in Initialize needs to leave out files that are no lists.
    /// </summary>
    private static string Read(AnalyzerConfigOptions options, string name) =>
        options.TryGetValue($"build_metadata.AdditionalFiles.Enum{name}", out var value) ? value : "";

    private static void Write(SourceProductionContext output, AdditionalText file, string space, string summary)
    {
        var text = file.GetText(output.CancellationToken);
        if (text is null) return;

        var name = Path.GetFileNameWithoutExtension(file.Path);
        var code = new StringBuilder($"namespace {space};\n\n/// <summary>{summary}</summary>\npublic enum {name}\n{{\n");
        // The reader remembers the numbers and names it has seen, so each file needs a new one. It
        // yields lazily: problems are reported while the loop below runs.
        var reader = new NameListReader((line, problem) => output.ReportDiagnostic(Diagnostic.Create(BadLine, Place(file, line), problem)));
        foreach (var (value, member) in reader.Read(text)) code.Append($"    {member} = {value},\n");
        output.AddSource($"{name}.g.cs", SourceText.From(code.Append("}\n").ToString(), Encoding.UTF8));
    }

    internal static Location Place(AdditionalText file, TextLine line) =>
        Location.Create(file.Path, line.Span, line.Text!.Lines.GetLinePositionSpan(line.Span));
}

using System.Text;
using Brenvale.TableGenerator.Schema;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Brenvale.TableGenerator;

/// <summary>
/// Writes row classes, table classes and their registry from the schema; it works again only when the schema's text changes.
/// A project that wants only the "rows" or only the "tables" says so in the schema's metadata TableClasses.
/// </summary>
[Generator(LanguageNames.CSharp)]
public sealed class TableClassGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor BadSchema =
        new("TABLE1", "Table schema", "{0}", "Tables", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Plain strings, because a build compares them with those of the build before.
        var schemas = context.AdditionalTextsProvider
            .Where(file => Path.GetFileName(file.Path) == "schema.txt")
            .Combine(context.AnalyzerConfigOptionsProvider)
            .Select((file, cancel) =>
            (file.Left.Path, Text: file.Left.GetText(cancel)?.ToString() ?? "", Classes: ClassesOf(file.Left, file.Right)));
        context.RegisterSourceOutput(schemas, (output, schema) => Write(output, schema.Path, schema.Text, schema.Classes));
    }

    private static string ClassesOf(AdditionalText schema, AnalyzerConfigOptionsProvider options) =>
        options.GetOptions(schema).TryGetValue("build_metadata.AdditionalFiles.TableClasses", out var classes) ? classes : "";

    private static void Write(SourceProductionContext output, string path, string text, string classes)
    {
        try
        {
            var tables = TableSchema.Parse(text).Tables;
            if (classes != "rows") output.AddSource("LocalModelManager.g.cs", SourceText.From(TableCode.Registry(tables), Encoding.UTF8));
            foreach (var workbook in tables.GroupBy(table => table.Workbook))
            {
                output.AddSource($"{workbook.Key}.g.cs", SourceText.From(TableCode.Workbook(workbook, classes), Encoding.UTF8));
            }
        }
        catch (SchemaException error)
        {
            var lines = SourceText.From(text).Lines;
            var span = lines[error.Line - 1].Span;
            var location = Location.Create(path, span, lines.GetLinePositionSpan(span));
            output.ReportDiagnostic(Diagnostic.Create(BadSchema, location, error.Message));
        }
    }
}

/*
 * Reports each line that is longer than the limit configured for its file. Check runs once per
 * syntax tree, reads the limit from the analyzer options and compares it with all lines of the
 * text.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brenvale.Analyzers;

/// <summary>Enforces the max_line_length of .editorconfig, which the compiler's own style rules ignore.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineLengthAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "LINE1",
        "Line is too long",
        "The line has {0} characters; at most {1} are allowed",
        "Style",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxTreeAction(Check);
    }

    private static void Check(SyntaxTreeAnalysisContext context)
    {
        // Asked for per tree, since sections of .editorconfig can set different limits for
        // different files.
        var options = context.Options.AnalyzerConfigOptionsProvider.GetOptions(context.Tree);
        // A file without the setting, or with one that is no whole number, such as "off", is not
        // checked.
        if (!options.TryGetValue("max_line_length", out var setting) || !int.TryParse(setting, out var limit)) return;
        // Span leaves out the line break, and a tab counts as one character. With a limit of 140,
        // a line of 140 passes and one of 141 is reported.
        foreach (var line in context.Tree.GetText(context.CancellationToken).Lines.Where(line => line.Span.Length > limit))
        {
            context.ReportDiagnostic(Diagnostic.Create(Rule, Location.Create(context.Tree, line.Span), line.Span.Length, limit));
        }
    }
}

/*
 * Reports null checks that the language makes by reference, where a destroyed object still counts
 * as present. The compiler calls Check for each operation of the registered kinds; Describe picks
 * out the checked value and the advice, and Liveness decides whether that value may have been
 * destroyed. Only when both agree is an error placed on the value.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Brenvale.Analyzers;

/// <summary>Forbids the null checks that take a destroyed scene object or component for a living one.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "NULL1",
        "Null check misses destroyed objects",
        "'{0}' may be destroyed, which '{1}' does not see: write '{2}'",
        "Reliability",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    /// <summary>
    /// Generated code is skipped. Checks may run at the same time, which works because they keep no
    /// state between calls.
    /// </summary>
    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterOperationAction(
            Check, OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment, OperationKind.IsPattern);
    }

    private static void Check(OperationAnalysisContext context)
    {
        // Describe gives null for patterns that are no null check, such as a test for a number,
        // and the pattern then fails to match. For a kept field, bell?.Stop() gives the value
        // bell, the form "?." and the advice "bell.OrNone()?.".
        if (Describe(context.Operation) is not var (value, written, advice) || !Liveness.MayBeDestroyed(value)) return;
        var code = value.Syntax.ToString();
        context.ReportDiagnostic(Diagnostic.Create(Rule, value.Syntax.GetLocation(), code, written, advice.Replace("$", code)));
    }

    /// <summary>The checked value, the form of the check, and the right form with $ for the value.</summary>
    private static (IOperation Value, string Written, string Advice)? Describe(IOperation operation) => operation switch
    {
        IConditionalAccessOperation access => (access.Operation, "?.", "$.OrNone()?."),
        ICoalesceOperation coalesce => (coalesce.Value, "??", "$.OrNone() ?? ..."),
        ICoalesceAssignmentOperation assignment => (assignment.Target, "??=", "if ($ == null) $ = ..."),
        IIsPatternOperation test when IsNull(test.Pattern) => (test.Value, "is null", "$ == null"),
        IIsPatternOperation { Pattern: INegatedPatternOperation not } test when IsNull(not.Pattern) =>
            (test.Value, "is not null", "$ != null"),
        IIsPatternOperation test when IsAnyObject(test.Pattern) => (test.Value, "is { }", "$.OrNone() is ..."),
        _ => null,
    };

    /// <summary>
    /// HasValue is needed as well, since an expression without a constant value also has null as
    /// its Value.
    /// </summary>
    private static bool IsNull(IPatternOperation pattern) =>
        pattern is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } };

    /// <summary>
    /// Matches { } with or without a type or a variable name, and its negation. A pattern that
    /// tests a property, such as { Length: 0 }, is left alone.
    /// </summary>
    private static bool IsAnyObject(IPatternOperation pattern) =>
        pattern is IRecursivePatternOperation { PropertySubpatterns.IsEmpty: true }
        || (pattern is INegatedPatternOperation not && IsAnyObject(not.Pattern));
}

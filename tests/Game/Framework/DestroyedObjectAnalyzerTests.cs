/*
 * Compiles a small component around one statement, runs DestroyedObjectAnalyzer over it and looks
 * at the errors. A row with advice expects exactly one error that ends with that advice; a row
 * with null expects none.
 */
using Brenvale.Analyzers;
using Brenvale.Engine;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brenvale.Game.Tests.Framework;

public sealed class DestroyedObjectAnalyzerTests
{
    /// <summary>
    /// The engine's assembly refers to System.Runtime, which forwards to the library that holds
    /// object, so the compilation needs all three.
    /// </summary>
    private static readonly MetadataReference[] references =
    [
        MetadataReference.CreateFromFile(typeof(Component).Assembly.Location),
        MetadataReference.CreateFromFile(typeof(object).Assembly.Location),
        MetadataReference.CreateFromFile(System.Reflection.Assembly.Load("System.Runtime").Location),
    ];

    /// <summary>
    /// Where a value comes from decides: fields, copies of them and results of unmarked methods are
    /// reported, whereas OrNone, ReturnsLive and a fresh Find are not. Inside a callback even the
    /// result of Find is reported, because the object may be destroyed before the callback runs.
    /// </summary>
    [Theory]
    [InlineData("kept?.Destroy();", "kept.OrNone()?.")]
    [InlineData("_ = kept ?? Owner;", "kept.OrNone() ?? ...")]
    [InlineData("kept ??= Owner;", "if (kept == null) kept = ...")]
    [InlineData("_ = label is null;", "label == null")]
    [InlineData("_ = label is not null;", "label != null")]
    [InlineData("_ = Kept() is { } found;", "Kept().OrNone() is ...")]
    [InlineData("var copy = kept; copy?.Destroy();", "copy.OrNone()?.")]
    [InlineData("""var found = Find("A"); CallLater(() => found?.Destroy(), 1);""", "found.OrNone()?.")]
    [InlineData("kept.OrNone()?.Get<Text>()?.Destroy();", null)]
    [InlineData("""var found = Find("A"); found?.Destroy();""", null)]
    [InlineData("Live()?.Destroy();", null)]
    [InlineData("_ = Name?.Length;", null)]
    public async Task OnlyChecksThatMissADestroyedObjectAreErrors(string statement, string? advice)
    {
        var code = CSharpSyntaxTree.ParseText($$"""
            using Brenvale.Engine;
            class Panel : Component
            {
                public SceneObject kept;
                public Text label;
                SceneObject Kept() => kept;
                [ReturnsLive] SceneObject Live() => kept.OrNone();
                void Run() { {{statement}} }
            }
            """);
        var compilation = CSharpCompilation.Create("Panels", [code], references, new(OutputKind.DynamicallyLinkedLibrary));
        // This includes the compiler's own messages, so a statement that doesn't compile fails its
        // row too. Warnings are dropped below.
        var found = await compilation.WithAnalyzers([new DestroyedObjectAnalyzer()]).GetAllDiagnosticsAsync();

        var errors = found.Where(error => error.Severity == DiagnosticSeverity.Error).Select(error => error.GetMessage());
        if (advice is null) Assert.Empty(errors);
        else Assert.EndsWith($"write '{advice}'", Assert.Single(errors));
    }
}

/*
 * Runs the name generators in memory and compares the code and diagnostics they return. ListFile
 * supplies the text of a CSV file, ListOptions the metadata that names the namespace and summary,
 * and Run passes both to a Roslyn driver. NameListGenerator makes an enum from its list,
 * TextIdGenerator makes int constants.
 */
using System.Collections.Immutable;
using Brenvale.NameGenerator;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Brenvale.Game.Tests.Names;

public sealed class NameListGeneratorTests
{
    /// <summary>
    /// Each line is placed between 2,Lisbon and 4,Faro. So 2,Porto repeats a number, and 3,LISBON
    /// repeats a name because case doesn't count. A space, an accented letter, a leading digit and
    /// a C# keyword each make a name unusable.
    /// </summary>
    [Theory]
    [InlineData("2,Porto", "The number 2 has a name already.")]
    [InlineData("3,LISBON", "The name LISBON is taken")]
    [InlineData("3,Old Town", "\"Old Town\" can't be a name")]
    [InlineData("3,Málaga", "\"Málaga\" can't be a name")]
    [InlineData("3,3rdStreet", "\"3rdStreet\" can't be a name")]
    [InlineData("3,class", "\"class\" can't be a name")]
    [InlineData("3", "A line holds a number, a comma and a name.")]
    [InlineData("three,Porto", "A line holds a number, a comma and a name.")]
    public void ABadLineIsAnErrorAtItsPlace(string line, string message)
    {
        // Lines end in \r\n here and in \n in the test below, so the generator has to read both.
        var (_, errors) = Run($"value,name\r\n0,None\r\n2,Lisbon\r\n{line}\r\n4,Faro\r\n");
        var error = Assert.Single(errors);
        Assert.StartsWith(message, error.GetMessage());
        Assert.Equal(DiagnosticSeverity.Error, error.Severity);
        Assert.Equal(("/names/City.csv", 3), (error.Location.GetLineSpan().Path, error.Location.GetLineSpan().StartLinePosition.Line));
    }

    [Fact]
    public void AListBecomesAnEnumeration()
    {
        var (code, errors) = Run("value,name\n0,None\n205,Porto\n");
        Assert.Empty(errors);
        // The blank line before the closing quotes makes the expected code end in one line break.
        // The namespace and the summary come from ListOptions, not from the list.
        Assert.Equal("""
            namespace Brenvale.Places;

            /// <summary>The cities.</summary>
            public enum City
            {
                None = 0,
                Porto = 205,
            }

            """, code);
    }

    /// <summary>
    /// An exact repeat of 41,Retry passes silently and a second name for 41 is a warning. One name
    /// with two numbers, or a name that can't be an identifier, is an error.
    /// </summary>
    [Theory]
    [InlineData("41,Retry\n446,NoNetwork\n41,Retry", null)]
    [InlineData("41,Retry\n41,Again", DiagnosticSeverity.Warning)]
    [InlineData("41,Retry\n42,Retry", DiagnosticSeverity.Error)]
    [InlineData("41,Retry\n42,Try again", DiagnosticSeverity.Error)]
    public void MergedNamesOfTextsFailOnlyWhenTheyContradictEachOther(string lines, DiagnosticSeverity? severity)
    {
        var list = new ListFile("id,name\n" + lines, "/names/TextId.csv");
        var result = CSharpGeneratorDriver.Create([new TextIdGenerator().AsSourceGenerator()], [list])
            .RunGenerators(CSharpCompilation.Create("Names")).GetRunResult();
        // SingleOrDefault gives null when there is no diagnostic and throws when there are
        // several, so a case may raise one at most.
        Assert.Equal(severity, result.Diagnostics.SingleOrDefault()?.Severity);
        // Good lines must be generated even when another line is an error.
        Assert.Contains("const int Retry = 41;", result.GeneratedTrees.Single().ToString());
    }

    private static (string Code, ImmutableArray<Diagnostic> Errors) Run(string list)
    {
        GeneratorDriver driver = CSharpGeneratorDriver.Create(
            [new NameListGenerator().AsSourceGenerator()], [new ListFile(list)], optionsProvider: new ListOptions());
        var result = driver.RunGenerators(CSharpCompilation.Create("Names")).GetRunResult();
        // Single throws unless there is exactly one tree, so the generator has to produce its code
        // for a list with a bad line too.
        return (result.GeneratedTrees.Single().ToString(), result.Diagnostics);
    }

    private sealed class ListFile(string text, string path = "/names/City.csv") : AdditionalText
    {
        public override string Path => path;

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }

    private sealed class ListOptions : AnalyzerConfigOptionsProvider
    {
        public override AnalyzerConfigOptions GlobalOptions => new Values([]);

        public override AnalyzerConfigOptions GetOptions(SyntaxTree tree) => GlobalOptions;

        /// <summary>
        /// The keys have the form in which MSBuild metadata of an additional file reaches a
        /// generator. Each file gets the same two values, whatever its path.
        /// </summary>
        public override AnalyzerConfigOptions GetOptions(AdditionalText textFile) => new Values(new()
        {
            ["build_metadata.AdditionalFiles.EnumNamespace"] = "Brenvale.Places",
            ["build_metadata.AdditionalFiles.EnumSummary"] = "The cities.",
        });
    }

    private sealed class Values(Dictionary<string, string> values) : AnalyzerConfigOptions
    {
        public override bool TryGetValue(string key, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out string? value) =>
            values.TryGetValue(key, out value);
    }
}

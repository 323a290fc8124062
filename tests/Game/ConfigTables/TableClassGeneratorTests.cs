/*
 * Runs TableClassGenerator in a Roslyn driver on schema texts held in memory. One test checks that
 * a code change alone leaves the generated classes cached, the other that a wrong schema line is
 * reported once and at its place. DriverOf builds the driver for both, and SchemaFile stands for
 * the schema on disk.
 */
using Brenvale.TableGenerator;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Brenvale.Game.Tests.ConfigTables;

/// <summary>Runs the generator of the table classes as the compiler does.</summary>
public sealed class TableClassGeneratorTests
{
    /// <summary>
    /// Without step tracking the run result has no output steps, and the check of their reasons
    /// would have nothing to look at.
    /// </summary>
    private static readonly GeneratorDriverOptions Tracking = new(default, trackIncrementalGeneratorSteps: true);

    [Fact]
    public void ChangedCodeOnlyTakesTheClassesOfTheLastBuild()
    {
        var compilation = CSharpCompilation.Create("Game");
        // A driver is immutable, and its cache lives in the one RunGenerators returns, so that one
        // has to be kept for the second run.
        var driver = DriverOf("table Kits_Kit: One kit.\n    Id").RunGenerators(compilation);
        var code = CSharpSyntaxTree.ParseText("class Changed;");

        // A build gets its files anew every time, with the same content.
        driver = driver.ReplaceAdditionalTexts([new SchemaFile("table Kits_Kit: One kit.\n    Id")])
            .RunGenerators(compilation.AddSyntaxTrees(code));

        var outputs = driver.GetRunResult().Results[0].TrackedOutputSteps.SelectMany(step => step.Value).SelectMany(step => step.Outputs);
        // Cached means that the output step did not run again, although the schema file is a new
        // object and the compilation has another syntax tree.
        Assert.All(outputs, output => Assert.Equal(IncrementalStepRunReason.Cached, output.Reason));
        Assert.Equal(2, driver.GetRunResult().GeneratedTrees.Length);
    }

    [Theory]
    [InlineData("table Kits: One kit.", "a table is written as")]
    [InlineData("table Kits_Kit unserved like Kits_Old: One kit.", "no table above is called Kits_Old")]
    [InlineData("tabel Kits_Kit: One kit.", "'tabel' is none of")]
    [InlineData("    Id:cake", "'cake' is no type")]
    [InlineData("table A_B: One.", "A_B is listed twice")]
    public void AWrongLineIsAnErrorAtItsPlace(string line, string message)
    {
        // The line under test follows two sound ones, so an indented line such as "    Id:cake" is
        // read as a column of A_B.
        var result = DriverOf($"table A_B: One.\n    Id\n{line}\n").RunGenerators(CSharpCompilation.Create("Game")).GetRunResult();
        var error = Assert.Single(result.Diagnostics);
        Assert.StartsWith(message, error.GetMessage());
        // Lines count from 0 here, so 2 is the third line of the schema.
        Assert.Equal(2, error.Location.GetLineSpan().StartLinePosition.Line);
    }

    private static GeneratorDriver DriverOf(string schema) =>
        CSharpGeneratorDriver.Create([new TableClassGenerator().AsSourceGenerator()], [new SchemaFile(schema)], driverOptions: Tracking);

    private sealed class SchemaFile(string text) : AdditionalText
    {
        public override string Path => "/tables/schema.txt";

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}

/*
 * Parses the game's C# sources with Roslyn and reports code in which members marked [Pending]
 * stand beside working ones. The first test reads the files below the parent of the game folder
 * and joins the faults found into its failure message. The theory feeds short snippets to the same
 * FindFaults, so the rule itself is tested too.
 */
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brenvale.Game.Tests.Framework;

public sealed class PendingTests
{
    [Fact]
    public void StandInsAreMarkedOneByOneInFilesOfTheirOwn()
    {
        // The text search is a cheap filter that spares most parsing; FindFaults then decides on
        // real attributes.
        var faults =
            from file in Directory.EnumerateFiles(Path.Combine(LayerTests.GameFolder(), ".."), "*.cs", SearchOption.AllDirectories)
            let code = File.ReadAllText(file)
            where code.Contains("Pending(\"")
            from fault in FindFaults(code)
            select $"{Path.GetFileName(file)}: {fault}";
        Assert.True(!faults.Any(), string.Join('\n', faults));
    }

    [Theory]
    [InlineData("class A { [Pending(\"x\")] public int B() => 0; public int Stored { get; set; } private void Help() { } }", 0)]
    [InlineData("class A { [Pending(\"x\")] public int B() => 0; public int Real => 1; public void Work() { } }", 2)]
    [InlineData("[Pending(\"x\")] class A;", 1)]
    public void RealCodeBesideAStandInAndMarkedTypesAreFound(string code, int faults) => Assert.Equal(faults, FindFaults(code).Count());

    private static IEnumerable<string> FindFaults(string code)
    {
        var members = CSharpSyntaxTree.ParseText(code).GetRoot().DescendantNodes().OfType<MemberDeclarationSyntax>().ToList();
        // Code without a single mark has nothing to keep apart, so it yields no faults.
        if (!members.Any(IsPending)) yield break;
        foreach (var member in members)
        {
            var line = member.GetLocation().GetLineSpan().StartLinePosition.Line + 1;
            if (member is BaseTypeDeclarationSyntax && IsPending(member)) yield return $"line {line} marks a type instead of its members";
            if (IsCallableCode(member) && !IsPending(member)) yield return $"line {line} needs [Pending], or a file without stand-ins";
        }
    }

    private static bool IsPending(MemberDeclarationSyntax member) =>
        member.AttributeLists.SelectMany(list => list.Attributes).Any(mark => mark.Name.ToString() == "Pending");

    /// <summary>
    /// A body or an arrow makes code count. An auto property such as Stored has neither, and Help
    /// is private, so the first snippet gives 0 faults, while Real and Work give 2.
    /// </summary>
    private static bool IsCallableCode(MemberDeclarationSyntax member) =>
        member is MethodDeclarationSyntax or PropertyDeclarationSyntax
        && !member.Modifiers.Any(modifier => modifier.Text == "private")
        && member.DescendantNodes().Any(node => node is BlockSyntax or ArrowExpressionClauseSyntax);
}

using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brenvale.Game.Tests.Framework;

public sealed class LayerTests
{
    private static readonly string[] Lowest = ["Enums", "Framework", "ConfigTables"];

    [Fact]
    public void TheLowestLayersUseNothingAboveThem()
    {
        var types = typeof(GameStart).Assembly.GetTypes().Where(type => !type.IsNested).ToList();
        // Shell needs no using, so its classes are looked for by name.
        var shell = types.Where(type => type.Namespace == typeof(GameManager).Namespace).Select(type => type.Name).ToHashSet();
        var above = types.Select(type => type.Namespace?.Split('.').ElementAtOrDefault(2)).Except(Lowest).ToHashSet();

        var faults =
            from layer in Lowest
            from file in Directory.EnumerateFiles(Path.Combine(GameFolder(), layer), "*.cs", SearchOption.AllDirectories)
            from name in CSharpSyntaxTree.ParseText(File.ReadAllText(file)).GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
            where shell.Contains(name.Identifier.Text) || (above.Contains(name.Identifier.Text) && IsNamespace(name))
            select $"{Path.GetFileName(file)} uses {name}";
        Assert.Empty(faults);
    }

    private static bool IsNamespace(SimpleNameSyntax name) =>
        name.Parent is QualifiedNameSyntax qualified && (qualified.Left == name || qualified.Left.ToString() == "Brenvale.Game");

    internal static string GameFolder() => FolderFrom();

    private static string FolderFrom([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Game");
}

/*
 * Keeps the three lowest layers of the game from using those above, by parsing their source files
 * and collecting forbidden names. Reflection on the game assembly gives the layers and type names,
 * and Roslyn gives the names used in the files. Names are compared as text, so using an unrelated
 * member that shares its name with a class in scope counts as a fault too.
 */
using System.Runtime.CompilerServices;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brenvale.Game.Tests.Framework;

public sealed class LayerTests
{
    private static readonly string[] Lowest = ["Enums", "Framework", "ConfigTables"];

    // No file needs a using for these, so their classes are looked for by name.
    private static readonly string[] InScopeEverywhere = ["Shell", "Ui", "Network", "Player"];

    [Fact]
    public void TheLowestLayersUseNothingAboveThem()
    {
        var types = typeof(GameStart).Assembly.GetTypes().Where(type => !type.IsNested).ToList();
        // Reflection writes a generic type as Name`1; the part before the backtick is what stands
        // in the source.
        var inScope = types.Where(type => InScopeEverywhere.Contains(LayerOf(type))).Select(type => type.Name.Split('`')[0]).ToHashSet();
        var above = types.Select(LayerOf).Except(Lowest).ToHashSet();

        var faults =
            from layer in Lowest
            from file in Directory.EnumerateFiles(Path.Combine(GameFolder(), layer), "*.cs", SearchOption.AllDirectories)
            from name in CSharpSyntaxTree.ParseText(File.ReadAllText(file)).GetRoot().DescendantNodes().OfType<SimpleNameSyntax>()
            where inScope.Contains(name.Identifier.Text) || (above.Contains(name.Identifier.Text) && IsNamespace(name))
            select $"{Path.GetFileName(file)} uses {name}";
        Assert.Empty(faults);
    }

    /// <summary>
    /// Brenvale.Game.Ui gives "Ui"; a namespace of only two parts gives null.
    /// </summary>
    private static string? LayerOf(Type type) => type.Namespace?.Split('.').ElementAtOrDefault(2);

    private static bool IsNamespace(SimpleNameSyntax name) =>
        name.Parent is QualifiedNameSyntax qualified && (qualified.Left == name || qualified.Left.ToString() == "Brenvale.Game");

    internal static string GameFolder() => FolderFrom();

    /// <summary>
    /// The compiler fills in the path of the file that calls FolderFrom, which is this one.
    /// GameFolder has no such parameter, so its callers elsewhere get the same folder.
    /// </summary>
    private static string FolderFrom([CallerFilePath] string here = "") => Path.Combine(Path.GetDirectoryName(here)!, "../../../src/Game");
}

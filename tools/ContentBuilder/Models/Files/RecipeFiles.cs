using System.Text.RegularExpressions;
using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Shapes;

namespace Brenvale.ContentBuilder.Models.Files;

/// <summary>Whole models and levels by name, to stand in pictures and in other models.</summary>
internal static partial class RecipeFiles
{
    private static readonly string[] Places = ["models/{0}.xml", "models/{0}.glb"];

    public static string? FileOf(string contentFolder, string name) =>
        Places.Select(place => Path.Combine(contentFolder, string.Format(null, place, name))).FirstOrDefault(File.Exists)
        ?? LevelFiles.Find(contentFolder, name);

    /// <summary>A recipe, and all other files that decide what comes out of it.</summary>
    public static IEnumerable<string> InputsOf(string contentFolder, string recipe) =>
        NamedIn(contentFolder, recipe).SelectMany(file => LevelFiles.PartsBeside(contentFolder, file).Append(file))
            .Concat(Cookbook.FilesIn(contentFolder)).Distinct();

    /// <param name="without">The pieces of a level that are left out.</param>
    /// <exception cref="RecipeException">The model's own recipe has a mistake.</exception>
    public static Solid Take(string contentFolder, string file, params string[] without)
    {
        if (file.EndsWith(".glb", StringComparison.Ordinal)) return new[] { GlbReader.Read(file).Root }.Merge();
        if (!LevelFiles.IsLevel(contentFolder, file)) return new[] { Follow(contentFolder, file) }.Merge();

        var level = LevelReader.Read(contentFolder, file);
        var parts = level.Parts.Where(piece => !without.Contains(piece.Id));
        return LevelLight.Merge(parts, [level.Ground, .. level.Decorations.Select(decoration => decoration.Solid)]);
    }

    /// <summary>Follows a recipe with the colours and parts that all of them share, and its own.</summary>
    public static ModelNode Follow(string contentFolder, string recipe)
    {
        var root = Cookbook.Open(contentFolder, recipe);
        var book = new Cookbook(Cookbook.ReadShared(contentFolder));
        book.TakeFrom(root);
        return new ModelMaker(book, Tools.For(recipe, contentFolder)).Make(Path.GetFileNameWithoutExtension(recipe), root);
    }

    private static IEnumerable<string> NamedIn(string contentFolder, string file)
    {
        yield return file;
        if (file.EndsWith(".glb", StringComparison.Ordinal)) yield break;
        var named = ModelName().Matches(File.ReadAllText(file)).Select(match => FileOf(contentFolder, match.Groups[1].Value))
            .OfType<string>();
        foreach (var input in named.Where(other => other != file).SelectMany(other => NamedIn(contentFolder, other))) yield return input;
    }

    [GeneratedRegex("<model [^>]*name=[\"']([^\"']+)[\"']")]
    private static partial Regex ModelName();
}

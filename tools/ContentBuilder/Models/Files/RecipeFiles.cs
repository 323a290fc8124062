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
    public static IEnumerable<string> InputsOf(string contentFolder, string recipe)
    {
        HashSet<string> inputs = [Letters.FontFile(contentFolder, Letters.UsualFont)];
        foreach (var file in Cookbook.FilesIn(contentFolder).Append(recipe)) AddWithNamed(contentFolder, file, inputs);
        return inputs;
    }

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

    /// <summary>Adds a recipe with the models, fonts and level numbers that it names, and the parts beside it.</summary>
    private static void AddWithNamed(string contentFolder, string file, HashSet<string> inputs)
    {
        if (!inputs.Add(file) || file.EndsWith(".glb", StringComparison.Ordinal)) return;
        var text = File.ReadAllText(file);
        inputs.UnionWith(FontName().Matches(text).Select(font => Letters.FontFile(contentFolder, font.Groups[1].Value)));
        if (text.Contains(" lockedBy=", StringComparison.Ordinal)) inputs.Add(LevelFiles.NumbersFile(contentFolder));
        var models = ModelName().Matches(text).Select(model => FileOf(contentFolder, model.Groups[1].Value)).OfType<string>();
        foreach (var recipe in models.Concat(LevelFiles.PartsBeside(contentFolder, file))) AddWithNamed(contentFolder, recipe, inputs);
    }

    [GeneratedRegex("<model\\s[^>]*name=[\"']([^\"']+)[\"']")]
    private static partial Regex ModelName();

    [GeneratedRegex("\\sfont=[\"']([^\"']+)[\"']")]
    private static partial Regex FontName();
}

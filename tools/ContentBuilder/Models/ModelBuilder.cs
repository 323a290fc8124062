using System.Collections.Concurrent;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Models.Shapes;

namespace Brenvale.ContentBuilder.Models;

/// <summary>
/// Builds the models of content/models: recipes (.xml), of which a .glb comes out for 3D editors too, and .glb files from these.
/// </summary>
public static class ModelBuilder
{
    private const string Extension = ".model";

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, "models");
        if (!Directory.Exists(folder)) return;
        var parts = Cookbook.FilesIn(contentFolder);
        var files = Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".xml" or ".glb" && !parts.Contains(file)).Order(StringComparer.Ordinal).ToList();
        var found = new ConcurrentQueue<ContentProblem>();
        Parallel.ForEach(files, file => BuildOne(file, contentFolder, outputFolder, parts, found));
        foreach (var problem in found.OrderBy(problem => problem.File, StringComparer.Ordinal)) problems.Add(problem);
        DeleteOthers(Path.Combine(outputFolder, "model"), [.. files.Select(file => PathOf(folder, file))]);
    }

    private static string PathOf(string folder, string file) => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    private static void BuildOne(string file, string contentFolder, string outputFolder, string[] parts, ConcurrentQueue<ContentProblem> problems)
    {
        var path = "model/" + PathOf(Path.Combine(contentFolder, "models"), file);
        var output = Path.Combine(outputFolder, path + Extension);
        var stamp = WorkFiles.Stamp(outputFolder, path, [file, .. parts]);
        if (stamp.IsCurrent && File.Exists(output)) return;
        try
        {
            var model = file.EndsWith(".glb", StringComparison.Ordinal) ? GlbReader.Read(file) : Follow(file, contentFolder, WorkFiles.PathOf(outputFolder, path + ".glb"));
            model.Root.Bake(new[] { model.Root }.Merge().ToTree());
            Directory.CreateDirectory(Path.GetDirectoryName(output)!);
            File.WriteAllBytes(output, ModelWriter.Write(model));
            stamp.Save();
        }
        catch (RecipeException error)
        {
            problems.Enqueue(error.ToProblem());
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            problems.Enqueue(new ContentProblem(Path.GetRelativePath(contentFolder, file).Replace('\\', '/'), 0, "", error.Message));
        }
    }

    private static ModelSource Follow(string recipe, string contentFolder, string glb)
    {
        var root = Cookbook.Open(contentFolder, recipe);
        var book = new Cookbook(Cookbook.ReadShared(contentFolder));
        book.TakeFrom(root);
        var model = new ModelMaker(book, Tools.For(recipe, contentFolder)).Make(Path.GetFileNameWithoutExtension(recipe), root);
        GlbWriter.Write(glb, model);
        return new ModelSource(model);
    }

    private static void DeleteOthers(string folder, HashSet<string> models)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Extension, SearchOption.AllDirectories))
        {
            if (!models.Contains(PathOf(folder, file))) File.Delete(file);
        }
    }
}

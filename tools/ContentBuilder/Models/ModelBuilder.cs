using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models;

/// <summary>
/// Builds the models of content/models: recipes (.xml), of which a .glb comes out for 3D editors too, and .glb files from these.
/// </summary>
public sealed class ModelBuilder
{
    private const string Extension = ".model";
    private readonly string contentFolder;
    private readonly string outputFolder;
    private readonly string[] parts;

    private ModelBuilder(string contentFolder, string outputFolder) =>
        (this.contentFolder, this.outputFolder, parts) = (contentFolder, outputFolder, Cookbook.FilesIn(contentFolder));

    private string Source => Path.Combine(contentFolder, "models");

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var builder = new ModelBuilder(contentFolder, outputFolder);
        if (!Directory.Exists(builder.Source)) return;
        var files = Directory.EnumerateFiles(builder.Source, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".xml" or ".glb" && !builder.parts.Contains(file)).ToList();
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(files, file => found.Try(file, () => builder.BuildOne(file)));
        found.AddTo(problems);
        builder.DeleteOthers([.. files.Select(file => PathOf(builder.Source, file))]);
    }

    private static string PathOf(string folder, string file) =>
        Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');

    private void BuildOne(string file)
    {
        var path = "model/" + PathOf(Source, file);
        var output = Path.Combine(outputFolder, path + Extension);
        var stamp = WorkFiles.Stamp(outputFolder, path, MakerCode.Models, RecipeFiles.InputsOf(contentFolder, file));
        if ((stamp.IsCurrent && File.Exists(output)) || BuildCache.Take(stamp, outputFolder)) return;

        List<string> results = [output];
        var model = file.EndsWith(".glb", StringComparison.Ordinal)
            ? GlbReader.Read(file)
            : new ModelSource(RecipeFiles.Follow(contentFolder, file));
        if (!file.EndsWith(".glb", StringComparison.Ordinal))
        {
            results.Add(WorkFiles.PathOf(outputFolder, path + ".glb"));
            GlbWriter.Write(results[^1], model.Root);
        }

        model.Root.Bake(new[] { model.Root }.Merge().ToTree());
        Directory.CreateDirectory(Path.GetDirectoryName(output)!);
        File.WriteAllBytes(output, ModelWriter.Write(model));
        BuildCache.Put(stamp, outputFolder, results);
    }

    private void DeleteOthers(HashSet<string> models)
    {
        var folder = Path.Combine(outputFolder, "model");
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Extension, SearchOption.AllDirectories))
        {
            if (!models.Contains(PathOf(folder, file))) File.Delete(file);
        }
    }
}

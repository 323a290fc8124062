/*
 * Turns each recipe and .glb file below the models folder into a .model file, leaving out those in
 * parts, which recipes only draw on. Build lists the files and runs BuildOne on them in parallel;
 * the threads share a builder whose fields never change. BuildOne stops early if an earlier result
 * can be reused, and otherwise reads, bakes and writes the model.
 */
using Brenvale.ContentBuilder.Models.Files;

namespace Brenvale.ContentBuilder.Models;

/// <summary>
/// Builds the models of content/models: recipes (.xml), of which a .glb comes out for 3D editors too, and .glb files from these.
/// </summary>
public sealed class ModelBuilder
{
    private const string Folder = "model";
    private readonly string contentFolder;
    private readonly string outputFolder;

    private ModelBuilder(string contentFolder, string outputFolder) =>
        (this.contentFolder, this.outputFolder) = (contentFolder, outputFolder);

    private string Source => Path.Combine(contentFolder, "models");

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var builder = new ModelBuilder(contentFolder, outputFolder);
        if (!Directory.Exists(builder.Source)) return;
        var files = Directory.EnumerateFiles(builder.Source, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) is ".xml" or ".glb")
            .Where(file => !builder.NameOf(file).StartsWith("parts/", StringComparison.Ordinal)).ToList();
        BuildResult.DeleteOthers(outputFolder, Folder, files.Select(builder.NameOf));
        var found = new ProblemList(contentFolder);
        // Problems gather in the list while the threads run and reach the caller's collection only
        // once all are done.
        Parallel.ForEach(files, file => found.Try(file, () => builder.BuildOne(file)));
        found.AddTo(problems);
    }

    /// <summary>
    /// For example, trees/oak.xml becomes trees/oak. The slashes have to be the same on every
    /// platform for the test for "parts/" to work.
    /// </summary>
    private string NameOf(string file) => Path.ChangeExtension(Path.GetRelativePath(Source, file), null).Replace('\\', '/');

    private void BuildOne(string file)
    {
        var name = NameOf(file);
        var result = new BuildResult(outputFolder, $"{Folder}/{name}", MakerCode.Models, RecipeFiles.InputsOf(contentFolder, file));
        if (result.TryReuse()) return;

        List<string> made = [Path.Combine(outputFolder, $"{Folder}/{name}.model")];
        var model = file.EndsWith(".glb", StringComparison.Ordinal)
            ? GlbReader.Read(file)
            : new ModelSource(RecipeFiles.Follow(contentFolder, file));
        if (!file.EndsWith(".glb", StringComparison.Ordinal))
        {
            made.Add(WorkFiles.PathOf(outputFolder, $"{Folder}/{name}.glb"));
            // This has to come before Bake, which replaces the solids of the nodes: the .glb is to
            // hold the model without baked light.
            GlbWriter.Write(made[^1], model.Root);
        }

        model.Root.Bake(new[] { model.Root }.Merge().ToTree());
        Directory.CreateDirectory(Path.GetDirectoryName(made[0])!);
        File.WriteAllBytes(made[0], ModelWriter.Write(model));
        // Reached only when everything is written, since a failure before throws.
        result.Keep(made);
    }
}

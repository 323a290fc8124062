/*
 * Builds a bundle for each pet recipe, with the files handled in parallel. Build first removes the
 * results of recipes that are gone, then passes each file to BuildOne through a ProblemList, which
 * reaches the caller's collection only once the loop has ended. PetPictures also calls Make, so
 * pictures and bundles get their model in the same way.
 */
using System.Text;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;

namespace Brenvale.ContentBuilder.Pets;

/// <summary>Turns each recipe of content/pets into the pet's bundle: its template and its model.</summary>
public static class PetBuilder
{
    private const string Folder = "pets";

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        if (!Directory.Exists(Path.Combine(contentFolder, Folder))) return;

        var files = FilesIn(contentFolder);
        BuildResult.DeleteOthers(outputFolder, Folder, files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(files, file => found.Try(file, () => BuildOne(contentFolder, outputFolder, file)));
        found.AddTo(problems);
    }

    internal static string[] FilesIn(string contentFolder) => Directory.GetFiles(Path.Combine(contentFolder, Folder), "*.xml");

    /// <summary>The pet with its light baked in, facing -z.</summary>
    internal static ModelNode Make(string contentFolder, string file)
    {
        var model = RecipeFiles.Follow(contentFolder, file);
        model.Bake(new[] { model }.Merge().ToTree());
        return model;
    }

    private static void BuildOne(string contentFolder, string outputFolder, string file)
    {
        var (name, form) = (Path.GetFileNameWithoutExtension(file), Path.Combine(contentFolder, Folder, "shared/form.xml"));
        // The form is read below, so it counts as an input too; left out, a change to it would not
        // show in what decides on reuse.
        var inputs = RecipeFiles.InputsOf(contentFolder, file).Append(form);
        var result = new BuildResult(outputFolder, $"{Folder}/{name}", MakerCode.Pets, inputs);
        if (result.TryReuse()) return;

        var template = File.ReadAllText(form).Replace("$model", $"model/Pets/{name}");
        var bundles = new BundleWriter(outputFolder);
        // The bundle's name is in lower case, the paths keep the recipe's: Fox.xml gives bundle
        // fox with model/Pets/Fox.model, the path put in for $model plus its ending.
        bundles.Add(name.ToLowerInvariant(),
            ($"prefab/Pets/{name}.xml", Encoding.UTF8.GetBytes(template)),
            ($"model/Pets/{name}.model", ModelWriter.Write(new ModelSource(Make(contentFolder, file)))));
        result.Keep(bundles.Files);
    }
}

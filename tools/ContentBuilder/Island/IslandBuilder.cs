/*
 * Builds the island recipes in parallel and then compares them with the game's tables. Build hands
 * each file to TryBuild, which reads the recipe and lets BuildOne make the model, the template and
 * the icons unless an earlier result can be reused. Pieces that come with the game are written by
 * Install as plain files, the others go into a bundle through AddBundle. The one builder is shared
 * by all threads and holds nothing but two fixed paths; problems gather in one list.
 */
using System.Text;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Studio;
using Brenvale.ContentBuilder.Pictures;

namespace Brenvale.ContentBuilder.Island;

/// <summary>
/// Turns each recipe of content/island into the template and model of something that players place, and two bundles with its icon in
/// colour and in grey.
/// </summary>
public sealed class IslandBuilder
{
    private const string Folder = "island";
    private const float IconSize = 280;
    private const float PiecePitch = 20;
    private const float FloorPitch = 42;
    private readonly string contentFolder;
    private readonly string outputFolder;

    private IslandBuilder(string contentFolder, string outputFolder) =>
        (this.contentFolder, this.outputFolder) = (contentFolder, outputFolder);

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var source = Path.Combine(contentFolder, Folder);
        // Without the folder nothing happens at all: earlier results stay and no table is checked.
        if (!Directory.Exists(source)) return;

        var files = Directory.GetFiles(source, "*.xml", SearchOption.AllDirectories);
        BuildResult.DeleteOthers(outputFolder, Folder, files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var (found, builder) = (new ProblemList(contentFolder), new IslandBuilder(contentFolder, outputFolder));
        // ToList runs the whole query here, so that every problem has been found before the next
        // line passes them on.
        var recipes = files.AsParallel().SelectMany(file => builder.TryBuild(file, found)).ToList();
        found.AddTo(problems);
        // With a recipe missing from the list, its rows would be reported as having none, although
        // the real problem is that it can't be read.
        if (recipes.Count == files.Length) PieceRowLinter.Check(contentFolder, recipes, problems);
    }

    private PieceRecipe[] TryBuild(string file, ProblemList found)
    {
        PieceRecipe[] recipe = [];
        found.Try(file, () =>
        {
            // Set before the building starts, so that a recipe which reads well but fails to build
            // still counts for the check of the tables.
            recipe = [new PieceRecipe(contentFolder, file)];
            BuildOne(recipe[0], file);
        });
        return recipe;
    }

    private void BuildOne(PieceRecipe recipe, string file)
    {
        var inputs = RecipeFiles.InputsOf(contentFolder, file);
        var result = new BuildResult(outputFolder, $"{Folder}/{recipe.Name}", MakerCode.Island, inputs);
        // Comes after the recipe is read, which the check of the tables needs anyway, but before
        // the model is made and photographed.
        if (result.TryReuse()) return;

        var (model, bundles) = (recipe.Make(), new BundleWriter(outputFolder));
        var bytes = ModelWriter.Write(new ModelSource(model.Root));
        var installed = recipe.IsInstalled ? Install(recipe, model, bytes) : [];
        if (!recipe.IsInstalled) AddBundle(bundles, recipe, model, bytes);
        var icon = Photograph(recipe, model);
        foreach (var picture in new[] { icon, icon.ToGray() }) bundles.AddSheet(picture.Name, [picture]);
        // Reached only when all files are written, as an exception on the way skips it.
        result.Keep([.. bundles.Files, .. installed]);
    }

    /// <summary>
    /// The template refers to its meshes by modelPath, so this must be the path where the caller
    /// stores the model, without ".model".
    /// </summary>
    private static byte[] Write(PieceRecipe recipe, PieceModel model, string modelPath) =>
        Encoding.UTF8.GetBytes(new PieceTemplate(recipe, model, modelPath).Write().ToString());

    private static void AddBundle(BundleWriter bundles, PieceRecipe recipe, PieceModel model, byte[] bytes)
    {
        // A recipe Barn gives the bundle house_barn with prefab/Island/house_barn.xml and
        // model/Island/Barn.model.
        var (name, modelPath) = ("house_" + recipe.Name.ToLowerInvariant(), $"model/Island/{recipe.Name}");
        bundles.Add(name, ($"prefab/Island/{name}.xml", Write(recipe, model, modelPath)), ($"{modelPath}.model", bytes));
    }

    internal static Drawing Photograph(PieceRecipe recipe, PieceModel model)
    {
        // A floor is seen from a steeper angle than other pieces, 42 degrees instead of 20.
        var view = View.From(recipe.Kind == PieceKind.Floor ? FloorPitch : PiecePitch, recipe.PhotoYaw, 1);
        return ShotReader.Take($"icon_{recipe.Name.ToLowerInvariant()}", new[] { model.Root }.Merge(), view, IconSize, hasShadow: false);
    }

    /// <summary>Writes the template and the model of a piece that comes with the game.</summary>
    private string[] Install(PieceRecipe recipe, PieceModel model, byte[] bytes)
    {
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(outputFolder, recipe.Kind.InstalledAt)).FullName, recipe.Name);
        // A decoration Lamp becomes Lamp.xml and Lamp_model.model in PetHome/Decorate/Prefab; the
        // path given to the template below has to match the second name.
        string[] files = [path + ".xml", path + "_model.model"];
        File.WriteAllBytes(files[0], Write(recipe, model, $"{recipe.Kind.InstalledAt}/{recipe.Name}_model"));
        File.WriteAllBytes(files[1], bytes);
        return files;
    }
}

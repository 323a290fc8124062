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
        if (!Directory.Exists(source)) return;

        var files = Directory.GetFiles(source, "*.xml", SearchOption.AllDirectories);
        BundleStore.DeleteOthers(outputFolder, Folder, files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var (found, builder) = (new ProblemList(contentFolder), new IslandBuilder(contentFolder, outputFolder));
        var recipes = files.AsParallel().SelectMany(file => builder.TryBuild(file, found)).ToList();
        found.AddTo(problems);
        builder.DeleteOthers(recipes);
        if (recipes.Count == files.Length) PieceRowLinter.Check(contentFolder, recipes, problems);
    }

    private PieceRecipe[] TryBuild(string file, ProblemList found)
    {
        PieceRecipe[] recipe = [];
        found.Try(file, () =>
        {
            recipe = [new PieceRecipe(contentFolder, file)];
            BuildOne(recipe[0], file);
        });
        return recipe;
    }

    private void BuildOne(PieceRecipe recipe, string file)
    {
        var store = new BundleStore(outputFolder, $"{Folder}/{recipe.Name}");
        var stamp = WorkFiles.Stamp(
            outputFolder, $"{Folder}/{recipe.Name}", MakerCode.Island, RecipeFiles.InputsOf(contentFolder, file));
        var isComplete = store.IsComplete && (!recipe.IsInstalled || InstalledFiles(recipe).All(File.Exists));
        if ((stamp.IsCurrent && isComplete) || BuildCache.Take(stamp, outputFolder)) return;

        var model = recipe.Make();
        var bytes = ModelWriter.Write(new ModelSource(model.Root));
        if (recipe.IsInstalled) Install(recipe, model, bytes);
        else AddBundle(store, recipe, model, bytes);
        var icon = Photograph(recipe, model);
        foreach (var picture in new[] { icon, icon.ToGray() }) store.AddSheet(picture.Name, [picture]);
        store.Finish();
        BuildCache.Put(stamp, outputFolder, [.. store.Files, .. recipe.IsInstalled ? InstalledFiles(recipe) : []]);
    }

    private static byte[] Write(PieceRecipe recipe, PieceModel model, string modelPath) =>
        Encoding.UTF8.GetBytes(new PieceTemplate(recipe, model, modelPath).Write().ToString());

    private static void AddBundle(BundleStore store, PieceRecipe recipe, PieceModel model, byte[] bytes)
    {
        var (name, modelPath) = ("house_" + recipe.Name.ToLowerInvariant(), $"model/Island/{recipe.Name}");
        store.Add(name, ($"prefab/Island/{name}.xml", Write(recipe, model, modelPath)), ($"{modelPath}.model", bytes));
    }

    internal static Drawing Photograph(PieceRecipe recipe, PieceModel model)
    {
        var view = View.From(recipe.Kind == PieceKind.Floor ? FloorPitch : PiecePitch, recipe.PhotoYaw, 1);
        return ShotReader.Take($"icon_{recipe.Name.ToLowerInvariant()}", new[] { model.Root }.Merge(), view, IconSize, hasShadow: false);
    }

    private void Install(PieceRecipe recipe, PieceModel model, byte[] bytes)
    {
        var files = InstalledFiles(recipe);
        Directory.CreateDirectory(Path.GetDirectoryName(files[0])!);
        File.WriteAllBytes(files[0], Write(recipe, model, $"{recipe.Kind.InstalledAt}/{recipe.Name}_model"));
        File.WriteAllBytes(files[1], bytes);
    }

    /// <summary>The template and the model of a piece that comes with the game.</summary>
    private string[] InstalledFiles(PieceRecipe recipe)
    {
        var path = Path.Combine(outputFolder, recipe.Kind.InstalledAt, recipe.Name);
        return [path + ".xml", path + "_model.model"];
    }

    private void DeleteOthers(IEnumerable<PieceRecipe> recipes)
    {
        var installed = recipes.Where(recipe => recipe.IsInstalled).SelectMany(InstalledFiles).ToHashSet();
        var folders = PieceKind.All.Select(kind => Path.Combine(outputFolder, kind.InstalledAt)).Distinct().Where(Directory.Exists);
        foreach (var file in folders.SelectMany(Directory.GetFiles).Where(file => !installed.Contains(file))) File.Delete(file);
    }
}

using System.Text;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Models.Light;
using Brenvale.ContentBuilder.Pictures;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// Turns each recipe of content/levels into what the game downloads for it: for Windmill the bundles levelwindmill (its scene),
/// windmill and windmill_gray (its title picture), and windmill_0 (the pictures of its pieces).
/// </summary>
public static class LevelBuilder
{
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var folder = Path.Combine(contentFolder, "levels");
        if (!Directory.Exists(folder)) return;
        var files = Directory.GetFiles(folder, "*.xml");
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(files, file => found.Try(file, () => BuildOne(contentFolder, outputFolder, file)));
        found.AddTo(problems);
        BundleStore.DeleteOthers(outputFolder, "levels", files.Select(file => Path.GetFileNameWithoutExtension(file)));
    }

    private static void BuildOne(string contentFolder, string outputFolder, string file)
    {
        var source = "levels/" + Path.GetFileNameWithoutExtension(file);
        var store = new BundleStore(outputFolder, source);
        var stamp = WorkFiles.ArtStamp(outputFolder, source, RecipeFiles.InputsOf(contentFolder, file), $"play: {LevelScene.HasPlay}");
        if ((stamp.IsCurrent && store.IsComplete) || BuildCache.Take(stamp, outputFolder)) return;
        Write(LevelReader.Read(contentFolder, file), store);
        BuildCache.Put(stamp, outputFolder, store.Files);
    }

    private static void Write(Level level, BundleStore store)
    {
        var tree = LevelLight.Merge(level.Parts).ToTree();
        foreach (var piece in level.Pieces.Where(piece => piece.From == Side.None))
        {
            piece.From = Sides.From(LevelLight.Merge([piece]), tree, level.Stages[0].CameraAngles.X);
        }

        var finished = LevelLight.BakeFinished(level);
        LevelLight.BakePieces(level);
        var decoration = LightBaker.Bake(new[] { level.Decoration }.Merge(), tree);
        var model = LevelModel.Make(level, finished, decoration);
        var whole = model.Children.Where(node => !node.Name.EndsWith("_item", StringComparison.Ordinal)).Merge();

        var lower = level.Name.ToLowerInvariant();
        store.Add(
            "level" + lower,
            ($"scenes/Level{level.Name}.xml", Encode(new LevelScene(level, model).Write())),
            ($"model/Level{level.Name}.model", ModelWriter.Write(new ModelSource(model))));
        var title = LevelPhotos.TakeTitle(level, whole);
        store.Add(lower, (lower + ".sheet", Sheet([title])));
        store.Add(lower + "_gray", (lower + "_gray.sheet", Sheet([title.ToGray()])));
        store.Add(lower + "_0", (lower + "_0.sheet", Sheet(LevelPhotos.TakePieces(level))));
        store.Finish();
    }

    private static byte[] Encode(XElement scene) => Encoding.UTF8.GetBytes(scene.ToString());

    private static byte[] Sheet(IEnumerable<Drawing> drawings)
    {
        var bytes = new MemoryStream();
        SheetWriter.Write(bytes, drawings);
        return bytes.ToArray();
    }
}

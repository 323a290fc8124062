using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models.Files;
using Brenvale.ContentBuilder.Pictures;

namespace Brenvale.ContentBuilder.Jigsaws;

/// <summary>
/// Turns each recipe of content/jigsaws into what the game downloads for it: the pieces, the icons in colour and in grey, the
/// reference picture and the picture to share.
/// </summary>
public static class JigsawBuilder
{
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var files = JigsawFiles.All(contentFolder);
        BundleStore.DeleteOthers(outputFolder, JigsawFiles.Folder, files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(files, file => found.Try(file, () => BuildOne(contentFolder, outputFolder, file)));
        found.AddTo(problems);
    }

    private static void BuildOne(string contentFolder, string outputFolder, string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var source = $"{JigsawFiles.Folder}/{name}";
        var store = new BundleStore(outputFolder, source);
        var inputs = RecipeFiles.InputsOf(contentFolder, file).Concat(JigsawFiles.Scenery(contentFolder))
            .Append(Path.Combine(contentFolder, "pictures", SvgRenderer.SharedFile));
        var stamp = WorkFiles.Stamp(outputFolder, source, MakerCode.Jigsaws, inputs);
        if ((stamp.IsCurrent && store.IsComplete) || BuildCache.Take(stamp, outputFolder)) return;
        using var picture = new JigsawPainter(contentFolder).Paint(file);
        PieceTwins.Check(picture);
        Write(new JigsawPictures(picture), name, store);
        BuildCache.Put(stamp, outputFolder, store.Files);
    }

    private static void Write(JigsawPictures pictures, string name, BundleStore store)
    {
        store.AddSheet($"pt_b_{name}_0", pictures.Pieces());
        AddWithGray(store, pictures.Icon($"PT_S_{name}"));
        AddWithGray(store, pictures.Button($"PT_RBtn_{name}"));
        store.AddSheet($"PT_Draw_{name}", [pictures.Reference($"PT_Draw_{name}")]);
        store.AddSheet($"QM_Share_{name}", [pictures.Whole($"QM_Share_{name}")]);
        store.Finish();
    }

    private static void AddWithGray(BundleStore store, Drawing picture)
    {
        store.AddSheet(picture.Name, [picture]);
        store.AddSheet(picture.Name + "_gray", [picture.ToGray()]);
    }
}

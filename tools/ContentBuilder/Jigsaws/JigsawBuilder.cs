/*
 * Builds the downloads of all jigsaws in parallel, one recipe per task. BuildOne gathers the
 * inputs, stops if an earlier result can be reused, and otherwise paints the picture once; Write
 * cuts all sheets from that one painting. Problems gather in a list shared by the tasks.
 */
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
        BuildResult.DeleteOthers(outputFolder, JigsawFiles.Folder, files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var found = new ProblemList(contentFolder);
        Parallel.ForEach(files, file => found.Try(file, () => BuildOne(contentFolder, outputFolder, file)));
        // Waits until all tasks have ended, so the caller's collection is touched by one thread
        // only.
        found.AddTo(problems);
    }

    private static void BuildOne(string contentFolder, string outputFolder, string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        // Skies, backdrops and the shared SVG file count as inputs of every jigsaw, whether its
        // recipe uses them or not, so a change to one concerns them all.
        var inputs = RecipeFiles.InputsOf(contentFolder, file).Concat(JigsawFiles.Scenery(contentFolder))
            .Append(Path.Combine(contentFolder, "pictures", SvgRenderer.SharedFile));
        var result = new BuildResult(outputFolder, $"{JigsawFiles.Folder}/{name}", MakerCode.Jigsaws, inputs);
        if (result.TryReuse()) return;

        using var picture = new JigsawPainter(contentFolder).Paint(file);
        // Stands before the first bundle, so that a picture which it rejects with an exception
        // leaves no sheets behind.
        PieceTwins.Check(picture);
        var bundles = new BundleWriter(outputFolder);
        Write(new JigsawPictures(picture), name, bundles);
        result.Keep(bundles.Files);
    }

    private static void Write(JigsawPictures pictures, string name, BundleWriter bundles)
    {
        // The names differ in case and pattern from sheet to sheet; each is also the key of its
        // bundle.
        bundles.AddSheet($"pt_b_{name}_0", pictures.Pieces());
        AddWithGray(bundles, pictures.Icon($"PT_S_{name}"));
        AddWithGray(bundles, pictures.Button($"PT_RBtn_{name}"));
        bundles.AddSheet($"PT_Draw_{name}", [pictures.Reference($"PT_Draw_{name}")]);
        bundles.AddSheet($"QM_Share_{name}", [pictures.Whole($"QM_Share_{name}")]);
    }

    private static void AddWithGray(BundleWriter bundles, Drawing picture)
    {
        // An icon PT_S_Harbour gives the sheets PT_S_Harbour and PT_S_Harbour_gray.
        bundles.AddSheet(picture.Name, [picture]);
        bundles.AddSheet(picture.Name + "_gray", [picture.ToGray()]);
    }
}

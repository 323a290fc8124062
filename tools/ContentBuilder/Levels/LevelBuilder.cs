/*
 * Brings the bundles of all level recipes up to date, working on several levels at once. FindWork
 * drops levels whose result can be reused, TryMake claims and makes the rest, and Write runs one
 * level through checks, light, model and photos into a BundleWriter. Levels claimed by another
 * build are put aside and tried again once this build's own work is done. Problems gather in one
 * ProblemList and are handed over at the end.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Xml.Linq;
using Brenvale.ContentBuilder.Bundles;
using Brenvale.ContentBuilder.Models;
using Brenvale.ContentBuilder.Models.Files;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// Turns each recipe of content/levels into what the game downloads for it: for Windmill the bundles levelwindmill (its scene),
/// windmill and windmill_gray (its title picture), and windmill_0 (the pictures of its pieces).
/// </summary>
public static class LevelBuilder
{
    private const string Folder = "levels";

    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var files = LevelFiles.All(contentFolder);
        BuildResult.DeleteOthers(outputFolder, Folder, files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var found = new ProblemList(contentFolder);
        var work = new Job?[files.Length];
        // Each thread writes only its own index, so the array needs no lock. An entry stays null
        // when the result was reused or FindWork threw, and OfType drops both.
        Parallel.For(0, files.Length, i => found.Try(files[i], () => work[i] = FindWork(contentFolder, outputFolder, files[i])));
        var jobs = work.OfType<Job>().ToArray();
        BuildProgress.Add(allLevels: jobs.Length);

        // What another build makes at this moment is taken from the cache at the end.
        var left = new ConcurrentBag<Job>();
        // Levels differ in cost, so threads fetch jobs as they become free instead of getting
        // fixed shares.
        Parallel.ForEach(Partitioner.Create(jobs, loadBalance: true), job => found.Try(job.File, () =>
        {
            if (!TryMake(contentFolder, outputFolder, job)) left.Add(job);
        }));
        foreach (var job in left)
        {
            // Asks again every 100 ms until the other build lets go of its claim; TryMake then
            // reuses that result, or makes the level itself if there is none.
            found.Try(job.File, () =>
            {
                while (!TryMake(contentFolder, outputFolder, job)) Thread.Sleep(100);
            });
        }

        found.AddTo(problems);
    }

    /// <summary>False while another build makes the same level.</summary>
    private static bool TryMake(string contentFolder, string outputFolder, Job job)
    {
        using var claim = job.Result.Claim();
        if (claim is null) return false;
        // Asked again under the claim, because another build may have finished this level since
        // FindWork looked.
        if (!job.Result.TryReuse())
        {
            var bundles = new BundleWriter(outputFolder);
            Write(LevelReader.Read(contentFolder, job.File), bundles);
            // Reached only if Write got through, so a level that failed is not kept as a result.
            job.Result.Keep(bundles.Files);
        }

        BuildProgress.Add(levels: 1);
        return true;
    }

    /// <summary>Null when the level's bundles are current, or the build cache has them.</summary>
    private static Job? FindWork(string contentFolder, string outputFolder, string file)
    {
        // For example levels/Windmill: the folder below content/levels is not part of the name.
        var name = $"{Folder}/{Path.GetFileNameWithoutExtension(file)}";
        var result = new BuildResult(outputFolder, name, MakerCode.Levels, RecipeFiles.InputsOf(contentFolder, file));
        return result.TryReuse() ? null : new Job(file, result);
    }

    private static void Write(Level level, BundleWriter bundles)
    {
        // The order matters from the baking on. BakePieces replaces the solids of pieces and needs
        // the finished ones for those with an opener; LevelModel.Make then copies the new solids
        // into its nodes.
        PieceSupport.Check(level);
        PieceOverlap.Check(level);
        var tree = new LevelTree(level);
        foreach (var piece in level.Pieces.Where(piece => piece.From != Side.None)) LevelRules.CheckSides(level, tree, piece);
        Sides.Choose(level, tree);

        var finished = LevelLight.BakeFinished(level, tree);
        LevelLight.BakePieces(level, tree, finished);
        var model = LevelModel.Make(level, finished, tree.Whole);
        // The title shows the finished model once. The single pieces would stand in it a second
        // time, and so would the ground, which is already part of the still meshes.
        var whole = model.Children.Where(node => !node.Name.EndsWith("_item", StringComparison.Ordinal) && node.Name != LevelModel.Ground)
            .Merge();

        var lower = level.Name.ToLowerInvariant();
        bundles.Add(
            "level" + lower,
            ($"scenes/Level{level.Name}.xml", Encode(new LevelScene(level, model).Write())),
            ($"model/Level{level.Name}.model", ModelWriter.Write(new ModelSource(model))));
        var title = LevelPhotos.TakeTitle(level, whole);
        bundles.AddSheet(lower, [title]);
        bundles.AddSheet(lower + "_gray", [title.ToGray()]);
        var pictures = LevelPhotos.TakePieces(level);
        bundles.AddSheet(lower + "_0", pictures);
    }

    /// <summary>
    /// The text of an XElement has no XML declaration, and GetBytes puts no byte order mark before
    /// it.
    /// </summary>
    private static byte[] Encode(XElement scene) => Encoding.UTF8.GetBytes(scene.ToString());

    private sealed record Job(string File, BuildResult Result);
}

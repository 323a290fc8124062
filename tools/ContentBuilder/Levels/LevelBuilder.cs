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
    public static void Build(string contentFolder, string outputFolder, ICollection<ContentProblem> problems)
    {
        var files = LevelFiles.All(contentFolder);
        BundleStore.DeleteOthers(outputFolder, "levels", files.Select(file => Path.GetFileNameWithoutExtension(file)));
        var found = new ProblemList(contentFolder);
        var work = new Job?[files.Length];
        Parallel.For(0, files.Length, i => work[i] = FindWork(contentFolder, outputFolder, files[i]));
        var jobs = work.OfType<Job>().ToArray();
        BuildProgress.Add(allLevels: jobs.Length);

        // What another build makes at this moment is taken from the cache at the end.
        var left = new ConcurrentBag<Job>();
        Parallel.ForEach(Partitioner.Create(jobs, loadBalance: true), job => found.Try(job.File, () =>
        {
            if (!TryMake(contentFolder, outputFolder, job)) left.Add(job);
        }));
        foreach (var job in left)
        {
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
        using var claim = BuildCache.Claim(job.Stamp, outputFolder);
        if (claim is null) return false;
        if (!BuildCache.Take(job.Stamp, outputFolder))
        {
            Write(LevelReader.Read(contentFolder, job.File), job.Store);
            BuildCache.Put(job.Stamp, outputFolder, job.Store.Files);
        }

        BuildProgress.Add(levels: 1);
        return true;
    }

    /// <summary>Null when the level's bundles are current, or the build cache has them.</summary>
    private static Job? FindWork(string contentFolder, string outputFolder, string file)
    {
        var source = "levels/" + Path.GetFileNameWithoutExtension(file);
        var store = new BundleStore(outputFolder, source);
        var stamp = WorkFiles.Stamp(outputFolder, source, MakerCode.Levels, RecipeFiles.InputsOf(contentFolder, file));
        return (stamp.IsCurrent && store.IsComplete) || BuildCache.Take(stamp, outputFolder) ? null : new Job(file, store, stamp);
    }

    private static void Write(Level level, BundleStore store)
    {
        PieceSupport.Check(level);
        PieceOverlap.Check(level);
        var tree = new LevelTree(level);
        foreach (var piece in level.Pieces.Where(piece => piece.From != Side.None)) LevelRules.CheckSides(level, tree, piece);
        Sides.Choose(level, tree);

        var finished = LevelLight.BakeFinished(level, tree);
        LevelLight.BakePieces(level, tree, finished);
        var model = LevelModel.Make(level, finished, tree.Whole);
        var whole = model.Children.Where(node => !node.Name.EndsWith("_item", StringComparison.Ordinal) && node.Name != LevelModel.Ground)
            .Merge();

        var lower = level.Name.ToLowerInvariant();
        store.Add(
            "level" + lower,
            ($"scenes/Level{level.Name}.xml", Encode(new LevelScene(level, model).Write())),
            ($"model/Level{level.Name}.model", ModelWriter.Write(new ModelSource(model))));
        var title = LevelPhotos.TakeTitle(level, whole);
        store.AddSheet(lower, [title]);
        store.AddSheet(lower + "_gray", [title.ToGray()]);
        var pictures = LevelPhotos.TakePieces(level);
        store.AddSheet(lower + "_0", pictures);
        store.Finish();
    }

    private static byte[] Encode(XElement scene) => Encoding.UTF8.GetBytes(scene.ToString());

    private sealed record Job(string File, BundleStore Store, InputStamp Stamp);
}

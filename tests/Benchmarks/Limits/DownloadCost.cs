/*
 * Downloads the levels that are still missing, one after another from the local server, and times
 * the main thread's share of the work. Download returns one list per level: first the call that
 * starts it, then the frames until nothing is in progress. Figures leaves out the warm-up
 * downloads, finishes all the others and only then yields its first figure.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Enums;

namespace Brenvale.Benchmarks.Limits;

/// <summary>What downloading and checking all levels costs the frames in which it happens.</summary>
internal static class DownloadCost
{
    private const double MostMilliseconds = 2;
    private const int WarmUps = 20;

    public static IEnumerable<Figure> Figures()
    {
        using var app = new App(new AppOptions { ContentFolder = TableStart.Content });
        GameStart.Prepare(app);
        app.Get<LocalServer>().Start();
        AssetProvider.Instance.UseSimulatedPath = false;
        AssetProvider.Instance.InitABInfo();
        var levels = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans().Select(row => (PuzzleName)row.Id)
            .Where(level => !AssetProvider.IsLevelDownloaded(level)).ToList();

        // The first downloads compile the code. Once it is optimised, the first long name has the method compiled that compares those.
        var garbage = new YoungGarbage();
        // Sorting by the length of the name puts the longest name last, where the warm-up below
        // picks it.
        var sorted = levels.OrderBy(level => $"{level}".Length).ToList();
        foreach (var level in sorted.Take(WarmUps)) Download(app, level, garbage);
        Measure.WarmUp(app);
        Download(app, sorted[^1], garbage);
        // Skips the 20 shortest names and the longest one, which the warm-up has already
        // downloaded. Of 100 missing levels, 79 are measured. With 21 or fewer nothing would be
        // left, and Max would throw.
        var downloads = sorted[WarmUps..^1].ConvertAll(level => Download(app, level, garbage));
        var frames = downloads.SelectMany(download => download).ToList();
        yield return new($"Download of {downloads.Count} levels: longest of {frames.Count} frames", frames.Max(), "ms", MostMilliseconds);
        yield return new("Download: frames over the limit", frames.Count(frame => frame > MostMilliseconds), "");
        yield return new("Download: median frame", Measure.Median(frames), "ms");
        yield return new("Download: median call that starts one", Measure.Median(downloads.Select(download => download[0])), "ms");
    }

    private static List<double> Download(App app, PuzzleName level, YoungGarbage garbage)
    {
        // The starting call has to stay the first entry, because the figure for it reads
        // download[0].
        List<double> frames = [Measure.Milliseconds(() => AssetProvider.Instance.DownLoadLevel(level))];
        while (AssetProvider.Instance.BundleStorage.LevelInProgress().Any())
        {
            // Between two frames, as a window does it.
            garbage.Collect();
            Thread.Sleep(2);
            frames.Add(Measure.Milliseconds(() => app.Frames()));
        }

        // A download that ends without its level would give short, flattering times, so it stops
        // the measurement instead.
        return AssetProvider.IsLevelDownloaded(level) ? frames : throw new InvalidOperationException($"{level} was not downloaded.");
    }
}

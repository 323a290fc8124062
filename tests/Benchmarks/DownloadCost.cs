/*
 * Downloads the levels that are still missing, one after another, and times the main thread's
 * share of it. For each level that is the call that starts the download, then each frame until no
 * level is in progress. The run passes if the longest of these times keeps within the limit; the
 * median is only printed.
 */
using System.Diagnostics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Enums;

namespace Brenvale.Benchmarks;

/// <summary>What downloading and checking all levels costs the frames in which it happens.</summary>
internal static class DownloadCost
{
    private const double MostMilliseconds = 2;

    public static bool Run()
    {
        using var app = new App(new AppOptions { ContentFolder = Path.Combine(AppContext.BaseDirectory, "../../../content") });
        GameStart.Prepare(app);
        app.Get<LocalServer>().Start();
        AssetProvider.Instance.UseSimulatedPath = false;
        AssetProvider.Instance.InitABInfo();
        // Levels already present would start no download, so they are left out. At least two must
        // remain: one to warm up and one to measure.
        var levels = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans().Select(row => (PuzzleName)row.Id)
            .Where(level => !AssetProvider.IsLevelDownloaded(level)).ToList();

        // The first download compiles the code.
        Download(app, levels[0]);
        // Sorting puts the longest time last and the median in the middle; of four times, index 2
        // is taken, the upper of the middle two.
        var frames = levels.Skip(1).SelectMany(level => Download(app, level)).Order().ToList();
        Console.WriteLine($"{frames.Count} frames: median {frames[frames.Count / 2]:0.00} ms, longest {frames[^1]:0.00} ms");
        return frames[^1] <= MostMilliseconds;
    }

    private static List<double> Download(App app, PuzzleName level)
    {
        List<double> frames = [Measure(() => AssetProvider.Instance.DownLoadLevel(level))];
        while (AssetProvider.Instance.BundleStorage.LevelInProgress().Any())
        {
            // The pause gives the download time to go on between frames, and lies outside the
            // measurement.
            Thread.Sleep(2);
            frames.Add(Measure(() => app.Frames()));
        }

        return frames;
    }

    private static double Measure(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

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

    public static IEnumerable<Figure> Figures()
    {
        using var app = new App(new AppOptions { ContentFolder = TableStart.Content });
        GameStart.Prepare(app);
        app.Get<LocalServer>().Start();
        AssetProvider.Instance.UseSimulatedPath = false;
        AssetProvider.Instance.InitABInfo();
        var levels = LocalModelManager.Instance.LevelConfig_Level.GetAllBeans().Select(row => (PuzzleName)row.Id)
            .Where(level => !AssetProvider.IsLevelDownloaded(level)).ToList();

        // The first download compiles the code.
        Download(app, levels[0]);
        Measure.WarmUp(app);
        var downloads = levels.Skip(1).Select(level => Download(app, level)).ToList();
        var frames = downloads.SelectMany(download => download).ToList();
        yield return new($"Download of {downloads.Count} levels: longest of {frames.Count} frames", frames.Max(), "ms", MostMilliseconds);
        yield return new("Download: frames over the limit", frames.Count(frame => frame > MostMilliseconds), "");
        yield return new("Download: median frame", Measure.Median(frames), "ms");
        yield return new("Download: median call that starts one", Measure.Median(downloads.Select(download => download[0])), "ms");
    }

    private static List<double> Download(App app, PuzzleName level)
    {
        List<double> frames = [Measure.Milliseconds(() => AssetProvider.Instance.DownLoadLevel(level))];
        while (AssetProvider.Instance.BundleStorage.LevelInProgress().Any())
        {
            Thread.Sleep(2);
            frames.Add(Measure.Milliseconds(() => app.Frames()));
        }

        return AssetProvider.IsLevelDownloaded(level) ? frames : throw new InvalidOperationException($"{level} was not downloaded.");
    }
}

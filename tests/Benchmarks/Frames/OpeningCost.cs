using System.Diagnostics;
using Brenvale.Benchmarks.Limits;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Benchmarks.Frames;

/// <summary>
/// The longest frame while a panel or a tab opens. Measured is what <see cref="App.Step"/> costs the main thread: its own work, up to the
/// lists of what to draw, and its waiting for other threads, such as those that read pictures. The graphics card's work is left out.
/// </summary>
internal static class OpeningCost
{
    public const string OneRun = "frames-run";
    private const int Runs = 3;
    private const int MostLines = 40;

    public static bool Run(string[] words)
    {
        var isKept = true;
        foreach (var stage in new[] { PlayerStage.Veteran, PlayerStage.Rich }) isKept &= Run(stage, words);
        return isKept;
    }

    private static bool Run(PlayerStage stage, string[] words)
    {
        var folder = Directory.CreateTempSubdirectory("brenvale-frames-").FullName;
        PreparedPlayers.Create(stage, new AppOptions { ContentFolder = TableStart.Content, DataFolder = folder });
        var openings = Enumerable.Range(0, Runs).AsParallel().SelectMany(run => RunOnce(folder, run, words))
            .GroupBy(opening => opening.Name).Select(MedianOf).OrderByDescending(opening => opening.Cold.All).ToList();
        Directory.Delete(folder, recursive: true);

        Console.WriteLine($"{stage}: {openings.Count} openings. Of the longest frame: ms of work and of waiting,");
        Console.WriteLine("the part of them in which code was compiled and garbage collected, and the frames skipped during the opening.");
        Console.WriteLine($"{"",-72}{"first time",24}{"again",24}");
        foreach (var opening in openings.Take(MostLines)) Console.WriteLine($"{opening.Name,-72}{opening.Cold,24}{opening.Warm,24}");
        var (cold, warm) = (openings.Count(opening => opening.Cold.IsLong), openings.Count(opening => opening.Warm.IsLong));
        Console.WriteLine($"over {Figure.FrameMilliseconds} ms: {cold} the first time, {warm} again");
        return cold + warm == 0;
    }

    private static Opening MedianOf(IGrouping<string, Opening> runs) =>
        new(runs.Key, MedianOf(runs.Select(run => run.Cold)), MedianOf(runs.Select(run => run.Warm)));

    private static FrameTime MedianOf(IEnumerable<FrameTime> times)
    {
        var sorted = times.OrderBy(time => time.All).ToList();
        return sorted[sorted.Count / 2];
    }

    /// <summary>A process of its own, since code is compiled and content is read once in each.</summary>
    private static List<Opening> RunOnce(string savedGame, int number, string[] words)
    {
        var copy = Directory.CreateTempSubdirectory("brenvale-frames-").FullName;
        CopyFolder(savedGame, copy);
        var arguments = $"{OneRun} \"{copy}\" {number} {string.Join(' ', words)}";
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true })!;
        List<Opening> openings = [];
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (Opening.Read(line) is { } opening) openings.Add(opening);

            // The runs take equally long, so one of them tells how far all are.
            if (number == 0 && line.StartsWith(OpeningRun.Progress, StringComparison.Ordinal)) Console.Error.WriteLine(line);
        }

        Directory.Delete(copy, recursive: true);
        return openings;
    }

    private static void CopyFolder(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}

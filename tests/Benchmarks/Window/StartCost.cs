/*
 * Compares the start of the game with that of an empty window by launching this same program again
 * for each measurement. Run is the side of the parent: it gathers the numbers through Measure and
 * RunOnce and holds them against the limits. Show is the side of the child: it draws, then writes
 * one line beginning with "start", which RunOnce parses. The two must agree on that line, its
 * order and its invariant number format.
 */
using System.Diagnostics;
using System.Globalization;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Framework;
using Raylib_cs;

namespace Brenvale.Benchmarks.Window;

/// <summary>How long the first picture takes from the start of the process, and the memory it takes, against an empty window.</summary>
internal static class StartCost
{
    public const string EmptyWindow = "empty-window";
    public const string GameWindow = "game-window";
    public const string HomeWindow = "home-window";

    private const double MostHomeRatio = 4;
    private const int Runs = 7;
    private const double MostRatio = 2;
    private const double MostMegabytes = 280;

    public static bool Run()
    {
        var (empty, game) = (Measure(EmptyWindow), Measure(GameWindow));
        var ratio = game.Milliseconds / empty.Milliseconds;
        Console.WriteLine($"empty window {empty.Milliseconds:0} ms, {empty.Megabytes:0} MB");
        Console.WriteLine($"first screen {game.Milliseconds:0} ms, {game.Megabytes:0} MB (at most {MostMegabytes})");
        Console.WriteLine($"ratio        {ratio:0.00} (at most {MostRatio})");

        var home = MeasureHome();
        Console.WriteLine($"home screen  {home:0} ms, ratio {home / empty.Milliseconds:0.00} (at most {MostHomeRatio})");
        return ratio <= MostRatio && home / empty.Milliseconds <= MostHomeRatio && game.Megabytes <= MostMegabytes;
    }

    /// <summary>What the measured process does: shows one picture and tells how it went.</summary>
    public static void Show(string what, int width, int height, string? savedGame = null)
    {
        JitProfile.Start(savedGame);
        if (what == EmptyWindow) ShowNothing(width, height);
        else ShowGame(width, height, savedGame);

        using var process = Process.GetCurrentProcess();
        // Counted from the start of the process, so the loading of the runtime is included, not
        // just the code above.
        var milliseconds = (DateTime.Now - process.StartTime).TotalMilliseconds;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"start {milliseconds:0} {process.WorkingSet64 / 1e6:0}"));
    }

    private static void ShowNothing(int width, int height)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(width, height, EmptyWindow);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Beige);
        Raylib.EndDrawing();
    }

    /// <summary>With a saved game it goes on until the player is at home.</summary>
    private static void ShowGame(int width, int height, string? savedGame)
    {
        var content = Path.Combine(AppContext.BaseDirectory, "../../../content");
        var app = new App(new AppOptions { Width = width, Height = height, ContentFolder = content, DataFolder = savedGame });
        var server = app.Get<LocalServer>();
        server.Prepare();
        var window = new WindowHost(app, start: () =>
        {
            GameStart.Open(app);
            server.Start();
        });
        // Without a saved game this one frame is all that is measured. With one, frames go on
        // until the player has landed, and one more is drawn after that.
        window.RunFrame();
        while (savedGame is not null && !PreparedPlayers.HasLanded) window.RunFrame();
        if (savedGame is not null) window.RunFrame();
    }

    private static double MeasureHome()
    {
        // Each call prepares a player in a new folder of its own. All the runs of this measurement
        // share it, so it may only be deleted after Measure returns.
        var folder = Directory.CreateTempSubdirectory("brenvale-start-");
        PreparedPlayers.Create(PlayerStage.Rich, new AppOptions { ContentFolder = TableStart.Content, DataFolder = folder.FullName });
        // The quotes keep a folder whose path has spaces together as one argument.
        var milliseconds = Measure($"{HomeWindow} \"{folder.FullName}\"").Milliseconds;
        folder.Delete(recursive: true);
        return milliseconds;
    }

    /// <summary>The middle of several runs.</summary>
    public static (double Milliseconds, double Megabytes) Measure(string what)
    {
        var runs = Enumerable.Range(0, Runs).Select(_ => RunOnce(what)).OrderBy(run => run.Milliseconds).ToArray();
        // Runs are sorted by time, so index 3 of 7 is the median time. The megabytes are those of
        // the same run, not a median of their own.
        return runs[Runs / 2];
    }

    private static (double Milliseconds, double Megabytes) RunOnce(string what)
    {
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, what) { RedirectStandardOutput = true })!;
        // Reads until the child closes its output, which also waits for its work to end.
        var lines = process.StandardOutput.ReadToEnd().Split('\n');
        // Other output is passed over, but Single throws unless exactly one line begins with
        // "start ". "start 412 96" leaves "412" and "96".
        var numbers = lines.Single(line => line.StartsWith("start ")).Split(' ')[1..];
        return (double.Parse(numbers[0], CultureInfo.InvariantCulture), double.Parse(numbers[1], CultureInfo.InvariantCulture));
    }
}

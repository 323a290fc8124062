using System.Globalization;
using BenchmarkDotNet.Running;
using Brenvale.Benchmarks;
using Brenvale.Benchmarks.Frames;
using Brenvale.Benchmarks.Limits;
using Brenvale.Benchmarks.Window;

const int width = 540;
const int height = 960;

// The README lists the commands.
switch (args)
{
    case ["window", ..]:
        var isFast = DrawingCost.Run(width, height);
        return StartCost.Run() && isFast ? 0 : 1;
    case ["start"]:
        return StartCost.Run() ? 0 : 1;
    case ["frames", .. var words]:
        return OpeningCost.Run(words) ? 0 : 1;
    case [OpeningCost.OneRun, var savedGame, var order, .. var words]:
        OpeningRun.Run(savedGame, int.Parse(order, CultureInfo.InvariantCulture), words);
        return 0;
    case ["profile", var file]:
        PrecompilerProfile.Record(file);
        return 0;
    case ["limits", .. var groups]:
        return SpeedLimits.Run(groups) ? 0 : 1;
    case ["level", ..]:
        return LevelCost.Run(width, height) ? 0 : 1;
    case [StartCost.EmptyWindow or StartCost.GameWindow]:
        StartCost.Show(args[0], width, height);
        return 0;
    case [StartCost.HomeWindow, var savedGame]:
        StartCost.Show(args[0], width, height, savedGame);
        return 0;
    default:
        RunClasses(args);
        return 0;
}

// A method of its own, so that the processes whose start is measured don't load the library.
// The classes run in this process: another one would need a project with the name of the program.
static void RunClasses(string[] args) =>
    BenchmarkSwitcher.FromAssembly(typeof(GameMessage).Assembly).Run([.. args.Union(["--inProcess"])]);

using System.Diagnostics;
using System.Globalization;

namespace Brenvale.Benchmarks.Window;

/// <summary>Measures what a thread itself does, without the time in which it waits for others.</summary>
internal static class ThreadTime
{
    private const string Source = "/proc/thread-self/schedstat";

    /// <summary>Milliseconds of work since the thread began; where the system does not tell, those of the clock.</summary>
    public static double Now => File.Exists(Source)
        ? long.Parse(File.ReadAllText(Source).Split(' ')[0], CultureInfo.InvariantCulture) / 1e6
        : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
}

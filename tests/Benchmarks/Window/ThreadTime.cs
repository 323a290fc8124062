using System.Diagnostics;
using System.Globalization;

namespace Brenvale.Benchmarks.Window;

/// <summary>Measures what a thread itself does, without the time in which it waits for others.</summary>
internal static class ThreadTime
{
    private const string Source = "/proc/thread-self/schedstat";

    /// <summary>Milliseconds of work since the thread began; where the system does not tell, those of the clock.</summary>
    public static double Now => Read(0) ?? Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    /// <summary>Milliseconds in which the thread was ready but had no processor; 0 where the system does not tell.</summary>
    public static double Queued => Read(1) ?? 0;

    private static double? Read(int field) =>
        File.Exists(Source) ? long.Parse(File.ReadAllText(Source).Split(' ')[field], CultureInfo.InvariantCulture) / 1e6 : null;
}

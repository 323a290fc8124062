using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Brenvale.Benchmarks.Window;

/// <summary>Measures what a thread itself does, without the time in which it waits for others.</summary>
internal static partial class ThreadTime
{
    private const string Source = "/proc/thread-self/schedstat";
    private const int OfThisThread = 3;

    /// <summary>Milliseconds of work since the thread began; where the system does not tell, those of the clock.</summary>
    public static double Now =>
        OperatingSystem.IsLinux() && ReadClock(OfThisThread, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    /// <summary>Milliseconds in which the thread was ready but had no processor; 0 where the system does not tell.</summary>
    public static double Queued =>
        File.Exists(Source) ? long.Parse(File.ReadAllText(Source).Split(' ')[1], CultureInfo.InvariantCulture) / 1e6 : 0;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Time time);

    private readonly record struct Time(nint Seconds, nint Nanoseconds);
}

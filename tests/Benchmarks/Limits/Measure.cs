using System.Diagnostics;
using Brenvale.Benchmarks.Window;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Limits;

/// <summary>Times and allocations of the calling thread.</summary>
internal static class Measure
{
    private const int SteadyRuns = 200;
    private const int WarmUpFrames = 60;
    private static readonly TimeSpan TimeToOptimise = TimeSpan.FromSeconds(1);

    /// <summary>Locks, the disk and garbage collections count; the time in which other threads had the processor does not.</summary>
    public static double Milliseconds(Action work)
    {
        var (start, queued) = (Stopwatch.GetTimestamp(), ThreadTime.Queued);
        work();
        queued = ThreadTime.Queued - queued;
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds - queued;
    }

    /// <summary>
    /// Collects the garbage of the set-up and runs a second of frames in real time, in which the runtime prepares the new code for
    /// optimising. Both hold the main thread up once, which would be counted against whatever is measured first.
    /// </summary>
    public static void WarmUp(App app)
    {
        GC.Collect();
        var end = app.Clock.Frame + WarmUpFrames;
        app.RunUntil(() => app.Clock.Frame >= end);
    }

    /// <summary>The median of what a measurement gives in several runs.</summary>
    public static double Median(int runs, Func<double> measurement) => Median(Enumerable.Range(0, runs).Select(_ => measurement()));

    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToList();
        return sorted[sorted.Count / 2];
    }

    /// <summary>
    /// The bytes that a steady run allocates: the median, since a timer's tick may fall into a few runs. Code that the runtime has not
    /// optimised yet allocates where the same code later doesn't, such as for enumerations that are keys.
    /// </summary>
    public static double SteadyBytes(Action work)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < TimeToOptimise;) work();
        return Median(SteadyRuns, () => Bytes(work));
    }

    public static double Bytes(Action work)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}

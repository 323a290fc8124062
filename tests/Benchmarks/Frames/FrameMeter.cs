using System.Diagnostics;
using System.Runtime;
using Brenvale.Benchmarks.Limits;
using Brenvale.Benchmarks.Window;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Frames;

/// <summary>
/// Measures each frame together with the work that the host did right before it, such as the call that opens a panel. A window does both
/// in one frame.
/// </summary>
internal sealed class FrameMeter(App app) : IFrameObserver
{
    private readonly YoungGarbage garbage = new();
    private double frameEnd;
    private TimeSpan compiledAtEnd;
    private TimeSpan collectedAtEnd;
    private double workBefore;
    private double frameStart;
    private double queuedAtStart;
    private long clockAtStart;

    private FrameTime longest;
    private int skipped;

    public FrameTime Longest => longest with { Skipped = skipped };

    /// <summary>Forgets the frames before, and what this one has done.</summary>
    public void Restart()
    {
        (longest, skipped) = (default, 0);
        BeginWork();
        BeginFrame();
    }

    public void BeginFrame()
    {
        (queuedAtStart, clockAtStart, frameStart) = (ThreadTime.Queued, Stopwatch.GetTimestamp(), ThreadTime.Now);
        workBefore = frameStart - frameEnd;
    }

    public void EndPhase()
    {
    }

    /// <summary>The time in which other programs had the processor counts neither as work nor as waiting.</summary>
    public void EndFrame()
    {
        frameEnd = ThreadTime.Now;
        var work = frameEnd - frameStart;
        var clock = Stopwatch.GetElapsedTime(clockAtStart).TotalMilliseconds - (ThreadTime.Queued - queuedAtStart);
        var compiling = (JitInfo.GetCompilationTime(currentThread: true) - compiledAtEnd).TotalMilliseconds;
        var collecting = (GC.GetTotalPauseDuration() - collectedAtEnd).TotalMilliseconds;
        var time = new FrameTime(workBefore + work, Math.Max(0, clock - work), compiling, collecting);
        if (time.All > longest.All) longest = time;
        if (app.Get<Painter>().IsIncomplete) skipped++;
        if (time.All < Figure.FrameMilliseconds / 2) garbage.Collect();
        BeginWork();
    }

    private void BeginWork()
    {
        compiledAtEnd = JitInfo.GetCompilationTime(currentThread: true);
        collectedAtEnd = GC.GetTotalPauseDuration();
        frameEnd = ThreadTime.Now;
    }
}

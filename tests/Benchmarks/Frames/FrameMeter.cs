using System.Diagnostics;
using Brenvale.Benchmarks.Window;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Frames;

/// <summary>
/// Measures each frame together with the work that the host did right before it, such as the call that opens a panel. A window does both
/// in one frame.
/// </summary>
internal sealed class FrameMeter(App app) : IFrameObserver
{
    private double frameEnd;
    private double workBefore;
    private double frameStart;
    private double queuedAtStart;
    private long clockAtStart;

    private FrameTime longest;
    private int skipped;

    public FrameTime Longest => longest with { Skipped = skipped };

    /// <summary>Forgets the frames before.</summary>
    public void Restart() => (longest, skipped, frameEnd) = (default, 0, ThreadTime.Now);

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
        var time = new FrameTime(workBefore + work, Math.Max(0, clock - work));
        if (time.All > longest.All) longest = time;
        if (app.Get<Painter>().IsIncomplete) skipped++;
        frameEnd = ThreadTime.Now;
    }
}

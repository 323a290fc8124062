using System.Diagnostics;

namespace Brenvale.Engine;

/// <summary>Lets frames follow each other at an even rate. It looks for input while it waits, so that no short click is missed.</summary>
internal sealed class FramePacer(Action readEvents)
{
    private const double LookInterval = 0.002;
    private const double TimeToCollect = 0.008;
    private readonly Stopwatch clock = Stopwatch.StartNew();
    private readonly YoungGarbage garbage = new();
    private double frameStart;

    private double Now => clock.Elapsed.TotalSeconds;

    /// <summary>Starts a frame and gives the seconds since the one before.</summary>
    public float StartFrame()
    {
        var (last, now) = (frameStart, Now);
        frameStart = now;
        return (float)(now - last);
    }

    /// <summary>Waits until the frame has lasted for these seconds.</summary>
    public void FinishFrame(double seconds)
    {
        var next = frameStart + seconds;
        readEvents();
        if (next - Now > TimeToCollect) garbage.Collect();
        for (var left = next - Now; left > 0; left = next - Now)
        {
            Thread.Sleep(TimeSpan.FromSeconds(Math.Min(left, LookInterval)));
            readEvents();
        }
    }

    /// <summary>Lets some time pass that the next frame does not count.</summary>
    public void Pause()
    {
        Thread.Sleep(50);
        readEvents();
        frameStart = Now;
    }
}

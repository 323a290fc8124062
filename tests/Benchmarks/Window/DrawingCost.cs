/*
 * Runs the bare loop and the engine loop one after the other and compares the main thread's work
 * per frame. Measure counts for both, and Run passes only if the engine stays within the ratio and
 * its median frame allocates nothing.
 */
using System.Diagnostics;

namespace Brenvale.Benchmarks.Window;

/// <summary>Our drawing against the bare library: the work of the main thread a frame, and what a steady frame allocates.</summary>
internal static class DrawingCost
{
    private const int WarmUp = 60;
    private const int Frames = 240;
    private const double MostRatio = 1.5;

    public static bool Run(int width, int height)
    {
        Result measure;
        // The inner scope closes the bare window before the engine opens its own.
        using (var bare = new BareLoop(width, height, BareScene.Measured())) measure = Measure(bare.RunFrame);
        using var engine = new EngineLoop(width, height);
        var own = Measure(engine.RunFrame);

        var ratio = own.Work / measure.Work;
        Console.WriteLine($"bare loop    {measure}");
        Console.WriteLine($"our drawing  {own}");
        Console.WriteLine($"ratio        {ratio:0.00} (at most {MostRatio})");
        return ratio <= MostRatio && own.Bytes == 0;
    }

    /// <summary>
    /// Sixty frames run unmeasured first. Times are averages over 240 frames, but bytes are the
    /// median, so a few frames that allocate do not show in the result.
    /// </summary>
    public static Result Measure(Action frame)
    {
        for (var i = 0; i < WarmUp; i++) frame();
        var bytes = new double[Frames];
        var (work, all, clock) = (ThreadTime.Now, Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        for (var i = 0; i < Frames; i++) bytes[i] = Limits.Measure.Bytes(frame);
        return new Result(
            (ThreadTime.Now - work) / Frames,
            (Environment.CpuUsage.TotalTime - all).TotalMilliseconds / Frames,
            clock.Elapsed.TotalMilliseconds / Frames,
            (long)Limits.Measure.Median(bytes));
    }

    public readonly record struct Result(double Work, double AllWork, double Clock, long Bytes)
    {
        public override string ToString() =>
            $"{Work:0.00} ms of work ({AllWork:0.00} on all threads), {Clock:0.00} ms by the clock, {Bytes} bytes a frame";
    }
}

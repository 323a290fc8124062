/*
 * Writes one comma-separated row per frame while it is the application's frame observer. App.Step
 * calls BeginFrame, EndPhase after each phase, then EndFrame. Each EndPhase measures from the
 * marks the previous call left, so columns follow the order of FramePhase.
 */
using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Brenvale.Engine;

/// <summary>Records the time and allocations of every frame phase, one row per frame.</summary>
public sealed class Profiler : AppPart, IFrameObserver
{
    private readonly StringBuilder line = new();
    private StreamWriter? file;
    private long lastTime;
    private long lastMemory;

    /// <summary>Begins a new file with the next frame.</summary>
    public void Start(string path)
    {
        Stop();
        file = new StreamWriter(path);
        file.WriteLine("frame" + string.Concat(Enum.GetNames<FramePhase>().Select(phase => $",{phase} ms,{phase} bytes")));
        App.FrameObserver = this;
    }

    public void Stop()
    {
        App.FrameObserver = null;
        file?.Dispose();
        file = null;
    }

    void IFrameObserver.BeginFrame()
    {
        line.Clear().Append(App.Clock.Frame);
        (lastTime, lastMemory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
    }

    void IFrameObserver.EndPhase()
    {
        var (time, memory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        var milliseconds = Stopwatch.GetElapsedTime(lastTime, time).TotalMilliseconds;
        // The marks were read before this append, so its own cost counts towards the next phase. A
        // culture with decimal commas would split the columns.
        line.Append(CultureInfo.InvariantCulture, $",{milliseconds:0.000},{memory - lastMemory}");
        (lastTime, lastMemory) = (time, memory);
    }

    /// <summary>
    /// A Stop during the frame leaves file null while App.Step still holds this observer; that row
    /// is dropped.
    /// </summary>
    void IFrameObserver.EndFrame() => file?.WriteLine(line);

    protected override void OnStop() => Stop();
}

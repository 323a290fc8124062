using System.Diagnostics;
using System.Globalization;
using System.Text;

namespace Brenvale.Engine;

/// <summary>Records the time and allocations of every frame phase, one row per frame.</summary>
public sealed class Profiler : AppPart
{
    private readonly StringBuilder line = new();
    private StreamWriter? file;
    private long lastTime;
    private long lastMemory;

    public bool IsOn => file is not null;

    /// <summary>Begins a new file with the next frame.</summary>
    public void Start(string path)
    {
        Stop();
        file = new StreamWriter(path);
        file.WriteLine("frame" + string.Concat(Enum.GetNames<FramePhase>().Select(phase => $",{phase} ms,{phase} bytes")));
        App.Profiler = this;
    }

    public void Stop()
    {
        App.Profiler = null;
        file?.Dispose();
        file = null;
    }

    internal void BeginFrame()
    {
        line.Clear().Append(App.Clock.Frame);
        (lastTime, lastMemory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
    }

    internal void EndPhase()
    {
        var (time, memory) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        var milliseconds = Stopwatch.GetElapsedTime(lastTime, time).TotalMilliseconds;
        line.Append(CultureInfo.InvariantCulture, $",{milliseconds:0.000},{memory - lastMemory}");
        (lastTime, lastMemory) = (time, memory);
    }

    internal void EndFrame() => file?.WriteLine(line);

    protected override void OnStop() => Stop();
}

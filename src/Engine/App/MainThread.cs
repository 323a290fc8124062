using System.Collections.Concurrent;

namespace Brenvale.Engine;

/// <summary>Dispatches work from other threads to the main thread, such as the results of loads and requests.</summary>
public sealed class MainThread : AppPart
{
    private readonly ConcurrentQueue<Action> waiting = new();
    private readonly AutoResetEvent arrived = new(false);

    /// <summary>Runs <paramref name="action"/> at the beginning of the next frame. May be called from any thread.</summary>
    public void Post(Action action)
    {
        waiting.Enqueue(action);
        arrived.Set();
    }

    /// <summary>
    /// Blocks the calling thread until something was posted: lets a headless host wait for a real answer between two frames.
    /// </summary>
    public bool WaitForPost(TimeSpan timeout) => !waiting.IsEmpty || arrived.WaitOne(timeout);

    protected override void OnStart() => App.Each(FramePhase.Arrivals, RunWaiting);

    private void RunWaiting()
    {
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var action); left--) App.Guard(action);
    }
}

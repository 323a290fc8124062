using System.Collections.Concurrent;

namespace Brenvale.Engine;

/// <summary>Brings work from other threads to the frame: every answer of a load or request arrives through here.</summary>
public sealed class MainThread : AppPart
{
    private readonly ConcurrentQueue<Action> waiting = new();

    /// <summary>Runs <paramref name="action"/> at the beginning of the next frame. May be called from any thread.</summary>
    public void Post(Action action) => waiting.Enqueue(action);

    protected override void OnStart() => App.Each(FramePhase.Arrivals, RunWaiting);

    private void RunWaiting()
    {
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var action); left--) App.Guard(action);
    }
}

namespace Brenvale.Engine;

/// <summary>Runs work on another thread and counts it, so that a headless host can wait until the game is idle.</summary>
public sealed class BackgroundWork : AppPart
{
    private int running;

    public bool IsBusy => Volatile.Read(ref running) > 0;

    public Task Run(Action work)
    {
        Interlocked.Increment(ref running);
        var task = Task.Run(work);
        _ = task.ContinueWith(_ => Interlocked.Decrement(ref running), TaskScheduler.Default);
        return task;
    }
}

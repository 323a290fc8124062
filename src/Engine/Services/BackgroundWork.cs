namespace Brenvale.Engine;

/// <summary>Runs work on another thread and counts it, so that a headless host can wait until the game is idle.</summary>
public sealed class BackgroundWork : AppPart
{
    private Lockstep lockstep = null!;
    private int running;

    public bool IsBusy => Volatile.Read(ref running) > 0;

    public Task Run(Action work) => Count(Task.Run(work));

    /// <summary>Counts work that runs elsewhere until its task ends.</summary>
    public Task Count(Task task)
    {
        Interlocked.Increment(ref running);
        _ = lockstep.Join(task.ContinueWith(_ => Interlocked.Decrement(ref running), TaskScheduler.Default));
        return task;
    }

    protected override void OnStart() => lockstep = App.Get<Lockstep>();
}

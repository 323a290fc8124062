namespace Brenvale.Engine;

/// <summary>
/// Makes a headless run repeatable: the game stands still while a request or other background work runs, so answers arrive with
/// the next frame and in the order of their requests, however busy the machine is.
/// </summary>
public sealed class Lockstep : AppPart
{
    private readonly Queue<(long Frame, Action Deliver)> heldReplies = [];

    /// <summary>Leave it off for a window, and for a server that holds its answers back.</summary>
    public bool IsOn { get; set; }

    /// <summary>Gives requests the longer limits of lockstep while the game runs on beside them.</summary>
    public bool HasLongLimits { get; set; }

    /// <summary>The frames by which replies to web requests come late, as from a slow server. They keep their order.</summary>
    public int Latency { get; set; }

    /// <summary>A limit in real time for a request. In lockstep only a request that hangs may reach it.</summary>
    public TimeSpan Limit(TimeSpan usual) => IsOn || HasLongLimits ? TimeSpan.FromMinutes(1) + usual : usual;

    /// <summary>Returns the task: at once, or in lockstep when it has ended. The task must not need the main thread.</summary>
    public T Join<T>(T task) where T : Task
    {
        if (IsOn) Task.WaitAny(task);
        return task;
    }

    internal void DeliverAfterLatency(Action deliver)
    {
        if (Latency == 0 && heldReplies.Count == 0) deliver();
        else heldReplies.Enqueue((App.Clock.Frame + Latency, deliver));
    }

    protected override void OnStart() => App.Each(FramePhase.Arrivals, DeliverDueReplies);

    private void DeliverDueReplies()
    {
        while (heldReplies.TryPeek(out var reply) && reply.Frame <= App.Clock.Frame) App.Guard(heldReplies.Dequeue().Deliver);
    }
}

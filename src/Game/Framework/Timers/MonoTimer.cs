using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A one-shot or repeating real-time timer, for code that is no component.</summary>
public sealed class MonoTimer
{
    private bool isStopping;

    public MonoTimer(float interval, bool repeat)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(interval);
        Interval = interval;
        Repeat = repeat;
    }

    /// <summary>Raised on the main thread; any thread may subscribe.</summary>
    public Signal Elapsed { get; } = new();

    /// <summary>Seconds; a change counts from the next wait.</summary>
    public float Interval { get; set; }

    public bool Repeat { get; set; }

    /// <summary>An early stop ticks once more.</summary>
    public bool FireElapsedOnStop { get; set; } = true;

    /// <summary>True while the timer runs.</summary>
    public bool Enabled { get; set; }

    public void Start()
    {
        if (Enabled) return;
        Enabled = true;
        MonoTimerManager.Instance.StartTimer(this);
    }

    public void Stop()
    {
        if (!Enabled || isStopping) return;
        MonoTimerManager.Instance.StopTimer(this);
        StopInternal();
    }

    internal void Tick() => Elapsed.Raise();

    /// <summary>Ends without the manager; a handler that stops the timer again changes nothing.</summary>
    internal void StopInternal()
    {
        isStopping = true;
        try
        {
            if (FireElapsedOnStop) Tick();
        }
        finally
        {
            isStopping = false;
            Enabled = false;
        }
    }
}

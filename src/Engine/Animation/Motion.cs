namespace Brenvale.Engine;

/// <summary>
/// The base of tweens, sequences and delayed calls. It ends by itself when its target
/// is destroyed.
/// </summary>
public abstract class Motion : IWaitable
{
    // The tolerance for the end time, since frame times seldom add up exactly.
    private const float Nearly = 1e-4f;
    private float waited;
    private int loop;
    private bool hasBegun;
    private Action? done;
    private Action? stepped;

    /// <summary>Free for the caller, to find or stop a group of motions.</summary>
    public object? Tag { get; set; }

    public EngineObject? Target { get; init; }

    /// <summary>Seconds of one loop.</summary>
    public float Time { get; protected set; }

    /// <summary>How many times faster than by its time it runs.</summary>
    public float Speed { get; set; } = 1;

    public bool IsDone { get; private set; }

    internal bool IsUnscaled { get; private set; }

    internal bool IsInSequence { get; set; }

    protected float DelayTime { get; private set; }

    protected int LoopCount { get; private set; } = 1;

    protected bool TurnsBack { get; private set; }

    public Motion Delay(float seconds) => With(() => DelayTime = seconds);

    /// <summary>Repeats; -1 is forever. Going back and forth, two loops end at the start.</summary>
    public Motion Loops(int count, bool backAndForth = false) => With(() => (LoopCount, TurnsBack) = (count, backAndForth));

    /// <summary>Runs in real time, whatever the time scale.</summary>
    public Motion Unscaled() => With(() => IsUnscaled = true);

    public Motion OnDone(Action action) => With(() => done += action);

    public Motion OnStep(Action action) => With(() => stepped += action);

    /// <summary>Stops where it is, without its completion callback.</summary>
    public void Kill() => IsDone = true;

    /// <summary>Jumps to the end and reports completion.</summary>
    public void Complete()
    {
        if (IsDone) return;
        BeginOnce();
        Apply(EndOfLoops());
        Finish();
    }

    /// <summary>Begins again from the first start, also after the end.</summary>
    public void Restart(bool withDelay = true)
    {
        Rewind();
        if (!withDelay) waited = DelayTime;
        App.Current.Get<MotionRunner>().Add(this);
    }

    /// <summary>Reads where the target stands now: called once, after the delay.</summary>
    protected abstract void Begin();

    /// <summary>Applies the state at a normalised time, 0 to 1.</summary>
    protected abstract void Apply(float part);

    /// <summary>Called between two loops: no frame is likely to meet the very end of one.</summary>
    protected virtual void EndLoop() { }

    internal bool HasLostTarget => Target is { IsDestroyed: true };

    /// <summary>Total seconds, for a sequence that has to know when the next one begins.</summary>
    internal float TotalTime => DelayTime + Time * Math.Max(LoopCount, 1);

    internal void Rewind()
    {
        (waited, loop) = (0, 0);
        IsDone = false;
        if (hasBegun) Apply(0);
    }

    internal void Advance(float seconds)
    {
        if (HasLostTarget) Kill();
        if (IsDone) return;

        waited += seconds * Speed;
        if (waited < DelayTime) return;
        BeginOnce();
        var loops = Time <= 0 ? int.MaxValue : (waited - DelayTime) / Time;
        var isOver = LoopCount >= 0 && loops >= LoopCount - Nearly;
        if (!isOver && (int)loops > loop) EndLoop();
        loop = (int)loops;
        Apply(isOver ? EndOfLoops() : PartOf(loops));
        stepped?.Invoke();
        if (isOver && !IsDone) Finish();
    }

    private void BeginOnce()
    {
        if (hasBegun) return;
        hasBegun = true;
        Begin();
    }

    private float EndOfLoops() => TurnsBack && LoopCount % 2 == 0 ? 0 : 1;

    private float PartOf(float loops)
    {
        var part = loops - MathF.Floor(loops);
        return TurnsBack && (int)loops % 2 == 1 ? 1 - part : part;
    }

    private void Finish()
    {
        IsDone = true;
        done?.Invoke();
    }

    private Motion With(Action change)
    {
        change();
        return this;
    }
}

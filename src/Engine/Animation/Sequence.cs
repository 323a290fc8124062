namespace Brenvale.Engine;

/// <summary>Tweens that run one after another or in parallel.</summary>
public sealed class Sequence : Motion
{
    private readonly List<(float Start, Motion Motion)> steps = [];
    private float lastStart;
    private float reached;

    /// <summary>Goes on after all that came before.</summary>
    public Sequence Append(Motion motion)
    {
        lastStart = Time;
        return Insert(motion);
    }

    /// <summary>Runs beside the motion that was added last.</summary>
    public Sequence Join(Motion motion) => Insert(motion);

    public Sequence Wait(float seconds)
    {
        Time += seconds;
        return this;
    }

    public Sequence Call(Action action) => Append(new CallMotion(0).OnDone(action));

    protected override void Begin() { }

    protected override void Apply(float part)
    {
        var now = part * Time;
        if (now < reached) StartOver();
        foreach (var (start, motion) in steps)
        {
            if (now < start || motion.IsDone) continue;
            motion.Advance(now - Math.Max(reached, start));
        }

        reached = now;
    }

    protected override void EndLoop()
    {
        if (!TurnsBack) Apply(1);
    }

    private Sequence Insert(Motion motion)
    {
        motion.IsInSequence = true;
        steps.Add((lastStart, motion));
        Time = Math.Max(Time, lastStart + motion.TotalTime);
        return this;
    }

    private void StartOver()
    {
        reached = 0;
        for (var i = steps.Count - 1; i >= 0; i--) steps[i].Motion.Rewind();
    }
}

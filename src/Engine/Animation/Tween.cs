using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A motion that a template describes: it moves one value of an object, by itself or when code restarts it.</summary>
[Repeatable]
public sealed class Tween : Component
{
    private Motion? motion;
    private Vector4 start;
    private Vector4? left;

    /// <summary>The object that moves; the tween's own when none is given.</summary>
    public SceneObject? Target;

    /// <summary>The name of the value: see <see cref="AnimatedValue"/>.</summary>
    public string What = "scale";

    /// <summary>Where it begins; where the value stood before it first moved when not given.</summary>
    public Vector4? From;

    public Vector4 To = Vector4.One;

    /// <summary>Adds <see cref="To"/> to the start instead of going there.</summary>
    public bool IsRelative;

    public float Time = 0.3f;
    public float Delay;
    public Ease Ease = Ease.OutQuad;
    public Curve? Curve;

    /// <summary>-1 is forever.</summary>
    public int Loops = 1;

    public bool BackAndForth;

    /// <summary>Begins whenever its object is switched on.</summary>
    public bool Starts = true;

    public bool IsUnscaled;

    /// <summary>How many times faster than by its time it runs.</summary>
    public float Speed
    {
        get;
        set
        {
            field = value;
            motion?.Speed = value;
        }
    } = 1;

    public Signal Done { get; } = new();

    public bool IsPlaying => motion is { IsDone: false };

    /// <summary>Begins from the start, whatever it does now.</summary>
    public void Restart()
    {
        Stop();
        var target = Target ?? Owner;
        if (AnimatedValue.Find(target, What) is not { } value)
        {
            Log.Error($"{Name}: there is no {What} of {target.Name} to move.");
            return;
        }

        motion = Build(target, value);
    }

    public void Stop() => motion?.Kill();

    protected internal override void OnEnabled()
    {
        if (Starts) Restart();
    }

    protected internal override void OnDisabled() => Stop();

    private Motion Build(SceneObject target, AnimatedValue value)
    {
        // The start value is read only once; otherwise the value would drift with every restart.
        var now = value.Read();
        if (From is not null || now != left) start = From ?? now;
        var (from, to) = (start, IsRelative ? start + To : To);
        Move(value, from);
        var steps = Animate.Float(target, () => 0, part => Move(value, from + (to - from) * part), 1, Time).Ease(Ease);
        if (Curve is not null) steps.Ease(Curve);
        var built = steps.Delay(Delay).Loops(Loops, BackAndForth).OnDone(Done.Raise);
        built.Speed = Speed;
        return IsUnscaled ? built.Unscaled() : built;
    }

    private void Move(AnimatedValue value, Vector4 to)
    {
        value.Write(to);
        left = value.Read();
    }
}

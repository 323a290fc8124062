namespace Brenvale.Engine;

/// <summary>Tweens a value from its current to its target value.</summary>
public sealed class ValueMotion<T> : Motion
{
    private readonly Func<T> read;
    private readonly Action<T> write;
    private readonly Func<T, T, float, T> mix;
    private readonly Func<T, T> aim;
    private Ease ease = Engine.Ease.OutQuad;
    private Curve? curve;
    private T from = default!;
    private T to = default!;
    private bool hasFrom;

    internal ValueMotion(Func<T> read, Action<T> write, Func<T, T> aim, Func<T, T, float, T> mix, float seconds)
    {
        this.read = read;
        this.write = write;
        this.aim = aim;
        this.mix = mix;
        Time = seconds;
    }

    public ValueMotion<T> Ease(Ease shape)
    {
        ease = shape;
        return this;
    }

    public ValueMotion<T> Ease(Curve shape)
    {
        curve = shape;
        return this;
    }

    /// <summary>Begins at this value instead of the present one, from now on.</summary>
    public ValueMotion<T> From(T value)
    {
        (from, hasFrom) = (value, true);
        write(value);
        return this;
    }

    protected override void Begin()
    {
        if (!hasFrom) from = read();
        to = aim(from);
    }

    protected override void Apply(float part)
    {
        var way = curve?.At(part * curve.Length) ?? Easing.At(ease, part);
        // Ends exactly on the target, despite rounding.
        write(way == 1 ? to : mix(from, to, way));
    }
}

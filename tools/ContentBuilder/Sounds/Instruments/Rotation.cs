using System.Numerics;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>How far a wave of one pitch goes on from sample to sample, prepared for many samples at a time.</summary>
internal readonly struct Rotation
{
    private readonly Vector<float> sines;
    private readonly Vector<float> cosines;
    private readonly (double Sine, double Cosine) block;

    /// <param name="step">From one sample to the next, in radians.</param>
    public Rotation(double step)
    {
        Step = step;
        var width = Vector<float>.Count;
        Span<float> firstSines = stackalloc float[width];
        Span<float> firstCosines = stackalloc float[width];
        var one = Math.SinCos(step);
        var angle = (Sin: 0.0, Cos: 1.0);
        for (var i = 0; i < width; i++)
        {
            (firstSines[i], firstCosines[i]) = ((float)angle.Sin, (float)angle.Cos);
            angle = Add(angle, one);
        }

        (sines, cosines) = (new Vector<float>(firstSines), new Vector<float>(firstCosines));
        (LeapSine, LeapCosine) = ((float)angle.Sin, (float)angle.Cos);
        for (var samples = width; samples < Sines.Block; samples *= 2) angle = Add(angle, angle);
        block = angle;
    }

    public double Step { get; }

    /// <summary>Over as many samples as a vector holds.</summary>
    public float LeapSine { get; }

    public float LeapCosine { get; }

    /// <summary>The first samples of a wave that stands at an angle.</summary>
    public (Vector<float> Sines, Vector<float> Cosines) From((double Sin, double Cos) angle)
    {
        var (sin, cos) = ((float)angle.Sin, (float)angle.Cos);
        return (cosines * sin + sines * cos, cosines * cos - sines * sin);
    }

    /// <summary>Where the wave stands a block later.</summary>
    public (double Sin, double Cos) AfterBlock((double Sin, double Cos) angle) => Add(angle, block);

    private static (double Sin, double Cos) Add((double Sin, double Cos) a, (double Sin, double Cos) b) =>
        (a.Sin * b.Cos + a.Cos * b.Sin, a.Cos * b.Cos - a.Sin * b.Sin);
}

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>Lets a band of pitches through.</summary>
internal struct BandFilter
{
    private float tangent;
    private float damping;
    private float gain;
    private float first;
    private float second;

    /// <param name="sharpness">1 is an octave or so wide; the higher, the more of a pitch is heard.</param>
    public void Tune(float frequency, float sharpness)
    {
        tangent = MathF.Tan(MathF.PI * Math.Clamp(frequency, 20, Recording.Rate * 0.45f) / Recording.Rate);
        damping = 1 / sharpness;
        gain = 1 / (1 + tangent * (tangent + damping));
    }

    public float Next(float sample)
    {
        var band = gain * (first + tangent * (sample - second));
        var low = second + tangent * band;
        first = 2 * band - first;
        second = 2 * low - second;
        return band * damping;
    }
}

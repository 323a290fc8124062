using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Sounds;

/// <summary>Two tracks, left and right, that grow with what is added to them.</summary>
internal sealed class Recording
{
    public const int Rate = AudioMixer.Rate;

    public float[] Left { get; private set; } = [];

    public float[] Right { get; private set; } = [];

    public int Length => Left.Length;

    /// <summary>Blocks of samples that a sound of this length needs.</summary>
    public static int Blocks(double seconds) => (int)Math.Ceiling(seconds * Rate / Sines.Block) + 1;

    /// <param name="pan">-1 is left, 1 right.</param>
    public void Add(ReadOnlySpan<float> samples, double time, float volume, float pan)
    {
        var start = (int)Math.Round(time * Rate);
        Resize(Math.Max(Length, start + samples.Length));
        var angle = (Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4;
        var (right, left) = MathF.SinCos(angle);
        (left, right) = (left * volume, right * volume);
        for (var i = 0; i < samples.Length; i++)
        {
            Left[start + i] += samples[i] * left;
            Right[start + i] += samples[i] * right;
        }
    }

    /// <param name="start">The sample at which the other one begins.</param>
    public void Add(Recording other, int start)
    {
        Resize(Math.Max(Length, start + other.Length));
        for (var i = 0; i < other.Length; i++)
        {
            Left[start + i] += other.Left[i];
            Right[start + i] += other.Right[i];
        }
    }

    public void Resize(int length)
    {
        if (length == Length) return;
        var (left, right) = (Left, Right);
        Array.Resize(ref left, length);
        Array.Resize(ref right, length);
        (Left, Right) = (left, right);
    }

    public void Scale(float volume)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= volume;
            Right[i] *= volume;
        }
    }
}

/*
 * Mixes sounds into two tracks of equal length. Both public Add methods first grow the tracks
 * through Resize, then sum into them with the private Add, which works on several samples at once.
 * A start before the first sample is not allowed. Values above 1 are kept as they are; Scale
 * changes the level afterwards.
 */
using System.Numerics;
using System.Runtime.InteropServices;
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
        // This has to come before the spans are taken, since Resize replaces the arrays and a span
        // over an old one would miss the mix.
        Resize(Math.Max(Length, start + samples.Length));
        // Maps -1 to 1 onto a quarter circle, so that the squares of both volumes add up to 1: the
        // middle gives each side 0.71.
        var angle = (Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4;
        var (right, left) = MathF.SinCos(angle);
        Add(Left.AsSpan(start, samples.Length), samples, left * volume);
        Add(Right.AsSpan(start, samples.Length), samples, right * volume);
    }

    /// <param name="start">The sample at which the other one begins.</param>
    public void Add(Recording other, int start)
    {
        Resize(Math.Max(Length, start + other.Length));
        Add(Left.AsSpan(start, other.Length), other.Left, 1);
        Add(Right.AsSpan(start, other.Length), other.Right, 1);
    }

    /// <summary>
    /// A shorter length cuts off the end, a longer one adds silence. Arrays taken from Left or
    /// Right earlier no longer belong to the recording.
    /// </summary>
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

    private static void Add(Span<float> track, ReadOnlySpan<float> samples, float volume)
    {
        var sums = MemoryMarshal.Cast<float, Vector<float>>(track);
        var added = MemoryMarshal.Cast<float, Vector<float>>(samples);
        for (var i = 0; i < sums.Length; i++) sums[i] += added[i] * volume;
        // The cast to vectors leaves out an incomplete last one: of 20 samples with 8 to a vector,
        // these are the last 4.
        for (var i = sums.Length * Vector<float>.Count; i < track.Length; i++) track[i] += samples[i] * volume;
    }
}

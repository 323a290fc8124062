using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>Adds sine waves to a sound, many samples at a time: some hundred thousand of them make a piece of music.</summary>
internal static class Sines
{
    /// <summary>Samples over which pitch and level are taken to run straight.</summary>
    public const int Block = 64;

    /// <summary>Adds one wave.</summary>
    /// <param name="output">Whole blocks.</param>
    /// <param name="frequency">In Hertz.</param>
    /// <param name="bends">What the frequency is multiplied with in each block.</param>
    /// <param name="levels">Its strength at the end of each block; it begins at nothing.</param>
    public static void Add(Span<float> output, double frequency, ReadOnlySpan<float> bends, ReadOnlySpan<float> levels)
    {
        var phase = 0.0;
        var before = 0f;
        for (var block = 0; block < levels.Length; block++)
        {
            var step = 2 * Math.PI * frequency * bends[block] / Recording.Rate;
            if (before != 0 || levels[block] != 0) AddBlock(output.Slice(block * Block, Block), phase, step, before, levels[block]);
            phase = (phase + Block * step) % (2 * Math.PI);
            before = levels[block];
        }
    }

    private static void AddBlock(Span<float> output, double phase, double step, float from, float to)
    {
        var width = Vector<float>.Count;
        Span<float> sines = stackalloc float[width];
        Span<float> cosines = stackalloc float[width];
        Span<float> levels = stackalloc float[width];
        var slope = (to - from) / Block;
        var (turnY, turnX) = Math.SinCos(step);
        var (y, x) = Math.SinCos(phase);
        for (var i = 0; i < width; i++)
        {
            (sines[i], cosines[i], levels[i]) = ((float)y, (float)x, from + i * slope);
            (y, x) = (y * turnX + x * turnY, x * turnX - y * turnY);
        }

        var (leapY, leapX) = Math.SinCos(step * width);
        var (leapSine, leapCosine, rise) =
            (new Vector<float>((float)leapY), new Vector<float>((float)leapX), new Vector<float>(slope * width));
        var (sine, cosine, level) = (new Vector<float>(sines), new Vector<float>(cosines), new Vector<float>(levels));
        foreach (ref var sum in MemoryMarshal.Cast<float, Vector<float>>(output))
        {
            sum += sine * level;
            (sine, cosine) = (sine * leapCosine + cosine * leapSine, cosine * leapCosine - sine * leapSine);
            level += rise;
        }
    }
}

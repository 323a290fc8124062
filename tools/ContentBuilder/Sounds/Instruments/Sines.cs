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
        var angle = (Sin: 0.0, Cos: 1.0);
        var before = 0f;
        var rotation = new Rotation(0);
        for (var block = 0; block < levels.Length; block++)
        {
            // Most tones keep their pitch.
            var step = 2 * Math.PI * frequency * bends[block] / Recording.Rate;
            if (step != rotation.Step) rotation = new Rotation(step);
            if (before != 0 || levels[block] != 0) AddBlock(output.Slice(block * Block, Block), angle, rotation, before, levels[block]);
            angle = rotation.AfterBlock(angle);
            before = levels[block];
        }
    }

    private static void AddBlock(Span<float> output, (double Sin, double Cos) angle, in Rotation rotation, float from, float to)
    {
        var slope = (to - from) / Block;
        var (leapSine, leapCosine) = (new Vector<float>(rotation.LeapSine), new Vector<float>(rotation.LeapCosine));
        var rise = new Vector<float>(slope * Vector<float>.Count);
        var (sine, cosine) = rotation.From(angle);
        var level = Vector.CreateSequence(from, slope);
        foreach (ref var sum in MemoryMarshal.Cast<float, Vector<float>>(output))
        {
            sum += sine * level;
            (sine, cosine) = (sine * leapCosine + cosine * leapSine, cosine * leapCosine - sine * leapSine);
            level += rise;
        }
    }
}

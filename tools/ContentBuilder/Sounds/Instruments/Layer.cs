/*
 * Plays a tone as one or more copies, spread in pitch and from left to right, and mixes them into
 * a bus. Play asks the derived class through LengthOf how long a copy lasts, lends it a cleared
 * buffer, and lets Sound fill that. The attributes read here are common to all kinds of layers.
 */
using System.Buffers;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds.Studio;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>One part of what is heard when an instrument plays: the string, the wood around it, the finger.</summary>
internal abstract class Layer
{
    private readonly float level;
    private readonly float delay;
    private readonly int copies;
    private readonly float detune;
    private readonly float width;

    protected Layer(Attributes values)
    {
        level = values.Number("level", 1);
        delay = values.Number("after", 0);
        copies = values.Count("copies", 1);
        detune = values.Number("detune", 0);
        width = values.Number("width", 0);
    }

    /// <summary>Seconds until nothing is left of the tone.</summary>
    public abstract double LengthOf(Tone tone);

    public void Play(Tone tone, double time, Spot spot, MixBus desk)
    {
        for (var copy = 0; copy < copies; copy++)
        {
            // Runs evenly from -1 to 1: three copies get -1, 0 and 1. A single copy stays in the
            // middle, which also avoids dividing by zero.
            var side = copies == 1 ? 0 : 2f * copy / (copies - 1) - 1;
            // Detune is in cents, so 10 puts the outer copies 10 cents below and above the tone.
            // The seed differs by copy, or noise would be the same in all of them.
            var own = tone with { Frequency = tone.Frequency * Math.Pow(2, side * detune / 1200), Seed = tone.Seed * 31 + copy };
            var length = Recording.Blocks(LengthOf(own)) * Sines.Block;
            // A rented array may be longer than asked for and hold old samples, hence the slice
            // and the clearing.
            var room = ArrayPool<float>.Shared.Rent(length);
            var samples = room.AsSpan(0, length);
            samples.Clear();
            Sound(own, samples);
            // Dividing by the root keeps the power of unrelated copies about level: four copies
            // play at half strength each.
            desk.Add(samples, time + delay, spot with { Volume = spot.Volume * level / MathF.Sqrt(copies), Pan = spot.Pan + side * width });
            ArrayPool<float>.Shared.Return(room);
        }
    }

    /// <param name="output">Silent, and long enough for <see cref="LengthOf"/>.</param>
    protected abstract void Sound(Tone tone, Span<float> output);

    protected static double TimeOf(int block) => (double)block * Sines.Block / Recording.Rate;
}

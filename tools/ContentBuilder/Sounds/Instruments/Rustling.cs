/*
 * Sends random noise through a band filter whose pitch may slide, and shapes it with an envelope
 * and, if wanted, a crackle of single grains. The envelope rises during attack, stays up for hold
 * and falls during decay, and LengthOf covers all three. The random numbers come from the tone's
 * seed, so the same tone gives the same noise.
 */
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>What has no pitch of its own: a touch, paper, dust, breath, sparks.</summary>
internal sealed class Rustling : Layer
{
    private const float Silence = 6.9f;
    private readonly float from;
    private readonly float to;
    private readonly float sharpness;
    private readonly bool isTuned;
    private readonly float attack;
    private readonly float hold;
    private readonly float decay;
    private readonly float grains;
    private readonly float grainTime;

    public Rustling(Attributes values)
        : base(values)
    {
        from = values.Number("from", 2000);
        to = values.Number("to", from);
        sharpness = values.Number("sharp", 1);
        isTuned = values.Flag("tuned");
        attack = values.Number("attack", 0.001f);
        hold = values.Number("hold", 0);
        decay = values.Number("decay", 0.05f);
        grains = values.Number("grains", 0);
        grainTime = values.Number("grainTime", 0.004f);
    }

    public override double LengthOf(Tone tone) => HeldBy(tone) + decay;

    protected override void Sound(Tone tone, Span<float> output)
    {
        var random = new Random(tone.Seed);
        var filter = new BandFilter();
        var end = HeldBy(tone);
        // For a tuned layer, from and to are multiples of the tone's frequency instead of Hertz.
        var scale = isTuned ? (float)tone.Frequency : 1;
        var length = (float)LengthOf(tone);
        var crackle = 0f;
        for (var i = 0; i < output.Length; i++)
        {
            var time = (float)i / Recording.Rate;
            // Tuning once a block saves work, and the first sample comes at such a step, so the
            // filter is ready before its first use. The slide is even in pitch: from 500 to 2000
            // it passes 1000 halfway.
            if (i % Sines.Block == 0) filter.Tune(scale * from * MathF.Pow(to / from, Math.Min(time / length, 1)), sharpness);
            crackle = grains == 0 ? 1 : NextCrackle(random, crackle);
            var envelope = Math.Min(time / attack, 1) * (time < end ? 1 : MathF.Exp(-Silence * (time - end) / decay));
            output[i] = filter.Next(random.NextSingle() * 2 - 1) * crackle * envelope * tone.Force;
        }
    }

    /// <summary>
    /// A negative hold means as long as the tone itself lasts.
    /// </summary>
    private float HeldBy(Tone tone) => attack + (hold < 0 ? (float)tone.Seconds : hold);

    /// <summary>
    /// Starts about as many grains a second as grains says, at a random strength from 0.3 to 1. In
    /// between, the last one fades, to about 37% after grainTime.
    /// </summary>
    private float NextCrackle(Random random, float before) =>
        random.NextSingle() < grains / Recording.Rate ? 0.3f + 0.7f * random.NextSingle() : before * (1 - 1 / (grainTime * Recording.Rate));
}

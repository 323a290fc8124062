/*
 * Builds a held tone by adding up sine waves at whole multiples of its frequency. The constructor
 * reads the settings once. For each tone, Sound first works out one pitch bend and one strength of
 * breath per block, then hands Sines.Add one overtone at a time with both curves. LengthOf and
 * BreathAt must agree on when the release begins, or the fade would not fit the length.
 */
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>What sounds for as long as somebody blows or bows: flutes, brass, an accordion, a choir of strings.</summary>
internal sealed class Singing : Layer
{
    private const double Highest = 12000;
    /// <summary>
    /// By the end of the release the level has fallen to exp(-4.6), about 1 percent.
    /// </summary>
    private const float Silence = 4.6f;
    private readonly float[] overtones;
    private readonly float attack;
    private readonly float release;
    private readonly float sustain;
    private readonly float fall;
    private readonly float bloom;
    private readonly float vibrato;
    private readonly float vibratoRate;
    private readonly float scoop;

    public Singing(Attributes values)
        : base(values)
    {
        var steepness = values.Number("steep", 1.5f);
        // Without a list, overtone k has the strength k^-steep: with 1.5 that gives 1, 0.35, 0.19
        // and so on.
        overtones = values.Numbers("overtones")
            ?? [.. Enumerable.Range(1, values.Count("partials", 12)).Select(k => MathF.Pow(k, -steepness))];
        attack = values.Number("attack", 0.05f);
        release = values.Number("release", 0.15f);
        sustain = values.Number("sustain", 0.8f);
        fall = values.Number("fall", 0.3f);
        bloom = values.Number("bloom", 0.1f);
        // Given in hundredths of a half tone and kept in octaves, because it becomes an exponent
        // of 2.
        vibrato = values.Number("vibrato", 0) / 1200;
        vibratoRate = values.Number("vibratoRate", 5);
        scoop = values.Number("scoop", 0) / 1200;
    }

    public override double LengthOf(Tone tone) => Math.Max(tone.Seconds, attack) + release;

    protected override void Sound(Tone tone, Span<float> output)
    {
        var blocks = output.Length / Sines.Block;
        Span<float> bends = new float[blocks];
        Span<float> breath = new float[blocks];
        Span<float> levels = new float[blocks];
        var start = tone.Seed % 100 / 100f;
        for (var block = 0; block < blocks; block++)
        {
            var time = (float)TimeOf(block);
            // The vibrato swells over the first half second, and the seed shifts where its wave
            // begins.
            var wave = MathF.Sin(2 * MathF.PI * (vibratoRate * time + start)) * Math.Min(time / 0.5f, 1);
            // The scoop starts the tone too low and fades within a few hundredths of a second: 100
            // begins a half tone below.
            bends[block] = MathF.Pow(2, vibrato * wave - scoop * MathF.Exp(-time / 0.04f));
            breath[block] = tone.Force * BreathAt(time, (float)tone.Seconds);
        }

        // The release leaves about 1 percent, so the last block is forced to silence. This needs
        // at least one block of output.
        breath[^1] = 0;
        // With a bloom of 0.1 the eleventh overtone has the exponent 2, so half the breath leaves
        // it a quarter of its strength.
        for (var i = 0; i < overtones.Length && tone.Frequency * (i + 1) < Highest; i++)
        {
            // The more breath, the brighter.
            for (var block = 0; block < blocks; block++) levels[block] = overtones[i] * MathF.Pow(breath[block], 1 + bloom * i);
            Sines.Add(output, tone.Frequency * (i + 1), bends, levels);
        }
    }

    private float BreathAt(float time, float held)
    {
        var rise = time < attack ? 0.5f - 0.5f * MathF.Cos(MathF.PI * time / attack) : 1;
        // After the attack the level sinks from 1 towards sustain; after one fall time, about 37
        // percent of the difference is left.
        var level = sustain + (1 - sustain) * MathF.Exp(-Math.Max(time - attack, 0) / fall);
        var end = Math.Max(held, attack);
        return rise * level * (time < end ? 1 : MathF.Exp(-Silence * (time - end) / release));
    }
}

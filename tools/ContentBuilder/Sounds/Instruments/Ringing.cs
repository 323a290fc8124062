/*
 * Adds up sine waves, one for each partial, that start together and die away at their own pace.
 * Bar takes the partials from the attributes, while String works them out from where and how a
 * string is plucked; both hand three arrays of equal length to the constructor. Sound then
 * computes one pitch bend and one strength per block, and Sines.Add draws the wave between them.
 */
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>What rings by itself once it is struck or plucked: bars of wood and metal, bells, strings, skins.</summary>
internal sealed class Ringing : Layer
{
    private const double Highest = 15000;
    private const float MiddleC = 261.63f;
    /// <summary>
    /// In e-folds: exp(-6.9) is about 0.001, a thousandth of the starting strength.
    /// </summary>
    private const float Silence = 6.9f;

    // A soft touch wakes few overtones.
    private const float Softness = 0.35f;
    private readonly float[] ratios;
    private readonly float[] levels;
    private readonly float[] decays;
    private readonly float lean;
    private readonly float glide;
    private readonly float glideTime;
    private readonly float release;

    private Ringing(Attributes values, float[] ratios, float[] levels, float[] decays)
        : base(values)
    {
        (this.ratios, this.levels, this.decays) = (ratios, levels, decays);
        lean = values.Number("lean", 0.5f);
        glide = values.Number("glide", 0);
        glideTime = values.Number("glideTime", 0.03f);
        release = values.Number("release", 0);
    }

    /// <summary>Partials as given: their frequencies, strengths, and seconds until they are gone, all at middle C.</summary>
    public static Ringing Bar(Attributes values)
    {
        var ratios = values.Numbers("ratios") ?? [1];
        return new Ringing(values, ratios, List("levels", 1), List("decays", 1));

        float[] List(string name, float fallback)
        {
            // A single number counts for all the ratios; any other mismatch in length is an error,
            // because Sound uses one index for all three arrays.
            var numbers = values.Numbers(name) ?? [fallback];
            if (numbers.Length == ratios.Length) return numbers;
            return numbers is [var all]
                ? [.. ratios.Select(_ => all)]
                : throw values.Wrong(name, "needs one number for each of the ratios");
        }
    }

    /// <summary>A string that is plucked somewhere.</summary>
    public static Ringing String(Attributes values)
    {
        var place = values.Number("place", 0.2f);
        var dull = values.Number("dull", 1);
        var stiff = values.Number("stiff", 0.0002f);
        var decay = values.Number("decay", 3);
        var damp = values.Number("damp", 0.02f);
        var partials = Enumerable.Range(1, values.Count("partials", 20)).ToArray();
        // With the fallback values, partial 10 is stretched to 10 * sqrt(1.02), about 10.1 times
        // the pitch, and lasts 3 / (1 + 2) = 1 second. Partial 5 all but vanishes, since a string
        // plucked at 0.2 of its length has a node of that partial there.
        return new Ringing(
            values,
            [.. partials.Select(k => k * MathF.Sqrt(1 + stiff * k * k))],
            [.. partials.Select(k => MathF.Abs(MathF.Sin(MathF.PI * k * place)) / MathF.Pow(k, dull))],
            [.. partials.Select(k => decay / (1 + damp * k * k))]);
    }

    public override double LengthOf(Tone tone)
    {
        // The decays hold at middle C. An octave higher, with a lean of 0.5, two seconds become
        // about 1.4.
        var longest = decays.Max() * Stretch(tone);
        return release > 0 ? Math.Min(longest, tone.Seconds + release) : longest;
    }

    protected override void Sound(Tone tone, Span<float> output)
    {
        var blocks = output.Length / Sines.Block;
        Span<float> bends = new float[blocks];
        Span<float> strengths = new float[blocks];
        // The pitch starts off by the whole glide and nears its true value; after glideTime about
        // 37% of the glide is left.
        for (var block = 0; block < blocks; block++) bends[block] = 1 + glide * MathF.Exp((float)-TimeOf(block) / glideTime);
        for (var i = 0; i < ratios.Length; i++)
        {
            var frequency = tone.Frequency * ratios[i];
            if (frequency > Highest) continue;
            // With a force of 0.5, the lowest partial at ratio 1 gets 0.5 of its level, and one at
            // ratio 3 gets 0.5^1.7, about 0.31. The cap keeps high partials from fading further
            // than ratio 7 does.
            var start = levels[i] * MathF.Pow(tone.Force, 1 + Softness * Math.Min(ratios[i] - 1, 6));
            var pace = Silence / (decays[i] * Stretch(tone));
            for (var block = 0; block < blocks; block++)
            {
                // Sines.Add reaches this strength at the end of the block, so the first block
                // rises from nothing to nearly full strength.
                strengths[block] = start * (float)(Math.Exp(-pace * TimeOf(block)) * Damped(tone, TimeOf(block)));
            }

            // Brings the wave down to zero within the last block, where a sudden stop would click.
            strengths[^1] = 0;
            Sines.Add(output, frequency, bends, strengths);
        }
    }

    /// <summary>Short strings and small bars ring less long than big ones.</summary>
    private float Stretch(Tone tone) => MathF.Pow(MiddleC / (float)tone.Frequency, lean);

    /// <summary>
    /// A release of 0 means that the end of the tone doesn't damp it, and it also keeps the
    /// division from being reached.
    /// </summary>
    private double Damped(Tone tone, double time) =>
        release == 0 || time < tone.Seconds ? 1 : Math.Exp(-Silence * (time - tone.Seconds) / release);
}

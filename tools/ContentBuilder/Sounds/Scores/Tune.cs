namespace Brenvale.ContentBuilder.Sounds.Scores;

/// <summary>
/// A line of music as it is written: "c5 - e5 . | c4+e4+g4 - f5,g5 e5!". Each word takes one unit of time; a dash holds the tone
/// before it, a point is silence, a comma shares a unit, a plus joins tones, and ! and ? are loud and soft. "d5/e5/g5" is another tone
/// in each variant of a sound.
/// </summary>
internal sealed class Tune
{
    private const float Plain = 0.7f;
    private const float Loud = 1;
    private const float Soft = 0.45f;
    private readonly List<Stroke> strokes = [];

    private Tune()
    {
    }

    public IReadOnlyList<Stroke> Strokes => strokes;

    /// <summary>In units.</summary>
    public double Length { get; private set; }

    /// <param name="unitsABar">How much must stand between two bar lines.</param>
    /// <param name="variant">Which of the tones between slashes are played; the last ones, if there are fewer.</param>
    /// <exception cref="FormatException">A bar is too short or too long.</exception>
    public static Tune Read(string text, double unitsABar, int variant = 0)
    {
        var tune = new Tune();
        var bars = text.Split('|');
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var start = tune.Length;
            foreach (var word in WordsOf(bars[bar])) tune.AddUnit(word.Split('/').Take(variant + 1).Last());
            var length = tune.Length - start;
            if (bars.Length == 1 || length == 0 || Math.Abs(length - unitsABar) < 0.001) continue;
            throw new FormatException($"bar {bar + 1} holds {length} units instead of {unitsABar}");
        }

        return tune;
    }

    public static int VariantsIn(string text) => WordsOf(text).Select(word => word.Split('/').Length).DefaultIfEmpty(1).Max();

    private static string[] WordsOf(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    private void AddUnit(string word)
    {
        var shares = word.Split(',');
        foreach (var share in shares) Add(share, 1.0 / shares.Length);
    }

    private void Add(string word, double length)
    {
        if (word == "-" && strokes.Count > 0) strokes[^1] = strokes[^1] with { Length = strokes[^1].Length + length };
        else if (word is not ("-" or ".")) strokes.Add(new Stroke(Length, length, word.TrimEnd('!', '?').Split('+'), ForceOf(word)));
        Length += length;
    }

    private static float ForceOf(string word) => word[^1] switch
    {
        '!' => Loud,
        '?' => Soft,
        _ => Plain,
    };

    /// <summary>Tones that begin together. Start and length are in units.</summary>
    internal sealed record Stroke(double Start, double Length, string[] Tones, float Force);
}

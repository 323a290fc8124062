/*
 * Turns the markup of a score into a list of timed tones. The constructor does all the work in a
 * fixed order: tempo, swing and bar first, then the sections with their chords, then the score
 * whose loop is measured from them, and at last the parts. Each part's tune is repeated through
 * the sections it plays in, and PlayStroke turns each stroke into entries. Positions are counted
 * in beats until TimeOf makes seconds of them. Music also gets small random shifts of time and
 * force.
 */
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Studio;
using Brenvale.Engine;

namespace Brenvale.ContentBuilder.Sounds.Scores;

/// <summary>Reads a score: a sound, or a piece of music that goes round and round.</summary>
internal sealed class ScoreReader
{
    /// <summary>
    /// In seconds, and the whole width of the spread: a stroke comes at most 3 ms early or late.
    /// </summary>
    private const double Looseness = 0.006;
    /// <summary>
    /// Also the whole width: the force is multiplied by 0.94 to 1.06.
    /// </summary>
    private const float Unevenness = 0.12f;

    // Players lean on the beginning of a bar.
    private const float FirstBeat = 1.1f;
    private readonly InstrumentBook book;
    private readonly Markup root;
    private readonly int variant;
    private readonly Random random;
    private readonly bool isMusic;
    private readonly double tempo;
    private readonly double swing;
    private readonly double beatsABar;
    private readonly float room;
    private readonly Score score;

    private ScoreReader(InstrumentBook book, Markup root, int variant)
    {
        (this.book, this.root, this.variant) = (book, root, variant);
        // The seed depends on the variant alone, so a score sounds the same on each build. One
        // more or one fewer draw shifts all that follow.
        random = new Random(variant + 1);
        isMusic = root.Name == "music";
        if (root.Name is not ("sound" or "music")) throw new RecipeException(root.Place, "a score is a <sound> or <music>");

        var values = ValuesOf(root);
        tempo = values.Number("tempo", 60);
        swing = values.Number("swing", 0.5f);
        beatsABar = values.Number("bar", 4);
        room = values.Number("room", isMusic ? 0.22f : 0.1f);
        // ReadSections needs beatsABar, and TimeOf below needs tempo and swing, so these are read
        // before.
        var sections = ReadSections(values);
        score = new Score
        {
            Hall = values.Number("hall", isMusic ? 1.8f : 0.5f),
            Loudness = values.Number("loudness", 0),
            Loop = isMusic ? TimeOf(sections.Sum(section => section.Length)) : 0,
        };
        // Has to stay behind the last read of the root's values, the ones for the score included.
        values.ExpectAllRead();
        foreach (var part in root.Children.Where(child => child.Name != "chords")) ReadPart(part, sections);
        // Parts are added one after another, so their entries only come into the order of time
        // here. Entries of equal time may change places.
        score.Entries.Sort((one, other) => one.Time.CompareTo(other.Time));
    }

    /// <exception cref="RecipeException">The score can't be played.</exception>
    public static Score Read(InstrumentBook book, Markup root, int variant = 0) => new ScoreReader(book, root, variant).score;

    /// <summary>How many recordings a score makes, which differ in the tones between slashes.</summary>
    public static int VariantsIn(Markup root) =>
        root.Children.Where(child => child.Name == "part").Select(part => Tune.VariantsIn(part["text"] ?? "")).DefaultIfEmpty(1).Max();

    /// <summary>
    /// Has a Random of its own, so reading values doesn't move the sequence that the tones draw
    /// from.
    /// </summary>
    private static Attributes ValuesOf(Markup element) => new(element, new Scope(), new Random(0));

    private List<Section> ReadSections(Attributes values)
    {
        var sections = new List<Section>();
        foreach (var name in values.Text("form", "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The longest "in" wins: section a1 takes chords for "a1" before those for "a", and
            // chords without "in" are the last resort.
            var chords = root.Children.Where(child => child.Name == "chords" && IsIn(child, name)).MaxBy(child => child["in"]?.Length ?? 0)
                ?? throw values.Wrong("form", $"names {name}, which has no chords");
            // A section starts where those before it end: after 4 bars of 4 beats, the second
            // starts at beat 16. A name that comes twice in the form gives two sections.
            sections.Add(new Section(name, sections.Sum(section => section.Length), beatsABar, ReadChords(chords)));
        }

        // Music takes the length of its loop from its sections, while a sound can do without them.
        if (isMusic && sections.Count == 0) throw values.Wrong("form", "should name the sections in their order");
        return sections;
    }

    private static List<Chord[]> ReadChords(Markup element)
    {
        var bars = (element["text"] ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // Empty bars are dropped, so a bar line at either end does no harm. "C G | Am" gives one
        // bar of two chords and one of a single chord.
        return [.. bars.Select(bar => bar.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(ReadChord).ToArray())];

        Chord ReadChord(string name) => Chord.Read(name) ?? throw new RecipeException(element.Place, $"nobody knows the chord {name}");
    }

    /// <summary>"a" stands for all sections whose names begin with it: a1, a2 and so on.</summary>
    private static bool IsIn(Markup element, string section) =>
        element["in"] is not { } names
            || names.Split(' ').Any(name => name.Length > 0 && section.StartsWith(name, StringComparison.Ordinal));

    private void ReadPart(Markup element, List<Section> sections)
    {
        if (element.Name != "part") throw new RecipeException(element.Place, $"a score holds <part> and <chords>, no <{element.Name}>");
        var values = ValuesOf(element);
        var part = new Part(
            book.Find(values.Text("play") ?? "") ?? throw values.Wrong("play", $"should name an instrument of {InstrumentBook.File}"),
            values.Number("unit", 1),
            values.Number("at", 0),
            values.Pair("volume", System.Numerics.Vector2.One),
            values.Number("pan", 0),
            values.Number("room", room),
            LowestOf(values),
            values.Number("strum", isMusic ? 0.012f : 0),
            values.Number("hold", 1));
        var tune = ReadTune(values, part.Unit);
        // IsIn takes "in" from the element itself; it is read here only so that ExpectAllRead
        // doesn't find it left over.
        _ = values.Text("in");
        values.ExpectAllRead();

        // Without sections the tune is played once, and the loop below has nothing to do.
        if (sections.Count == 0) PlayTune(values, part, tune, null, part.At);
        foreach (var section in sections.Where(section => IsIn(element, section.Name)))
        {
            // A tune of 8 units of half a beat starts at 0, 4, 8 and 12 in a section of 16 beats.
            // The small margin keeps rounding from starting one more at the very end. ReadTune
            // refuses an empty tune, which would never get on.
            for (var start = part.At; start < section.Length - 0.001; start += tune.Length * part.Unit)
                PlayTune(values, part, tune, section, start);
        }
    }

    private static int LowestOf(Attributes values)
    {
        var name = values.Text("from", "c3");
        return Pitch.TryRead(name, out var pitch) ? pitch : throw values.Wrong("from", "should be a pitch such as c3");
    }

    private Tune ReadTune(Attributes values, double unit)
    {
        try
        {
            // Bars are checked in units: 4 beats with a unit of half a beat make 8.
            var tune = Tune.Read(values.Text("text", ""), beatsABar / unit, variant);
            return tune.Length > 0 ? tune : throw values.Wrong("text", "should say what is played");
        }
        catch (FormatException error)
        {
            // Tune knows only its text, so its complaint is passed on as one about this element's
            // attribute.
            throw values.Wrong("text", ": " + error.Message);
        }
    }

    /// <param name="start">In beats, from the beginning of the section or, without one, of the sound.</param>
    private void PlayTune(Attributes values, Part part, Tune tune, Section? section, double start)
    {
        foreach (var stroke in tune.Strokes)
        {
            var beat = start + stroke.Start * part.Unit;
            var end = beat + stroke.Length * part.Unit;
            // Strokes are in the order of their starts, so the rest would lie beyond the section
            // too. One that begins in time may still ring past the end.
            if (section is not null && beat >= section.Length - 0.001) return;

            // The tones of a chord that is held over a change of harmony would clash with the next one.
            while (char.IsAsciiDigit(stroke.Tones[0][0]) && section?.NextChordInBar(beat) is { } change && change < end - 0.001)
            {
                // Over "C G" in a bar of 4 beats, a "1" held for the whole bar is struck at beat 0
                // on C and again at beat 2 on G. The stroke's first tone decides whether this is
                // done.
                PlayStroke(values, part, stroke, section, beat, change);
                beat = change;
            }

            PlayStroke(values, part, stroke, section, beat, end);
        }
    }

    /// <param name="beat">Its first beat, counted like <paramref name="end"/> from the beginning of the section.</param>
    private void PlayStroke(Attributes values, Part part, Tune.Stroke stroke, Section? section, double beat, double end)
    {
        var sectionStart = section?.Start ?? 0;
        var time = TimeOf(sectionStart + beat);
        // Swing makes the halves of a beat unequal, so the duration is the difference of two
        // times: at tempo 60 and swing 0.6 they last 0.6 and 0.4 seconds.
        var seconds = TimeOf(sectionStart + end) - time;
        // The volume moves from its first number to its second across the section; without a
        // section it stays at the first.
        var progress = section is null ? 0 : (float)(beat / section.Length);
        var volume = part.Volume.X + (part.Volume.Y - part.Volume.X) * progress;
        var isFirst = isMusic && beat % beatsABar < 0.001;
        var force = stroke.Force * (isFirst ? FirstBeat : 1) * Loosely(1, Unevenness);
        // The shift could put the very first stroke before the beginning, hence the lower bound of
        // 0.
        time = Math.Max(time + (isMusic ? Looseness * (random.NextDouble() - 0.5) : 0), 0);
        for (var i = 0; i < stroke.Tones.Length; i++)
        {
            var pitch = PitchOf(values, part, section, beat, stroke.Tones[i]);
            // A loud first beat can exceed 1, as 1 * 1.1 * 1.06 does, but a tone's force ends
            // there.
            var tone = new Tone(Pitch.ToFrequency(pitch), seconds * part.Hold, Math.Min(force, 1), random.Next());
            // Strum spreads a chord: at 0.012 its three tones begin 0, 12 and 24 ms after the
            // stroke.
            score.Entries.Add(new Score.Entry(time + i * part.Strum, part.Instrument, tone, new Spot(volume, part.Pan, part.Room)));
        }
    }

    private static int PitchOf(Attributes values, Part part, Section? section, double beat, string name)
    {
        // Names such as "c4" are tried first. A bare number is no name and counts within the chord
        // of that beat, so it needs a section.
        if (Pitch.TryRead(name, out var pitch)) return pitch;
        if (section is not null && int.TryParse(name, out var index) && index >= 0)
            return section.ChordAt(beat).PitchOf(index, part.Lowest);
        throw values.Wrong("text", $": nobody knows the tone {name}");
    }

    /// <summary>
    /// Sounds get the value unchanged, and nothing is drawn for them.
    /// </summary>
    private float Loosely(float value, float share) => isMusic ? value * (1 + share * (random.NextSingle() - 0.5f)) : value;

    /// <summary>With swing, the second half of each beat comes late.</summary>
    private double TimeOf(double beat)
    {
        // The margin lets a beat that rounding left at 2.99996 count as 3, not as the late end of
        // beat 2.
        var whole = Math.Floor(beat + 0.0001);
        var half = beat - whole;
        // Both branches meet at swing in the middle of the beat, and whole beats stay in place;
        // 0.5 leaves the time even.
        var swung = half < 0.5 ? half * 2 * swing : swing + (half - 0.5) * 2 * (1 - swing);
        return (whole + swung) * 60 / tempo;
    }

    /// <summary>What an element says of how its tune is played.</summary>
    private sealed record Part(
        Instrument Instrument, double Unit, double At, System.Numerics.Vector2 Volume, float Pan, float Room, int Lowest,
            float Strum, float Hold);
}

namespace Brenvale.ContentBuilder.Sounds.Scores;

/// <summary>A harmony: "C", "Am7", "D/F#".</summary>
/// <param name="Steps">The classes of its pitches.</param>
/// <param name="Bass">The class of the lowest one.</param>
internal sealed record Chord(int[] Steps, int Bass)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["9"] = [0, 2, 4, 10],
        ["maj9"] = [0, 2, 4, 11],
        ["m9"] = [0, 2, 3, 10],
        ["add9"] = [0, 2, 4, 7],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["m7b5"] = [0, 3, 6, 10],
    };

    /// <summary>Null when nobody knows it.</summary>
    public static Chord? Read(string text)
    {
        var slash = text.IndexOf('/');
        var name = slash < 0 ? text : text[..slash];
        var rootLength = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        if (name.Length == 0 || !Pitch.TryReadClass(name[..rootLength], out var root)) return null;
        if (!Kinds.TryGetValue(name[rootLength..], out var kind)) return null;
        var bass = root;
        if (slash >= 0 && !Pitch.TryReadClass(text[(slash + 1)..], out bass)) return null;
        return new Chord([.. kind.Select(step => root + step)], bass);
    }

    /// <summary>0 is the bass, 1 the lowest of the chord's pitches, 2 the next one up, and so on.</summary>
    /// <param name="lowest">No pitch lies below this one, which keeps the voices near each other from chord to chord.</param>
    public int PitchOf(int index, int lowest)
    {
        if (index == 0) return Pitch.AtOrAbove(lowest, Bass);
        var pitches = Steps.Select(step => Pitch.AtOrAbove(lowest, step)).Order().ToArray();
        return pitches[(index - 1) % pitches.Length] + (index - 1) / pitches.Length * 12;
    }
}

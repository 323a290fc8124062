namespace Brenvale.ContentBuilder.Sounds.Scores;

/// <summary>Pitches by the names that musicians give them; numbers count half tones, 60 is middle C.</summary>
internal static class Pitch
{
    private const int Octave = 12;
    private static readonly Dictionary<char, int> Steps =
        new() { ['c'] = 0, ['d'] = 2, ['e'] = 4, ['f'] = 5, ['g'] = 7, ['a'] = 9, ['b'] = 11 };

    /// <summary>"c4" is middle C; "f#5" and "bb3" are raised and lowered.</summary>
    public static bool TryRead(string text, out int pitch)
    {
        pitch = 0;
        if (text.Length < 2 || !char.IsAsciiDigit(text[^1]) || !TryReadClass(text[..^1], out var step)) return false;
        pitch = step + (text[^1] - '0' + 1) * Octave;
        return true;
    }

    /// <summary>A name without its octave, "c" or "Bb"; the result may lie just outside 0 to 11.</summary>
    public static bool TryReadClass(string text, out int step)
    {
        step = 0;
        if (text.Length is < 1 or > 2 || !Steps.TryGetValue(char.ToLowerInvariant(text[0]), out step)) return false;
        if (text.Length == 2 && text[1] is not ('#' or 'b')) return false;
        if (text.Length == 2) step += text[1] == '#' ? 1 : -1;
        return true;
    }

    /// <summary>The lowest pitch of a class that is not below another pitch.</summary>
    public static int AtOrAbove(int lowest, int step) => lowest + ((step - lowest) % Octave + Octave) % Octave;

    public static double ToFrequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / Octave);
}

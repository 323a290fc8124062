namespace Brenvale.ContentBuilder.Sounds.Scores;

/// <summary>A stretch of a piece of music with its own harmony.</summary>
/// <param name="Start">In beats from the beginning of the piece.</param>
internal sealed record Section(string Name, double Start, double BeatsABar, IReadOnlyList<Chord[]> Bars)
{
    public double Length => Bars.Count * BeatsABar;

    /// <param name="beat">Counted from the section's start.</param>
    public Chord ChordAt(double beat)
    {
        var bar = Bars[Math.Clamp((int)(beat / BeatsABar + 0.001), 0, Bars.Count - 1)];
        return bar[Math.Clamp((int)(beat % BeatsABar / BeatsABar * bar.Length + 0.001), 0, bar.Length - 1)];
    }

    /// <summary>The first whole beat of the next chord in the same bar; null on the last one.</summary>
    /// <param name="beat">Counted from the section's start.</param>
    public double? NextChordInBar(double beat)
    {
        var bar = (int)(beat / BeatsABar + 0.001);
        var chords = Bars[Math.Clamp(bar, 0, Bars.Count - 1)].Length;
        var next = (int)((beat / BeatsABar - bar) * chords + 0.001) + 1;
        return next < chords ? Math.Ceiling((bar + (double)next / chords) * BeatsABar - 0.001) : null;
    }
}

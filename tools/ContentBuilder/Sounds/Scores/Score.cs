using Brenvale.ContentBuilder.Sounds.Instruments;
using Brenvale.ContentBuilder.Sounds.Studio;

namespace Brenvale.ContentBuilder.Sounds.Scores;

/// <summary>Everything that is played in a piece, and the room in which it is.</summary>
internal sealed class Score
{
    public List<Entry> Entries { get; } = [];

    /// <summary>Seconds after which it starts over; 0 for a sound that ends.</summary>
    public double Loop { get; init; }

    /// <summary>Seconds until an echo is gone.</summary>
    public float Hall { get; init; }

    /// <summary>Decibels by which it is to be louder than others of its kind.</summary>
    public float Loudness { get; init; }

    /// <summary>One tone at its time.</summary>
    internal sealed record Entry(double Time, Instrument Instrument, Tone Tone, Spot Spot);
}

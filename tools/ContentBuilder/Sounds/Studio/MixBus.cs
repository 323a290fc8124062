namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Sums all notes into a dry signal and a reverb send.</summary>
internal sealed class MixBus
{
    /// <param name="seconds">About how long the playing takes.</param>
    public MixBus(double seconds)
    {
        Near.Resize((int)(seconds * Recording.Rate));
        Far.Resize(Near.Length);
    }

    public Recording Near { get; } = new();

    public Recording Far { get; } = new();

    public void Add(ReadOnlySpan<float> samples, double time, Spot spot)
    {
        Near.Add(samples, time, spot.Volume, spot.Pan);
        if (spot.Room > 0) Far.Add(samples, time, spot.Volume * spot.Room, spot.Pan);
    }
}

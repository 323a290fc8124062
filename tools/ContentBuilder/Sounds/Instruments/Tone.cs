namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>One tone that an instrument is to make.</summary>
/// <param name="Frequency">In Hertz.</param>
/// <param name="Seconds">How long a player holds it; it may go on ringing.</param>
/// <param name="Force">0 to 1.</param>
/// <param name="Seed">Two tones of different seeds differ a little, as under a hand.</param>
internal sealed record Tone(double Frequency, double Seconds, float Force, int Seed);

using Brenvale.ContentBuilder.Sounds.Scores;

namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>Plays a score in its room and brings it to the loudness that all sounds of its kind have.</summary>
internal static class Recorder
{
    // Music stays behind what the player does.
    private const float MusicLoudness = -24;
    private const float EffectLoudness = -18;
    private const double EffectWindow = 0.2;
    private const double Ringing = 10;
    private const float HighestPeak = 0.8f;
    private const float Inaudible = 0.0004f;
    private const int FadeSamples = 480;

    // By then everything has faded that sounded when the music started over.
    private const int Overlap = 6 * Recording.Rate;

    public static Take Record(Score score)
    {
        var desk = new MixBus(score.Entries[^1].Time + Ringing);
        foreach (var entry in score.Entries) entry.Instrument.Play(entry.Tone, entry.Time, entry.Spot, desk);
        var sound = desk.Near;
        sound.Add(Room.Echo(desk.Far, score.Hall), 0);

        if (score.Loop == 0) return new Take(Level(Trim(sound), EffectLoudness + score.Loudness, EffectWindow), 0);
        return new Take(Level(GoRound(sound, (int)Math.Round(score.Loop * Recording.Rate)), MusicLoudness + score.Loudness, score.Loop),
            Overlap);
    }

    /// <summary>The beginning is heard once out of silence and once more in the echo of the end; from there on it repeats.</summary>
    private static Recording GoRound(Recording sound, int loop)
    {
        var round = new Recording();
        round.Resize(loop + Overlap);
        for (var i = 0; i < sound.Length; i++)
        {
            for (var place = i; place < round.Length; place += loop)
            {
                round.Left[place] += sound.Left[i];
                round.Right[place] += sound.Right[i];
            }
        }

        return round;
    }

    private static Recording Trim(Recording sound)
    {
        var limit = Loudness.PeakOf(sound) * Inaudible;
        var end = sound.Length;
        while (end > FadeSamples && Math.Abs(sound.Left[end - 1]) < limit && Math.Abs(sound.Right[end - 1]) < limit) end--;
        sound.Resize(end);
        for (var i = 0; i < FadeSamples; i++)
        {
            var volume = (float)i / FadeSamples;
            sound.Left[end - 1 - i] *= volume;
            sound.Right[end - 1 - i] *= volume;
        }

        return sound;
    }

    private static Recording Level(Recording sound, float loudness, double window)
    {
        var volume = MathF.Pow(10, (loudness - new Loudness(sound).Loudest(window)) / 20);
        sound.Scale(Math.Min(volume, HighestPeak / Loudness.PeakOf(sound)));
        return sound;
    }
}

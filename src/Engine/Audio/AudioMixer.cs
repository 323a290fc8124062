namespace Brenvale.Engine;

/// <summary>
/// Mixes all audio sources. A host with an audio device pulls the samples on the audio thread, so that a slow frame
/// is never heard; without one, nobody asks, and sources keep their time all the same.
/// </summary>
public sealed class AudioMixer : AppPart
{
    /// <summary>Pairs of samples a second.</summary>
    public const int Rate = StoredSound.Rate;

    private const int MostSounds = 32;
    private const int RoomForFading = 16;
    private const int BlockSize = 512;
    private const float FadeStep = 1f / 1200;
    private const float SoftFrom = 0.7f;
    private readonly Voice[] voices = [.. Enumerable.Range(0, MostSounds + RoomForFading).Select(_ => new Voice())];
    private readonly float[] own = new float[BlockSize];
    private readonly Lock gate = new();
    private float level = 1;
    private int turns;

    /// <summary>Raised with each source that begins to play.</summary>
    public Signal<AudioSource> Started { get; } = new();

    /// <summary>Pauses all audio, as while the window is minimised.</summary>
    public bool IsHeld { get; set; }

    /// <summary>
    /// The next samples for the audio device, as pairs of left and right. May be called from any thread; allocates nothing.
    /// </summary>
    public void Mix(Span<float> stereo)
    {
        for (; stereo.Length > BlockSize; stereo = stereo[BlockSize..]) MixBlock(stereo[..BlockSize]);
        MixBlock(stereo);
    }

    /// <param name="position">In seconds; below 0 the sound begins later.</param>
    internal void Start(AudioSource source, StoredSound sound, double position)
    {
        lock (gate) FindFree()?.Begin(source, sound, (long)(position * Rate), ++turns);
        Started.Raise(source);
    }

    /// <summary>Takes over the source's volume and whether it loops.</summary>
    internal void Adjust(AudioSource source)
    {
        lock (gate) FindOf(source)?.Follow(source);
    }

    internal void Stop(AudioSource source)
    {
        lock (gate) FindOf(source)?.Leave();
    }

    private void MixBlock(Span<float> stereo)
    {
        stereo.Clear();
        if (IsHeld && level == 0) return;
        lock (gate)
        {
            foreach (var voice in voices)
            {
                if (voice.IsHeard) voice.AddTo(stereo, own);
            }
        }

        for (var i = 0; i < stereo.Length; i++)
        {
            level += Math.Clamp((IsHeld ? 0 : 1) - level, -FadeStep, FadeStep);
            stereo[i] = Soften(stereo[i]) * level;
        }
    }

    /// <summary>A soft limiter, so that many sounds together never clip.</summary>
    private static float Soften(float sample)
    {
        var above = Math.Abs(sample) - SoftFrom;
        if (above <= 0) return sample;
        return Math.Sign(sample) * (SoftFrom + (1 - SoftFrom) * MathF.Tanh(above / (1 - SoftFrom)));
    }

    private Voice? FindOf(AudioSource source)
    {
        foreach (var voice in voices)
        {
            if (ReferenceEquals(voice.Owner, source)) return voice;
        }

        return null;
    }

    /// <summary>With too many voices, the oldest one that does not loop is dropped.</summary>
    private Voice? FindFree()
    {
        Voice? oldest = null;
        var count = 0;
        foreach (var voice in voices)
        {
            if (voice.Owner is null) continue;
            count++;
            if (!voice.Loops && (oldest is null || voice.Turn < oldest.Turn)) oldest = voice;
        }

        if (count >= MostSounds) oldest?.Leave();
        return Array.Find(voices, static voice => !voice.IsHeard) ?? Array.Find(voices, static voice => voice.Owner is null);
    }
}

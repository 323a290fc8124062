namespace Brenvale.Engine;

/// <summary>One sound on its way to the audio device. The mixer guards it against use by two threads.</summary>
internal sealed class Voice
{
    // A sound that is cut off, or begins in its middle, would click without a short fade.
    private const float ShortestFade = 240;
    private readonly SoundReader reader = new();
    private int delay;
    private bool hasSounded;
    private float gain;
    private float volume;
    private float fadeStep;

    /// <summary>The source that controls it; null while it fades out.</summary>
    public AudioSource? Owner { get; private set; }

    public bool IsHeard { get; private set; }

    public bool Loops { get; private set; }

    /// <summary>Counts up from one sound to the next.</summary>
    public int Turn { get; private set; }

    /// <param name="position">In samples; below 0 the sound begins later.</param>
    public void Begin(AudioSource owner, StoredSound sound, long position, int turn)
    {
        Owner = owner;
        Turn = turn;
        IsHeard = true;
        hasSounded = false;
        delay = (int)Math.Max(-position, 0);
        gain = position > 0 ? 0 : owner.Loudness;
        fadeStep = 1 / Math.Max(owner.FadeTime * AudioMixer.Rate, ShortestFade);
        reader.Open(sound, sound.Wrap(position));
        Follow(owner);
    }

    /// <summary>Takes over what may change while it sounds.</summary>
    public void Follow(AudioSource source) => (volume, Loops) = (source.Loudness, source.Loops);

    /// <summary>Fades out, if it has begun at all.</summary>
    public void Leave()
    {
        (Owner, volume) = (null, 0);
        if (!hasSounded) End();
    }

    /// <param name="stereo">The sum of all voices.</param>
    /// <param name="own">A scratch buffer for this voice.</param>
    public void AddTo(Span<float> stereo, Span<float> own)
    {
        var silence = Math.Min(delay, stereo.Length / 2);
        delay -= silence;
        stereo = stereo[(silence * 2)..];
        var count = reader.Read(own[..stereo.Length], Loops);
        hasSounded |= count > 0;
        for (var i = 0; i < count * 2; i += 2)
        {
            gain += Math.Clamp(volume - gain, -fadeStep, fadeStep);
            stereo[i] += own[i] * gain;
            stereo[i + 1] += own[i + 1] * gain;
        }

        var isOver = count * 2 < stereo.Length || (Owner is null && gain == 0);
        if (isOver) End();
    }

    // An idle voice must not keep its sound: a track of music takes megabytes.
    private void End()
    {
        (Owner, IsHeard) = (null, false);
        reader.Open(StoredSound.Silence, 0);
    }
}

namespace Brenvale.Engine;

/// <summary>
/// Plays one clip at a time; without a clip it plays silence. How far it is follows from the clock alone, so that a game
/// without an audio device behaves the same.
/// </summary>
public sealed class AudioSource : Component
{
    private double start;
    private double pausedAt;
    private bool isOn;
    private SoundReader? listener;

    public AudioClip? Clip
    {
        get;
        set
        {
            if (ReferenceEquals(field, value)) return;
            Stop();
            field = value;
        }
    }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            Adjust();
        }
    } = 1;

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            Adjust();
        }
    }

    /// <summary>Starts over at the end.</summary>
    public bool Loops
    {
        get;
        set
        {
            // The current loop becomes the last one, so its time is counted from its own start.
            if (isOn) start = Now - (double)Sound.Wrap(Samples) / AudioMixer.Rate;
            field = value;
            Adjust();
        }
    }

    /// <summary>Seconds from the clip's start; set while it doesn't play, it is where <see cref="Play"/> begins.</summary>
    public double Position
    {
        get => isOn ? Now - start : pausedAt;
        set => pausedAt = value;
    }

    /// <summary>Seconds in which it fades out when it is stopped, and in when it goes on. It never clicks, even with 0.</summary>
    public float FadeTime { get; set; }

    /// <summary>Begins as soon as its object is active.</summary>
    public bool PlaysOnWake { get; set; }

    /// <summary>True from the call that started it, also while a delay runs, until the clip's end.</summary>
    public bool IsPlaying => isOn && (Loops || Now - start < (Clip.OrNone()?.Length ?? 0));

    internal float Loudness => IsMuted ? 0 : Math.Clamp(Volume, 0, 1);

    private static double Now => App.Current.Clock.ExactRealTime;

    private static AudioMixer Mixer => App.Current.Get<AudioMixer>();

    private StoredSound Sound => Clip.OrNone()?.Sound ?? StoredSound.Silence;

    private long Samples => (long)((Now - start) * AudioMixer.Rate);

    /// <summary>Begins, or goes on after a pause.</summary>
    public void Play() => PlayFrom(pausedAt);

    public void PlayLater(float seconds) => PlayFrom(-seconds);

    public void Pause()
    {
        if (!IsPlaying) return;
        var position = Now - start;
        Stop();
        pausedAt = position;
    }

    public void Stop()
    {
        pausedAt = 0;
        if (!isOn) return;
        isOn = false;
        Mixer.Stop(this);
    }

    /// <summary>The latest samples of the left channel, for lip sync.</summary>
    public void GetOutput(Span<float> samples)
    {
        samples.Clear();
        if (!IsPlaying) return;
        var begin = Samples - samples.Length;
        var silence = (int)Math.Clamp(-begin, 0, samples.Length);
        listener ??= new SoundReader();
        listener.Open(Sound, Sound.Wrap(begin));
        Span<float> pair = stackalloc float[2];
        for (var i = silence; i < samples.Length && listener.Read(pair, Loops) > 0; i++) samples[i] = pair[0] * Loudness;
    }

    protected internal override void OnEnabled()
    {
        if (PlaysOnWake) Play();
    }

    protected internal override void OnDisabled() => Stop();

    private void PlayFrom(double position)
    {
        if (!IsRunning) return;
        Stop();
        (isOn, start) = (true, Now - position);
        if (Clip != null) Mixer.Start(this, Sound, position);
    }

    private void Adjust()
    {
        if (isOn) Mixer.Adjust(this);
    }
}

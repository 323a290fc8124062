namespace Brenvale.Engine;

/// <summary>Plays one clip at a time. Without a clip it plays silence.</summary>
public sealed class AudioSource : Component
{
    public AudioClip? Clip;

    /// <summary>0 to 1.</summary>
    public float Volume = 1;

    public bool IsMuted;

    /// <summary>Starts over at the end.</summary>
    public bool Loops;

    /// <summary>Begins as soon as its object is active.</summary>
    public bool PlaysOnWake;

    public bool IsPlaying { get; private set; }

    /// <summary>Begins, or goes on after a pause.</summary>
    public void Play() => IsPlaying = true;

    public void Pause() => IsPlaying = false;

    public void Stop() => IsPlaying = false;

    protected internal override void OnEnabled()
    {
        if (PlaysOnWake) Play();
    }

    protected internal override void OnDisabled() => Stop();
}

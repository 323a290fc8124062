namespace Brenvale.Engine;

/// <summary>
/// Plays a film from the frame on in which it gets one. It always comes to an end: <see cref="Ended"/> or <see cref="Failed"/> is raised
/// once.
/// </summary>
public sealed class FilmPlayer : Component
{
    private Film? clip;
    private FilmFrames? reel;
    private float time;
    private bool hasBegun;
    private bool isOver;

    /// <summary>Raised when the first frame is there.</summary>
    public Signal<FilmPlayer> Prepared { get; } = new();

    public Signal<FilmPlayer> Ended { get; } = new();

    /// <summary>Raised with what is wrong with the film.</summary>
    public Signal<FilmPlayer, string> Failed { get; } = new();

    /// <summary>Begins again with every film that it gets.</summary>
    [NotStored]
    public Film? Clip
    {
        get => clip;
        set
        {
            Stop();
            clip = value;
        }
    }

    public bool IsMuted { get; set; }

    /// <summary>What is seen now; null before the first frame.</summary>
    public Texture? Picture => hasBegun ? reel?.Picture : null;

    /// <summary>Releases the film.</summary>
    public void Stop()
    {
        reel?.Dispose();
        clip = null;
        reel = null;
        time = 0;
        hasBegun = false;
        isOver = false;
        Get<AudioSource>()?.Stop();
    }

    protected internal override void OnFrame()
    {
        if (clip is null || isOver) return;
        if (hasBegun) GoOn(reel!);
        else Begin(clip);
    }

    protected internal override void OnDestroyed() => Stop();

    private void Begin(Film film)
    {
        reel ??= FilmFrames.Open(film);
        if (reel is { IsReady: false }) return;
        if (reel is null || !reel.TryAdvance(0))
        {
            Fail(film);
            return;
        }

        hasBegun = true;
        PlaySound(film);
        Prepared.Raise(this);
    }

    private void GoOn(FilmFrames running)
    {
        time += App.Current.Clock.UnscaledFrameTime;
        if (time < running.ShownUntil) return;
        if (!running.IsOver)
        {
            if (!running.TryAdvance(time)) Fail(clip!);
            return;
        }

        isOver = true;
        Ended.Raise(this);
    }

    private void Fail(Film film)
    {
        isOver = true;
        Failed.Raise(this, $"The film {film.Name} is damaged.");
    }

    private void PlaySound(Film film)
    {
        if (IsMuted || film.Sound is null) return;
        var source = Owner.GetOrAdd<AudioSource>();
        source.Clip = film.Sound;
        source.Play();
    }
}

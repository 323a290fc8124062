/*
 * While playing, adds the clock's scaled frame time to one shared time and has every track pose
 * its target for it.
 */
namespace Brenvale.Engine;

/// <summary>Moves objects, above all cameras, along paths through a scene.</summary>
public sealed class Timeline : Component
{
    public List<TimelineTrack> Tracks = [];
    public bool Loops = true;

    public float Time { get; private set; }

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        IsPlaying = true;
        Apply();
    }

    /// <summary>Stops and rewinds.</summary>
    public void Stop() => (IsPlaying, Time) = (false, 0);

    protected internal override void OnFrame()
    {
        if (!IsPlaying) return;
        var length = 0f;
        foreach (var track in Tracks) length = Math.Max(length, track.Length);
        Time += App.Current.Clock.FrameTime;
        // With a length of 4, a time of 4.5 wraps to 0.5 when looping, else holds at 4 and stops.
        // Zero length stops too, which keeps NaN out of Time.
        if (Time >= length) (Time, IsPlaying) = Loops && length > 0 ? (Time % length, true) : (length, false);
        Apply();
    }

    private void Apply()
    {
        foreach (var track in Tracks) track.Apply(Time);
    }
}

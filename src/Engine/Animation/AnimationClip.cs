namespace Brenvale.Engine;

/// <summary>Keyframed tracks that play together.</summary>
[Data]
public sealed class AnimationClip
{
    public string Name { get; set; } = "";

    /// <summary>Seconds; 0 takes the longest track's.</summary>
    public float Length { get; set; }

    public bool Loops { get; set; }

    public List<ClipTrack> Tracks { get; set; } = [];

    public List<ClipEvent> Events { get; set; } = [];

    public float Seconds => Length > 0 ? Length : Tracks.Select(track => track.Length).DefaultIfEmpty(0).Max();
}

namespace Brenvale.Engine;

/// <summary>A named state of an animator: a clip, its speed, and what follows.</summary>
[Data]
public sealed class AnimatorState
{
    public string Name { get; set; } = "";

    public int Layer { get; set; }

    public AnimationClip Clip { get; set; } = new();

    public float Speed { get; set; } = 1;

    /// <summary>The state that follows by itself when the clip has ended.</summary>
    public string Next { get; set; } = "";

    public List<StateBehaviour> Behaviours { get; set; } = [];
}

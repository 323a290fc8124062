using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The state of a gesture. The instance is reused: copy what you want to keep.</summary>
public sealed class Gesture
{
    public GesturePhase Phase { get; internal set; }

    /// <summary>The middle of all fingers, in pixels from the lower left.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 StartPosition { get; internal set; }

    /// <summary>The movement since the last call, in pixels.</summary>
    public Vector2 Movement { get; internal set; }

    public Vector2 TotalMovement => Position - StartPosition;

    /// <summary>How much farther apart the fingers are than at the last call, in pixels.</summary>
    public float GapChange { get; internal set; }

    /// <summary>What lay under the start: something in a canvas, else a box of the scene, else null.</summary>
    public SceneObject? StartObject { get; internal set; }
}

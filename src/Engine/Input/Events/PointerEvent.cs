using System.Numerics;

namespace Brenvale.Engine;

/// <summary>What the pointer does, as handlers see it. It changes from frame to frame: copy what you want to keep.</summary>
public sealed class PointerEvent
{
    /// <summary>Pixels from the lower left.</summary>
    public Vector2 Position { get; set; }

    /// <summary>The movement since the last frame, in pixels.</summary>
    public Vector2 Movement { get; set; }

    /// <summary>Where the press began.</summary>
    public Vector2 StartPosition { get; set; }

    /// <summary>Notches of the wheel, away from the player is positive.</summary>
    public float Wheel { get; set; }

    /// <summary>The front object under the pointer.</summary>
    public SceneObject? Hit { get; set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The object that gets the whole drag.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>Set by <see cref="IPrepareDrag"/> handlers that follow the smallest movement.</summary>
    public bool DragsAtOnce { get; set; }

    /// <summary>Set by handlers that have used up the press, so that its release is no click.</summary>
    public bool IsNoClick { get; set; }

    /// <summary>Set by a handler that leaves the event to the next object above it.</summary>
    public bool IsPassedOn { get; set; }
}

using System.Numerics;

namespace Brenvale.Engine;

/// <summary>One frame of raw device input. Positions are pixels from the lower left.</summary>
public record struct RawInput
{
    public Vector2 Pointer;
    public bool LeftButton;
    public bool RightButton;
    public bool MiddleButton;

    /// <summary>Notches, away from the player is positive.</summary>
    public float Wheel;

    /// <summary>Keys held down.</summary>
    public KeySet Keys;

    /// <summary>Characters typed since the last frame.</summary>
    public string? Typed;
}

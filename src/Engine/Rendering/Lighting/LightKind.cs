namespace Brenvale.Engine;

/// <summary>The type of a light.</summary>
public enum LightKind
{
    /// <summary>Directional, along its object's forward axis.</summary>
    Directional,

    /// <summary>From its object's place to all sides.</summary>
    Point,
}

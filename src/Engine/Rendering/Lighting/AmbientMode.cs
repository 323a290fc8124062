namespace Brenvale.Engine;

/// <summary>How the ambient light is coloured.</summary>
public enum AmbientMode
{
    /// <summary>The same colour from everywhere.</summary>
    Flat,

    /// <summary>One colour from above, one from the sides, one from below.</summary>
    ThreeColor,
}

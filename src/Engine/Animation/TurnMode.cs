namespace Brenvale.Engine;

/// <summary>Which way a rotation takes.</summary>
public enum TurnMode
{
    /// <summary>The shorter way to the given angles.</summary>
    Shortest,

    /// <summary>Through every degree to the given angles, also past a full turn.</summary>
    Through,

    /// <summary>By these angles from where it stands.</summary>
    By,
}

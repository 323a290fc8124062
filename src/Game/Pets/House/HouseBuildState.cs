namespace Brenvale.Game.Pets;

/// <summary>How far the player is with a model of the small house. The server decides it.</summary>
public enum HouseBuildState
{
    None = 0,

    /// <summary>Made, so it can be placed.</summary>
    Synthesized = 1,

    /// <summary>There is a plan, but something is missing to make it.</summary>
    Drawing = 2,
    NotDrawing = 3,

    /// <summary>Can be made now.</summary>
    CanSynthesized = 4,
}

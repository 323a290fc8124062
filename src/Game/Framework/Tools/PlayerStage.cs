namespace Brenvale.Game.Framework;

/// <summary>How far a prepared player has come, for tests and for <c>./play --player</c>.</summary>
public enum PlayerStage
{
    /// <summary>Has never started the game.</summary>
    New,

    /// <summary>Has finished the first city and owns a little of the common goods.</summary>
    FirstCity,

    /// <summary>Has come far, has every feature unlocked and owns plenty of everything.</summary>
    Rich,

    /// <summary>Has played for a hundred days: both worlds are nearly finished, and every event that runs is half done.</summary>
    Veteran,
}

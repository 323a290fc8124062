namespace Brenvale.Game.Pets;

/// <summary>How the drawing of a house model is unlocked.</summary>
public enum HouseBuildUnlockType
{
    None = 0,
    Free = 1,
    Token = 2,
}

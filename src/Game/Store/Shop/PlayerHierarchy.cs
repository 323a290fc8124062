namespace Brenvale.Game.Store;

/// <summary>How much a player spends; a paying player stands two above the tier of the products bought.</summary>
public enum PlayerHierarchy
{
    None = 0,
    New = 1,
    Ad = 2,
    IceBreaking = 3,
    Small = 4,
    MediumAndSmall = 5,
    Medium = 6,
    LargeAndMedium = 7,
    Large = 8,
}

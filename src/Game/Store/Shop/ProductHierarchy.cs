namespace Brenvale.Game.Store;

/// <summary>The price tiers of the products.</summary>
public enum ProductHierarchy
{
    None = 0,
    IceBreaking = 1,
    Small = 2,
    MediumAndSmall = 3,
    Medium = 4,
    LargeAndMedium = 5,
    Large = 6,
}

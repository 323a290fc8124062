namespace Brenvale.Game.Pets;

/// <summary>How rare a pet is.</summary>
public enum PetRarityLevel
{
    None = -1,
    R = 0,
    SR = 1,
    SSR = 2,
    SP = 3,
}

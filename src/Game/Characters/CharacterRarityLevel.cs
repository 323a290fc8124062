namespace Brenvale.Game.Characters;

/// <summary>How rare a character is.</summary>
public enum CharacterRarityLevel
{
    None = -1,
    R = 0,
    SR = 1,
    SSR = 2,
    SP = 3,
}

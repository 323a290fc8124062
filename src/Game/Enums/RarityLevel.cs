namespace Brenvale.Game.Enums;

/// <summary>How rare a level or a kit is.</summary>
public enum RarityLevel
{
    None = -1,
    R = 0,
    SR = 1,
    SSR = 2,
    SP = 3,
}

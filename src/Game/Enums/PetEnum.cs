namespace Brenvale.Game.Enums;

/// <summary>The pets; their pictures use the names.</summary>
public enum PetEnum
{
    None = 0,
    PNCM = 1,
    CangShu = 2,
    JingLing = 3,
    KeJi = 4,
}

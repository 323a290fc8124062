namespace Brenvale.Game.Pets;

/// <summary>Whose decorations are listed.</summary>
public enum DecorateListType
{
    None = 0,
    PetHome = 1,
    SmallHouse = 2,
}

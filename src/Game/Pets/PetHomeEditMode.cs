namespace Brenvale.Game.Pets;

/// <summary>What the player is placing on the pet island.</summary>
public enum PetHomeEditMode
{
    None = 0,
    Pet = 1,
    Build = 2,
}

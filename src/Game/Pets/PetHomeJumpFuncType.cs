namespace Brenvale.Game.Pets;

/// <summary>The feature to return to from the pet island.</summary>
public enum PetHomeJumpFuncType
{
    None = 0,
    Festival = 1,
}

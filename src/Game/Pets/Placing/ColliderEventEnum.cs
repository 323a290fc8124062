namespace Brenvale.Game.Pets;

/// <summary>What a tap on the pet island hits.</summary>
public enum ColliderEventEnum
{
    None = 0,
    PetFlag = 1,
    BuildFlag = 2,
    Pet = 3,
    AreanFlag = 4, // the sign of an area
    Box = 5,
    Decorate = 6,
}

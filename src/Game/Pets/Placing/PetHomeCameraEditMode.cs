namespace Brenvale.Game.Pets;

/// <summary>What a drag does on the pet island.</summary>
public enum PetHomeCameraEditMode
{
    None = 0,
    Rotate = 1, // turns the camera
    Move = 2, // moves a decoration
}

namespace Brenvale.Game.Pets;

/// <summary>What the camera has to know while pieces are placed, on the island and in the small house.</summary>
public sealed partial class PetHomeManager
{
    /// <summary>What a one-finger drag does: turn the camera, or move it.</summary>
    public PetHomeCameraEditMode CameraEditModel { get; set; } = PetHomeCameraEditMode.Rotate;

    /// <summary>The player drags a control of the selected piece, which must not turn the camera.</summary>
    public bool IsMoveBtnDown { get; set; }
}

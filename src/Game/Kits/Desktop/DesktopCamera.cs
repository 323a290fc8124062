using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for a phone's camera. A desktop has none, unless a picture is set that the camera pretends to see.</summary>
public sealed class DesktopCamera : AppPart
{
    /// <summary>The path of a picture; empty for no camera.</summary>
    public string StandInPicture { get; set; } = "";

    /// <summary>Degrees by which the picture must be turned to stand upright.</summary>
    public float Rotation { get; set; }

    /// <summary>The live picture, which the caller destroys; none without a camera.</summary>
    public Texture? Open() => StandInPicture == "" ? null : Resources.Load<Sprite>(StandInPicture).OrNone()?.ToTexture();
}

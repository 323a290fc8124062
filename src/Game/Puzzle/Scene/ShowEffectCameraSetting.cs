using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Gives a finished model's show a camera pose of its own.</summary>
public sealed class ShowEffectCameraSetting : Component
{
    /// <summary>The field of view in degrees; 0 leaves the camera as it is.</summary>
    public float CameraViewSize;
    public Vector3 CameraPos;
    public Vector3 CameraRotate;

    internal void ApplyTo(Camera? camera)
    {
        if (camera == null || CameraViewSize <= 0) return;
        (camera.Owner.LocalPosition, camera.Owner.LocalAngles, camera.FieldOfView) = (CameraPos, CameraRotate, CameraViewSize);
    }
}

using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A camera that one finger turns around a pet. It stands still until it is given a target.</summary>
public sealed class CameraControl : OrbitCamera
{
    private const float ExtraDistance = 2;

    public void SetTargetInfo(SceneObject? targetTransform)
    {
        if (targetTransform == null) return;
        Target = targetTransform;
        StartOrbit(Vector3.Distance(Owner.Position, Target.Position) + ExtraDistance, Owner.WorldAngles);
        Orbit.Place(PanOffset, 0);
        CanControl = true;
        if (CameraCam != null) CameraCam.IsOrthographic = false;
    }

    private void OnDrag(Gesture gesture)
    {
        if (Input.AcceptDrag(gesture) && !Input.AreDragsPaused) Orbit.Drag(gesture.Movement);
    }
}

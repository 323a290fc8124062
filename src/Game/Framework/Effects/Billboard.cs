using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Turns its object to face the camera.</summary>
public sealed class Billboard : Component
{
    /// <summary>Turns about the vertical only.</summary>
    public bool LockYAxis;

    /// <summary>The camera to face instead of the main camera.</summary>
    public Camera? OverrideTargetCamera;

    protected override void OnBeforeDrawn(Camera camera)
    {
        if ((OverrideTargetCamera.OrNone() ?? Camera.Main) is not { } viewer) return;
        var eye = viewer.Owner;
        Owner.Rotation = LockYAxis ? Angles.Looking((Owner.Position - eye.Position) with { Y = 0 }, Vector3.UnitY) : eye.Rotation;
    }
}

using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What a scene sets of an <see cref="OrbitCamera"/>: its target, limits and allowed gestures.</summary>
public abstract class OrbitSettings : Component
{
    public SceneObject? target;

    /// <summary>The frame that is carried around the orbit; the camera's own object unless the view may be panned.</summary>
    public SceneObject? camOrigin;
    public Camera? cameraCam;

    /// <summary>The centre of quarter turns and of the zoomed view.</summary>
    [NotStored]
    public SceneObject? aroundTarget;
    public float minDistance;
    public float maxDistance = 30;
    public bool clampYawAngle;
    public float minYaw = -75;
    public float maxYaw = 75;
    public bool clampPitchAngle = true;
    public float minPitch = 5;
    public float maxPitch = 60;
    public bool smoothMotion = true;
    public bool smoothPanning = true;
    public bool allowPinchZoom = true;
    public bool allowPanning;
    public bool invertPanningDirections;
    public bool OnlyRotateWhenDragStartsOnObject;
    public bool autoRotate;

    /// <summary>Gestures may orbit; without it the camera makes quarter turns.</summary>
    public bool canControl;

    /// <summary>Blocks all gestures.</summary>
    public bool StopDrage;

    /// <summary>Two fingers pan the view: the photo mode of the result screens.</summary>
    public bool CanDoubleRefersToMobile;

    /// <summary>How much faster than usual quarter turns run.</summary>
    public float AccelerareRotate = 0.001f;
    public bool HaveCameraLimitPos;

    /// <summary>
    /// How far <see cref="SidewaysMoves.MoveCamera"/> may go: the two sideways limits, then the two upright ones, each pair in any order.
    /// </summary>
    public Vector4 MoveLimits;
}

using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>What a scene sets of an <see cref="OrbitCamera"/>: its target, limits and allowed gestures.</summary>
public abstract class OrbitSettings : Component
{
    public SceneObject? Target;

    /// <summary>The frame that is carried around the orbit; the camera's own object unless the view may be panned.</summary>
    public SceneObject? CamOrigin;
    public Camera? CameraCam;

    /// <summary>The centre of quarter turns and of the zoomed view.</summary>
    [NotStored]
    public SceneObject? AroundTarget;
    public float MinDistance;
    public float MaxDistance = 30;
    public bool ClampYawAngle;
    public float MinYaw = -75;
    public float MaxYaw = 75;
    public float MinPitch = 5;
    public float MaxPitch = 60;
    public bool AllowPanning;
    public bool InvertPanningDirections;
    public bool OnlyRotateWhenDragStartsOnObject;
    public bool AutoRotates;

    /// <summary>Gestures may orbit; without it the camera makes quarter turns.</summary>
    public bool CanControl;

    /// <summary>Two fingers pan the view: the photo mode of the result screens.</summary>
    public bool CanDoubleRefersToMobile;

    /// <summary>How much faster than usual quarter turns run.</summary>
    public float RotateAcceleration = 0.001f;
    public bool HaveCameraLimitPos;

    /// <summary>
    /// How far <see cref="SidewaysMoves.MoveCamera"/> may go: the two sideways limits, then the two upright ones, each pair in any order.
    /// </summary>
    public Vector4 MoveLimits;
}

using System.Collections;
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// What gestures do with a camera: an orbit around a target while the player has control, and otherwise quarter turns, the zoomed
/// view and sideways moves.
/// </summary>
public abstract class OrbitCamera : OrbitSettings
{
    protected const float IdleSeconds = 2;
    private SceneObject? separateOrigin;

    public Signal Turned { get; } = new();
    public Signal Turning { get; } = new();

    /// <summary>
    /// Raised with true when the zoomed view begins and with false when it has ended, and with the seconds of the switch.
    /// </summary>
    public Signal<bool, float> ZoomSwitched { get; } = new();

    /// <summary>Raised when two fingers begin to move the zoomed view.</summary>
    public Signal ZoomMoved { get; } = new();

    protected OrbitCamera()
    {
        Orbit = new Orbit(this);
        Turn = new QuarterTurn(this);
        Zoom = new AssemblyZoom(this);
        Input = new OrbitInput(this);
    }

    public float Distance => Orbit.Now.Distance;

    public float Yaw => Orbit.Now.Yaw;

    public float Pitch => Orbit.Now.Pitch;

    public Vector3 PanOffset => Orbit.Now.Pan;

    [NotStored]
    public float IdealDistance
    {
        get => Orbit.Ideal.Distance;
        set => Orbit.Ideal.Distance = Math.Clamp(value, MinDistance, MaxDistance);
    }

    [NotStored]
    public float IdealYaw
    {
        get => Orbit.Ideal.Yaw;
        set => Orbit.Ideal.Yaw = ClampYawAngle ? Math.Clamp(value % 360, MinYaw, MaxYaw) : value;
    }

    [NotStored]
    public float IdealPitch
    {
        get => Orbit.Ideal.Pitch;
        set => Orbit.Ideal.Pitch = Math.Clamp(value, MinPitch, MaxPitch);
    }

    internal Orbit Orbit { get; }

    internal OrbitInput Input { get; }

    internal QuarterTurn Turn { get; }

    internal AssemblyZoom Zoom { get; }

    /// <summary>The pose at creation.</summary>
    internal Pose StartPose { get; private set; }

    /// <summary>The pose for the current facing, neither zoomed nor moved.</summary>
    internal Pose RestPose { get; set; }

    /// <summary>An origin apart from the camera, which lets it keep a pan.</summary>
    internal SceneObject SeparateOrigin => separateOrigin.OrNone() ?? (separateOrigin = NewOrigin());

    /// <summary>Quarter turns and sideways moves work, and orbiting does not.</summary>
    internal abstract bool IsAssemblyView { get; }

    /// <summary>Places the camera in front of a stage.</summary>
    public virtual void FaceStage(Vector3 pos, Vector3 rotate, SceneObject targetTrans)
    {
        StopAssemblyMoves();
        (Owner.LocalPosition, Owner.LocalAngles, AroundTarget) = (pos, rotate, targetTrans);
        RestPose = Pose.Of(Owner);
        if (CameraCam == null) return;
        CameraCam.OrthographicSize = Zoom.NormalSize = targetTrans.Get<PuzzleComponentController>()?.CameraSize
            ?? CameraCam.OrthographicSize;
    }

    /// <summary>Starts a quarter turn; false when it is refused because the camera is busy or has nothing to turn around.</summary>
    public bool StartTurn(bool isLeft)
    {
        if (Turn.IsRunning || !Zoom.IsSettled || !IsAssemblyView || AroundTarget == null) return false;
        Turn.Start(isLeft);
        return true;
    }

    public bool IsTurning() => Turn.IsRunning;

    public void SetTurnSpeed(float fAccelerareRotate) => RotateAcceleration = fAccelerareRotate;

    /// <summary>Leaves the zoomed view.</summary>
    public void LeaveZoom() => Zoom.Return();

    /// <summary>True when no switch to or from the zoomed view runs, and its fingers have left the screen.</summary>
    public bool IsZoomSettled() => Zoom.IsSettled;

    /// <summary>Enters the photo mode.</summary>
    public void EnterPhotoMode()
    {
        CamOrigin = SeparateOrigin;
        Pose.Of(Owner).ApplyTo(CamOrigin);
        CanDoubleRefersToMobile = true;
    }

    /// <summary>Leaves the photo mode.</summary>
    public void LeavePhotoMode() => ResetWith(ResetToStartPosition);

    private void ResetToStartPosition()
    {
        (Orbit.IdleTime, CamOrigin, RestPose) = (0, Owner, StartPose);
        StartPose.ApplyTo(Owner);
        StartPose.ApplyTo(SeparateOrigin);
    }

    /// <summary>Takes the perspective view of a finished model.</summary>
    public virtual void ShowFinishedModel()
    {
        StopAssemblyMoves();
        if (CameraCam != null) CameraCam.IsOrthographic = false;
        Orbit.Jump(Orbit.Now with { Yaw = Orbit.StartAngles.Y, Pitch = Orbit.StartAngles.X });
        IdealDistance = Orbit.StartDistance;
    }

    public void ResetPanning() => Orbit.Ideal.Pan = default;

    /// <summary>Runs a reset of the view, during which the player has no control until the next frame.</summary>
    internal void ResetWith(Action reset)
    {
        CanDoubleRefersToMobile = CanControl = AutoRotates = AllowPanning = false;
        Orbit.IdleTime = 0;
        if (CameraCam != null) CameraCam.Enabled = true;
        reset();
        StartRoutine(GiveControlBack());
    }

    internal void StopAssemblyMoves()
    {
        Zoom.Cancel();
        Turn.Stop();
    }

    /// <summary>Begins the orbit from where the camera stands.</summary>
    internal void StartOrbit(float distance, Vector3 angles)
    {
        (Orbit.StartDistance, Orbit.StartAngles) = (distance, angles);
        Orbit.Jump(new OrbitView(distance, angles.Y, angles.X, Orbit.Now.Pan));
    }

    protected override void OnCreated()
    {
        CanControl = false;
        CameraCam = CameraCam.OrNone() ?? Get<Camera>();
        if (CameraCam != null) CameraCam.IsOrthographic = true;
        RestPose = StartPose = Pose.Of(Owner);
    }

    protected override void OnStart() => Input.AddRecognisers();

    protected override void OnLateFrame()
    {
        var seconds = App.Current.Clock.FrameTime;
        Zoom.Step(seconds);
        if (IsAssemblyView) Turn.Step(seconds);
        else if (AutoRotates) AutoRotate(seconds);
        else StepOrbit(seconds);
    }

    protected override void OnDestroyed() => separateOrigin.OrNone()?.Destroy();

    protected abstract void AutoRotate(float seconds);

    protected abstract void StepOrbit(float seconds);

    /// <summary>True once no gesture has come for a while.</summary>
    protected bool CountIdleTime(float seconds)
    {
        var isIdle = Orbit.IdleTime > IdleSeconds;
        if (isIdle) Orbit.AutoRotateTime = 0;
        else Orbit.IdleTime += seconds;
        return isIdle;
    }

    private SceneObject NewOrigin()
    {
        var origin = new SceneObject("originGameObject");
        Pose.Of(Owner).ApplyTo(origin);
        return origin;
    }

    private IEnumerator GiveControlBack()
    {
        yield return null;
        CanControl = true;
    }
}

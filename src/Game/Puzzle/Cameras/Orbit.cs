using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A camera's orbit: the view that gestures ask for, and the real one that eases towards it.</summary>
internal sealed class Orbit(OrbitCamera camera)
{
    private const float DegreesPerCentimetre = 45;
    private const float ZoomSpeed = 5;
    private const float TurnSpeed = 10;
    private const float PanSpeed = 12;
    private const float AutoRampSeconds = 2;
    private const float AutoDegreesPerSecond = 6;

    public OrbitView Now = new(10, 0, 0, default);
    public OrbitView Ideal = new(10, 0, 0, default);

    /// <summary>How long the auto rotation has been speeding up.</summary>
    public float AutoRotateTime;

    /// <summary>Seconds since the last gesture.</summary>
    public float IdleTime;

    /// <summary>Pitch and yaw at the start.</summary>
    public Vector3 StartAngles { get; set; }

    public float StartDistance { get; set; }

    /// <summary>Takes the view as it is given, within the camera's bounds for the ideal one.</summary>
    public void Jump(OrbitView view)
    {
        Now = Ideal = view;
        (camera.IdealYaw, camera.IdealPitch) = (view.Yaw, view.Pitch);
    }

    public void Drag(Vector2 pixels)
    {
        var degrees = pixels * (App.Current.Screen.ToCentimetres(1) * DegreesPerCentimetre);
        camera.IdealYaw += degrees.X;
        camera.IdealPitch -= degrees.Y;
    }

    public void Ease(float seconds)
    {
        Now.Distance = float.Lerp(Now.Distance, Ideal.Distance, Share(ZoomSpeed));
        Now.Yaw = float.Lerp(Now.Yaw, Ideal.Yaw, Share(TurnSpeed));
        Now.Pitch += Angles.Signed(Ideal.Pitch - Now.Pitch) * Share(TurnSpeed);
        Now.Pan = Vector3.Lerp(Now.Pan, Ideal.Pan, Share(PanSpeed));

        float Share(float speed) => Math.Clamp(seconds * speed, 0, 1);
    }

    public void AutoRotate(float seconds)
    {
        AutoRotateTime = Math.Min(AutoRotateTime + seconds, AutoRampSeconds);
        Ideal.Yaw += AutoRotateTime / AutoRampSeconds * AutoDegreesPerSecond * seconds;
        if (Ideal.Yaw > 360) Ideal.Yaw -= 360;
        Now.Yaw = Ideal.Yaw;
    }

    /// <summary>
    /// Moves origin and camera onto the orbit. A separate origin keeps the camera's offset from frame to frame, so the pan acts
    /// as a speed; when the camera is its own origin, it is a plain shift.
    /// </summary>
    public void Place(Vector3 pan, float lift)
    {
        if (camera.Target == null) return;
        var origin = camera.CamOrigin.OrNone() ?? camera.Owner;
        var isOwn = origin == camera.Owner;
        var offset = Pose.Of(origin).ToLocal(camera.Owner.Position + pan);
        var pose = Now.Around(camera.Target.Position + Vector3.UnitY * lift);
        if (!isOwn) pose.ApplyTo(origin);
        (pose with { Position = pose.ToWorld(offset) }).ApplyTo(camera.Owner);
    }
}

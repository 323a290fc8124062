using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Brings a model scene's camera back to its start, for the building screens.</summary>
internal sealed class CameraResets(SLCameraControl camera)
{
    private const float ResetSeconds = 0.7f;
    private Vector3 targetStart;
    private Pose lastPose;
    private float lastDistance;
    private float lastRestoreYaw;
    private OrbitView? glideGoal;

    public bool IsChanged => camera.Yaw != lastRestoreYaw || camera.Pitch != Orbit.StartAngles.X || camera.Distance != Orbit.StartDistance
        || (camera.Target != null && Vector3.DistanceSquared(camera.Target.Position, targetStart) >= 1e-10f);

    private Orbit Orbit => camera.Orbit;

    public void RememberStart()
    {
        (targetStart, lastRestoreYaw) = (camera.Target.OrNone()?.Position ?? default, Orbit.StartAngles.Y);
        RememberLast(camera.Owner);
    }

    public void RememberLast(SceneObject pose) => (lastPose, lastDistance) = (Pose.Of(pose), camera.Distance);

    /// <param name="isOnlyAngle">Keeps the distance and the target that the player has chosen.</param>
    public void GlideBack(bool isOnlyAngle)
    {
        // Whole turns are kept, so that the view never turns back by more than half a turn.
        lastRestoreYaw = Orbit.StartAngles.Y + 360 * MathF.Round((camera.Yaw - Orbit.StartAngles.Y) / 360);
        var goal = new OrbitView(isOnlyAngle ? lastDistance : Orbit.StartDistance, lastRestoreYaw, Orbit.StartAngles.X,
            camera.InitIdealPanOffset);
        var pose = isOnlyAngle ? lastPose : camera.StartPose;
        var target = isOnlyAngle ? null : camera.Target.OrNone();
        pose.ApplyTo(camera.SeparateOrigin);
        GlideTo(goal, ResetSeconds);
        if (target != null) Animate.Position(target, targetStart, ResetSeconds);
    }

    /// <summary>Eases the real and the ideal view together; killed through the camera.</summary>
    public ValueMotion<float> GlideTo(OrbitView goal, float seconds)
    {
        StopGlide();
        glideGoal = goal;
        var from = Orbit.Now;
        return Animate.Float(camera, () => 0, share => Glide(from, goal, share), 1, seconds);
    }

    /// <summary>Leaves the turning to the player's drag. The distance still goes where the glide was leading.</summary>
    public void EndGlide()
    {
        if (glideGoal is { } goal) camera.IdealDistance = goal.Distance;
        StopGlide();
    }

    public void StopGlide()
    {
        Animate.Kill(camera);
        glideGoal = null;
    }

    private void Glide(OrbitView from, OrbitView goal, float share)
    {
        Orbit.Jump(share >= 1 ? goal : Mix(from, goal, share));
        if (share >= 1) glideGoal = null;
    }

    private static OrbitView Mix(OrbitView from, OrbitView to, float share) => new(
        float.Lerp(from.Distance, to.Distance, share),
        float.Lerp(from.Yaw, to.Yaw, share),
        float.Lerp(from.Pitch, to.Pitch, share),
        Vector3.Lerp(from.Pan, to.Pan, share));
}

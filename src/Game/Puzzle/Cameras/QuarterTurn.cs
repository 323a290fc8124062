/*
 * Start sets up a 90 degree turn, Step advances it each frame through TurnBy, and Stop ends it and
 * raises Turned.
 */
using System.Numerics;

namespace Brenvale.Game.Puzzle;

/// <summary>The animated turn of a camera about the vertical axis of the model that is being assembled.</summary>
internal sealed class QuarterTurn(OrbitCamera camera)
{
    private const float DegreesPerSecond = 200;
    private float total;
    private float progress;
    private float turned;

    public bool IsRunning { get; private set; }

    public void Start(bool isLeft)
    {
        (progress, turned, IsRunning) = (0, 0, true);
        total = isLeft ? -90 : 90;
    }

    public void Step(float seconds)
    {
        if (!IsRunning || camera.AroundTarget == null) return;
        progress = Math.Min(progress + seconds * DegreesPerSecond * (1 + camera.RotateAcceleration) / MathF.Abs(total), 1);
        // Eases in and out: a quarter of the way through, 90 degrees gives about 14, and halfway
        // 45. TurnBy is relative, so only the difference from the last angle is applied.
        var angle = total * progress * progress * (3 - 2 * progress);
        TurnBy(angle - turned);
        turned = angle;
        if (progress < 1) camera.Turning.Raise();
        else Stop();
    }

    /// <summary>Ends a running turn where it is.</summary>
    public void Stop()
    {
        if (!IsRunning) return;
        // Cleared before Turned is raised, because StartTurn refuses while a turn runs.
        IsRunning = false;
        camera.Zoom.ReturnIfWanted();
        camera.Turned.Raise();
    }

    public void TurnBy(float degrees)
    {
        if (camera.AroundTarget == null) return;
        var centre = camera.AroundTarget.Position;
        camera.Owner.TurnAround(centre, Vector3.UnitY, degrees);
        // The rest pose turns along, so that it keeps matching the current facing.
        camera.RestPose = camera.RestPose.TurnedAround(centre, degrees);
    }
}

/*
 * Works out a goal in each frame, on an ellipse or at the parent's position, and moves the object
 * part of the way there, so that a change of IsResting leads to a glide.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Lets its object circle over the island, and come down to its place while it rests.</summary>
public sealed class Flight : Component
{
    private const float Width = 30;
    private const float Depth = 34;
    private const float Height = 26;
    private const float Swing = 3;
    private const float SecondsARound = 44;
    private const float ApproachPerSecond = 1.6f;

    private float time;

    [NotStored]
    public bool IsResting { get; set; }

    protected override void OnFrame()
    {
        var seconds = App.Current.Clock.FrameTime;
        // Time stops during a rest, so the circling goes on from the same angle.
        if (!IsResting) time += seconds;
        // A round takes 44 seconds: at 11 the angle is a quarter turn and the goal is (30, 29, 0).
        var angle = time / SecondsARound * MathF.Tau;
        var goal = IsResting
            ? Owner.Parent!.Position
            : new Vector3(MathF.Sin(angle) * Width, Height + Swing * MathF.Sin(angle * 5), -MathF.Cos(angle) * Depth);
        // The cap of 1 keeps a frame longer than 0.625 seconds from overshooting the goal.
        Owner.Position = Vector3.Lerp(Owner.Position, goal, Math.Clamp(ApproachPerSecond * seconds, 0, 1));
        Owner.LocalAngles = new Vector3(0, IsResting ? 0 : 90 - float.RadiansToDegrees(angle), 0);
    }
}

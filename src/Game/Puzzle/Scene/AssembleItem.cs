using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>A part of a kit that the player may turn by quarters.</summary>
public sealed class AssembleItem : Component
{
    private const float TurnSeconds = 0.3f;

    public bool IsRotating;

    public void HandleRotation()
    {
        if (IsRotating) return;
        IsRotating = true;
        var start = Owner.LocalRotation;
        Animate.Float(this, () => 0, yaw => Owner.LocalRotation = start * Angles.ToRotation(0, yaw, 0), 90, TurnSeconds).OnDone(RotateEnd);
    }

    public void RotateEnd() => IsRotating = false;
}

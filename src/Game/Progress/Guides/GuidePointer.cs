using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The hand of a guide step. It keeps its place relative to the target.</summary>
public sealed class GuidePointer : Component
{
    private const float CycleSeconds = 0.8f;
    private const float Length = 120;

    /// <summary>How far the hand leans to its side.</summary>
    private const float Lean = 75;

    private GuideStep? step;
    private GuideSpotlight spotlight = null!;
    private Vector2 fromTarget;
    private Vector2 adjustment;
    private float age;
    private bool pointsAtTarget;

    public SceneObject Finger = null!;

    public void Show(GuideStep shown, GuideSpotlight light, Vector3 delta)
    {
        (step, spotlight, adjustment) = (shown, light, delta.AsVector2());
        pointsAtTarget = light.HasTarget;
        if (shown.HandPosition == default || shown.Target == null || !light.HasTarget) return;

        // Callers name the target's pivot when they mean the target, and the pivot may be a corner.
        var pivot = GetScreenPositionFromUI.GetScreenPosition(shown.Target, Rect!.Canvas!);
        var asked = shown.HandPosition.AsVector2();
        if (Vector2.Distance(asked, pivot) > Length / 4) fromTarget = asked - light.Area.Centre;
    }

    public void Follow()
    {
        if (step is null) return;

        age += App.Current.Clock.FrameTime;
        var place = step.HidesHand ? null : PlaceOf(step) + adjustment;
        Finger.SetActive(place is not null);
        if (place is not { } point) return;

        // At the edges the hand comes from the other side, so that it stays in the window.
        var (right, top) = (Rect!.Width / 2, Rect.Height / 2);
        var leansLeft = point.X + Lean > right;
        Finger.LocalPosition = new Vector3(point, 0);
        Finger.LocalScale = new Vector3(leansLeft ? -1 : 1, point.Y - Length < -top ? -1 : 1, 1);
    }

    private Vector2? PlaceOf(GuideStep shown)
    {
        if (shown.HandCycle.Count > 0) return shown.HandCycle[(int)(age / CycleSeconds) % shown.HandCycle.Count].AsVector2();
        if (spotlight.HasTarget) return spotlight.Area.Centre + fromTarget;
        return pointsAtTarget || shown.HandPosition == default ? null : shown.HandPosition.AsVector2();
    }
}

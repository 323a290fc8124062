using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The two places of a stage: what is shown stands in one, and the next one slides in on the other.</summary>
internal sealed class StageSlots(List<SceneObject> slots)
{
    private const float OffsetX = 2.23f;
    private const float RotateSpeed = 5;
    private const float SlideSeconds = 0.5f;

    private int current;
    private float turn;

    public bool IsSliding { get; private set; }

    public SceneObject Current => slots[current];

    /// <param name="direction">-1 to come from the right, 1 from the left.</param>
    /// <param name="fill">Puts the next one into its slot.</param>
    public void Slide(int direction, Action<SceneObject> fill, Action onDone)
    {
        IsSliding = true;
        var leaving = Current;
        current = (current + 1) % slots.Count;
        (Current.LocalPosition, Current.LocalRotation) = (new Vector3(-direction * OffsetX, 0, 0), Quaternion.Identity);
        fill(Current);
        Animate.LocalX(leaving, direction * OffsetX, SlideSeconds).Ease(Ease.InOutSine);
        Animate.LocalX(Current, 0, SlideSeconds).Ease(Ease.InOutSine).OnDone(() =>
        {
            IsSliding = false;
            onDone();
        });
    }

    /// <summary>Follows the pointer. The next one that is turned goes on from this angle.</summary>
    public void Turn()
    {
        turn -= App.Current.Get<InputState>().AxisX * RotateSpeed;
        Current.Rotation = Angles.ToRotation(0, turn, 0);
    }

    public void Stop() => slots.ForEach(Animate.Kill);
}

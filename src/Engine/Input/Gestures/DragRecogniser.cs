using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Follows one finger, or two that move together.</summary>
public sealed class DragRecogniser : Recogniser
{
    // The drag threshold, as a fraction of the screen's height.
    private const float Tremble = 1 / 256f;
    private Vector2? start;

    // A quick finger has left it by the time that the drag is known.
    private SceneObject? pressed;

    public DragRecogniser() => Message = "OnDrag";

    public int Fingers { get; set; } = 1;

    /// <summary>Forgets the press, too, whose release may go unseen.</summary>
    internal override void Break()
    {
        start = null;
        base.Break();
    }

    protected override void Step(InputState input)
    {
        var touches = input.Touches;
        if (touches.Length != Fingers)
        {
            Break();
            return;
        }

        var middle = (touches[0].Position + touches[^1].Position) / 2;
        var phase = touches[0].Phase;
        if (start is null || phase == TouchPhase.Began) (start, pressed) = (middle, ObjectAt(middle));
        if (!IsUnderWay && Vector2.Distance(start.Value, middle) > Tremble * App.Current.Screen.Height) Begin(start.Value, pressed);
        if (!IsUnderWay) return;
        if (phase == TouchPhase.Ended) End(middle);
        else Update(middle);
    }
}

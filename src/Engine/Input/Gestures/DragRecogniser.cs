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

    protected override void Step(InputState input)
    {
        var touches = input.Touches;
        if (touches.Length != Fingers)
        {
            start = null;
            Break();
            return;
        }

        var middle = (touches[0].Position + touches[^1].Position) / 2;
        if (start is null) (start, pressed) = (middle, ObjectAt(middle));
        var isLast = touches[0].Phase == TouchPhase.Ended;
        if (IsUnderWay)
        {
            if (isLast) End(middle);
            else Update(middle);
        }
        else if (!isLast && Vector2.Distance(start.Value, middle) > Tremble * App.Current.Screen.Height)
        {
            Begin(middle, pressed);
        }
    }
}

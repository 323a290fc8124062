/*
 * Counts short presses released near where they began, and reports once when the count reaches the
 * wanted number, then counts from zero again.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Recognises single and multiple taps.</summary>
public sealed class TapRecogniser : Recogniser
{
    private const float LongestTap = 0.3f;
    private const float LongestPause = 0.35f;
    private int count;
    private float pressedAt;
    private float releasedAt;
    private Vector2 place;

    public TapRecogniser() => Message = "OnTap";

    public int Taps { get; set; } = 1;

    protected override void Step(InputState input)
    {
        var now = App.Current.Clock.RealTime;
        if (input.IsDown())
        {
            // Must run before the next line overwrites the last press's place. After a release at
            // 1.0 s, a nearby press at 1.3 s keeps the count, one at 1.4 s clears it.
            if (now - releasedAt > LongestPause || !IsNear(input.Pointer)) count = 0;
            (pressedAt, place) = (now, input.Pointer);
        }

        if (!input.IsUp()) return;
        releasedAt = now;
        count = now - pressedAt <= LongestTap && IsNear(input.Pointer) ? count + 1 : 0;
        if (count < Taps) return;
        count = 0;
        Report(input.Pointer);
    }

    private bool IsNear(Vector2 pointer) => Vector2.Distance(pointer, place) <= PointerEvents.Current.DragThreshold;
}

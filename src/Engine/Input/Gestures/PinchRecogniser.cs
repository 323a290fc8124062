/*
 * Turns wheel notches that no canvas handler took into one gesture, 40 pixels of gap a notch, and
 * ends it after 0.15 seconds without another.
 */
namespace Brenvale.Engine;

/// <summary>Follows two fingers that close or spread; the mouse wheel stands in for them.</summary>
public sealed class PinchRecogniser : Recogniser
{
    private const float GapOfANotch = 40;
    private const float StillSeconds = 0.15f;
    private float still;

    public PinchRecogniser() => Message = "OnPinch";

    protected override void Step(InputState input)
    {
        if (input.Wheel != 0 && !PointerEvents.Current.TookWheel)
        {
            // The first notch makes two calls: a start without gap change, then the update.
            if (!IsUnderWay) Begin(input.Pointer);
            Update(input.Pointer, input.Wheel * GapOfANotch);
            still = 0;
            return;
        }

        still += App.Current.Clock.UnscaledFrameTime;
        if (IsUnderWay && still >= StillSeconds) End(input.Pointer);
    }
}

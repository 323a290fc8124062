/*
 * Moves the scroll view's content once a frame, after the layout has settled. The late frame first
 * obeys a bar that was changed, then measures the speed of a drag or lets the content glide, and
 * last reports a changed range to the bars and listeners. The pointer handlers set the wheel way
 * and the dragging flag that decide which motion runs.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Inertia, elastic bounce and wheel scrolling.</summary>
public partial class ScrollView
{
    private const float SpringSeconds = 0.1f;

    // The decay of the measured velocity, so that a pointer that rests before its release causes no fling.
    private const float SpeedMemory = 0.035f;
    private const float WheelPace = 18;
    private const float Slowest = 8;
    private Vector2 wheelWay;
    private Vector2 lastPlace;
    private ScrollRange lastRange;
    /// <summary>
    /// The positions last given to the bars; a bar with any other value asks the view to scroll.
    /// </summary>
    private Vector2 shownOnBars = Vector2.Zero;

    protected internal override void OnDisabled()
    {
        IsDragging = false;
        Stop();
    }

    protected internal override void OnLateFrame()
    {
        if (Content == null) return;
        App.Current.Get<LayoutQueue>().Settle();
        // Must come before the report, which overwrites the bars' values.
        Follow(HorizontalBar, 0);
        Follow(VerticalBar, 1);
        var seconds = App.Current.Clock.UnscaledFrameTime;
        if (seconds > 0 && IsDragging) MeasureSpeed(seconds);
        else if (seconds > 0) Glide(seconds);
        lastPlace = Content.AnchoredPosition;
        Report();
    }

    private void MeasureSpeed(float seconds)
    {
        var speed = (Content!.AnchoredPosition - lastPlace) / seconds;
        // At 60 frames a second the new speed counts for about 38 percent, as 1 - e^(-0.0167 /
        // 0.035) is 0.38.
        Velocity = HasInertia ? Vector2.Lerp(Velocity, speed, 1 - MathF.Exp(-seconds / SpeedMemory)) : Vector2.Zero;
    }

    private void Glide(float seconds)
    {
        var back = Range().WayBack(Vector2.Zero);
        if (back == Vector2.Zero && Velocity == Vector2.Zero && wheelWay == Vector2.Zero) return;

        var (place, speed) = (Content!.AnchoredPosition, Velocity);
        for (var axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis)) speed[axis] = 0;
            else if (wheelWay[axis] != 0) place[axis] += TakeWheelWay(axis, back[axis], seconds);
            else if (back[axis] != 0 && IsElastic) (place[axis], speed[axis]) = SpringBack(place[axis], speed[axis], back[axis], seconds);
            else (place[axis], speed[axis]) = GlideOn(place[axis], speed[axis], seconds);
        }

        Velocity = speed;
        // Cuts the step at the end. The range still describes the old place, so this must precede
        // the move.
        if (!IsElastic) place += Range().WayBack(place - Content.AnchoredPosition);
        Move(place);
    }

    private float TakeWheelWay(int axis, float back, float seconds)
    {
        var way = wheelWay[axis] * (1 - MathF.Exp(-seconds * WheelPace));
        // An exponential share never uses up the way, so the last unit is taken whole and the
        // glide can come to rest.
        if (MathF.Abs(wheelWay[axis]) < 1) way = wheelWay[axis];
        wheelWay[axis] -= way;
        return back == 0 ? way : way / 2;
    }

    private static (float Place, float Speed) SpringBack(float place, float speed, float back, float seconds)
    {
        var next = Smooth.Damp(place, place + back, ref speed, SpringSeconds, seconds);
        var isThere = MathF.Abs(place + back - next) < 0.1f && MathF.Abs(speed) < 10;
        return isThere ? (place + back, 0) : (next, speed);
    }

    private (float Place, float Speed) GlideOn(float place, float speed, float seconds)
    {
        speed = HasInertia ? speed * MathF.Pow(DecelerationRate, seconds) : 0;
        if (MathF.Abs(speed) < Slowest) speed = 0;
        return (place + speed * seconds, speed);
    }

    private void Report()
    {
        var range = Range();
        // Both boxes are compared by value, so a new size is reported as well as a move.
        if (range == lastRange) return;
        lastRange = range;
        Show(HorizontalBar, 0);
        Show(VerticalBar, 1);
        Changed.Raise(range.Position);
    }

    /// <summary>Pulled past an end, the content leaves less to see, and the bar's handle shrinks.</summary>
    private void Show(ScrollBar? bar, int axis)
    {
        shownOnBars[axis] = lastRange.Position[axis];
        if (bar == null) return;
        // A window of 400 on a content of 1000 gives 0.4; pulled 100 past an end, 0.3.
        var seen = lastRange.Window.Size[axis] - MathF.Abs(lastRange.WayBack(Vector2.Zero)[axis]);
        bar.Size = Math.Clamp(seen / MathF.Max(lastRange.Content.Size[axis], 1), 0, 1);
        bar.Value = shownOnBars[axis];
    }

    /// <summary>Follows a change of the scroll bar.</summary>
    private void Follow(ScrollBar? bar, int axis)
    {
        if (bar != null && bar.Value != shownOnBars[axis]) MoveTo(axis, bar.Value);
    }
}

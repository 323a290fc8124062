using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>How the list finds the item that it rests at.</summary>
public sealed partial class ScrollRectHelper : IPrepareDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    // The snapping tolerance in canvas units.
    private const float Near = 0.5f;

    /// <summary>Comes to rest at an item.</summary>
    public bool SnapToItemPos;

    /// <summary>How quickly it goes there.</summary>
    public float SnapSpeed = 5;

    /// <summary>A flung list glides until it is as slow as this, in canvas units a second; 0 goes to the nearest item at once.</summary>
    public float MinVelocityToSnap = 100;

    private bool isTouched;
    private bool canSnap;
    private bool checkVelocity;
    private bool disableAfterEnd;
    private float snapTarget;
    private int snapTargetIndex;
    private int lastSnapTargetIndex;
    private WheelNotches wheel;

    public bool IsDrag { get; private set; }

    private ScrollStops Stops => ScrollStops.Of(ScrollRect);

    /// <summary>The distance from the first position to the last, in canvas units.</summary>
    private float Length
    {
        get
        {
            var hidden = ScrollRect.Content!.Size - (ScrollRect.Viewport.OrNone() ?? RectTrans).Size;
            return ScrollRect.Vertical ? hidden.Y : hidden.X;
        }
    }

    /// <summary>Goes to an item.</summary>
    /// <param name="now">Without a motion.</param>
    /// <param name="disableAtEnd">Switches the list off once it is there.</param>
    public void SetPosition(int index, bool now, bool disableAtEnd)
    {
        var stops = Stops;
        if (stops.Count == 0) return;
        // A list that is still flung goes there, too.
        disableAfterEnd = checkVelocity = false;
        lastSnapTargetIndex = snapTargetIndex;
        snapTargetIndex = stops.Clamp(index);
        snapTarget = stops[snapTargetIndex];
        if (!now)
        {
            (canSnap, disableAfterEnd) = (true, disableAtEnd);
            return;
        }

        Rest();
        NormalizedPosition = snapTarget;
        if (disableAtEnd) IsSnapping = false;
    }

    /// <summary>Tells if another item is the nearest one now.</summary>
    public void RefreshScrollEnd()
    {
        if (SnapToItemPos) ComeTo(Stops.Nearest(NormalizedPosition));
    }

    public void OnEndDragEvent(float value)
    {
        IsDrag = false;
        DragEnded.Raise(value);
    }

    public void OnPrepareDrag(PointerEvent e) => isTouched = true;

    public void OnBeginDrag(PointerEvent e)
    {
        if (disableAfterEnd || e.IsPassedOn) return;
        IsDrag = canSnap = checkVelocity = false;
        DragBegan.Raise(NormalizedPosition);
    }

    public void OnDrag(PointerEvent e)
    {
        IsDrag = true;
        RefreshScrollEnd();
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!SnapToItemPos) OnEndDragEvent(NormalizedPosition);
        else if (MinVelocityToSnap > 0) checkVelocity = true;
        else SnapTo(Stops.Nearest(NormalizedPosition));
    }

    /// <summary>The wheel goes from item to item.</summary>
    public void OnWheel(PointerEvent e)
    {
        if (!SnapToItemPos || disableAfterEnd || e.IsPassedOn) return;
        ScrollRect.Stop();
        var stops = Stops;
        var from = canSnap ? snapTargetIndex : stops.Nearest(NormalizedPosition);
        var notches = wheel.Take(e.Wheel);
        if (notches == 0) return;
        checkVelocity = false;
        ComeTo(stops.Clamp(from - notches));
        SnapTo(snapTargetIndex);
    }

    protected override void OnFrame()
    {
        isTouched &= InputState.Current.IsHeld();
        if (checkVelocity)
        {
            // A finger that stops the list may want to go on dragging it.
            if (isTouched || Velocity.Length() > MinVelocityToSnap) return;
            checkVelocity = false;
            SnapTo(Stops.Nearest(NormalizedPosition));
        }
        else if (canSnap)
        {
            Approach();
        }
    }

    private void ComeTo(int index)
    {
        snapTargetIndex = index;
        if (index == lastSnapTargetIndex) return;
        lastSnapTargetIndex = index;
        IndexChanged.Raise(index);
    }

    private void SnapTo(int index)
    {
        (snapTargetIndex, snapTarget, canSnap) = (index, index < 0 ? 0 : Stops[index], true);
        Settling.Raise(index);
        OnEndDragEvent(NormalizedPosition);
    }

    private void Approach()
    {
        ScrollRect.Stop();
        var way = snapTarget - NormalizedPosition;
        var isThere = MathF.Abs(way) * Length < Near;
        NormalizedPosition += isThere ? way : way * Math.Clamp(App.Current.Clock.SmoothFrameTime * SnapSpeed, 0, 1);
        if (!isThere) return;
        canSnap = false;
        if (!disableAfterEnd) return;
        disableAfterEnd = IsSnapping = false;
    }
}

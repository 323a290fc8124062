using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>How the list finds the item that it rests at.</summary>
public sealed partial class ScrollRectHelper : IPrepareDrag, IBeginDrag, IDrag, IEndDrag, IWheel
{
    // The snapping tolerance in canvas units.
    private const float Near = 0.5f;

    /// <summary>Comes to rest at an item.</summary>
    public bool snappToItemPos;

    /// <summary>How quickly it goes there.</summary>
    public float snappSpeed = 5;

    /// <summary>A flung list glides until it is as slow as this, in canvas units a second; 0 goes to the nearest item at once.</summary>
    public float minVelocityToSnap = 100;

    private bool isTouched;
    private bool canSnapp;
    private bool checkVelocity;
    private bool disableAfterEnd;
    private float snappTarget;
    private int snappTargetIndex;
    private int lastSnappTargetIndex;
    private WheelNotches wheel;

    public bool isDrag { get; private set; }

    private ScrollStops Stops => ScrollStops.Of(scrollRect);

    /// <summary>The distance from the first position to the last, in canvas units.</summary>
    private float Length
    {
        get
        {
            var hidden = scrollRect.Content!.Size - (scrollRect.Viewport.OrNone() ?? rectTrans).Size;
            return scrollRect.Vertical ? hidden.Y : hidden.X;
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
        lastSnappTargetIndex = snappTargetIndex;
        snappTargetIndex = stops.Clamp(index);
        snappTarget = stops[snappTargetIndex];
        if (!now)
        {
            (canSnapp, disableAfterEnd) = (true, disableAtEnd);
            return;
        }

        Rest();
        normalizedPosition = snappTarget;
        if (disableAtEnd) enabled = false;
    }

    /// <summary>Tells if another item is the nearest one now.</summary>
    public void refreshScrollEnd()
    {
        if (snappToItemPos) ComeTo(Stops.Nearest(normalizedPosition));
    }

    public void OnEndDragEvent(float value)
    {
        isDrag = false;
        EndDragValueEvent.Raise(value);
    }

    public void OnPrepareDrag(PointerEvent e) => isTouched = true;

    public void OnBeginDrag(PointerEvent e)
    {
        if (disableAfterEnd || e.IsPassedOn) return;
        isDrag = canSnapp = checkVelocity = false;
        BeginDragValueEvent.Raise(normalizedPosition);
    }

    public void OnDrag(PointerEvent e)
    {
        isDrag = true;
        refreshScrollEnd();
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!snappToItemPos) OnEndDragEvent(normalizedPosition);
        else if (minVelocityToSnap > 0) checkVelocity = true;
        else SnapTo(Stops.Nearest(normalizedPosition));
    }

    /// <summary>The wheel goes from item to item.</summary>
    public void OnWheel(PointerEvent e)
    {
        if (!snappToItemPos || disableAfterEnd || e.IsPassedOn) return;
        scrollRect.Stop();
        var stops = Stops;
        var from = canSnapp ? snappTargetIndex : stops.Nearest(normalizedPosition);
        var notches = wheel.Take(e.Wheel);
        if (notches == 0) return;
        checkVelocity = false;
        ComeTo(stops.Clamp(from - notches));
        SnapTo(snappTargetIndex);
    }

    protected override void OnFrame()
    {
        isTouched &= InputState.Current.IsHeld();
        if (checkVelocity)
        {
            // A finger that stops the list may want to go on dragging it.
            if (isTouched || velocity.Length() > minVelocityToSnap) return;
            checkVelocity = false;
            SnapTo(Stops.Nearest(normalizedPosition));
        }
        else if (canSnapp)
        {
            Approach();
        }
    }

    private void ComeTo(int index)
    {
        snappTargetIndex = index;
        if (index == lastSnappTargetIndex) return;
        lastSnappTargetIndex = index;
        ChangeIndexEvent.Raise(index);
    }

    private void SnapTo(int index)
    {
        (snappTargetIndex, snappTarget, canSnapp) = (index, index < 0 ? 0 : Stops[index], true);
        EndDragIndexEvent.Raise(index);
        OnEndDragEvent(normalizedPosition);
    }

    private void Approach()
    {
        scrollRect.Stop();
        var way = snappTarget - normalizedPosition;
        var isThere = MathF.Abs(way) * Length < Near;
        normalizedPosition += isThere ? way : way * Math.Clamp(App.Current.Clock.SmoothFrameTime * snappSpeed, 0, 1);
        if (!isThere) return;
        canSnapp = false;
        if (!disableAfterEnd) return;
        disableAfterEnd = enabled = false;
    }
}

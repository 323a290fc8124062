using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Reports the drags of the scroll view on its object, and optionally snaps it to an item.
/// </summary>
public sealed partial class ScrollRectHelper : Component
{
    private ScrollView? scrollRect;

    public Signal<float> DragBegan { get; } = new();

    public Signal<float> DragEnded { get; } = new();

    /// <summary>Raised with the item that the player has come to.</summary>
    public Signal<int> IndexChanged { get; } = new();

    /// <summary>Raised with the item that the list is going to rest at.</summary>
    public Signal<int> Settling { get; } = new();

    public int GetCurrentTargetIndex => snapTargetIndex;

    public int GetLastTargetIndex => lastSnapTargetIndex;

    public UiRect RectTrans => Rect!;

    public ScrollView ScrollRect => scrollRect = scrollRect.OrNone() ?? FindView();

    public Vector2 Velocity => ScrollRect.Velocity;

    /// <summary>Where the list stands along its way, 0 to 1; 1 is the top.</summary>
    [NotStored]
    public float NormalizedPosition
    {
        get => ScrollRect.Vertical ? ScrollRect.VerticalPosition : ScrollRect.HorizontalPosition;
        set
        {
            if (ScrollRect.Vertical) ScrollRect.VerticalPosition = value;
            else ScrollRect.HorizontalPosition = value;
        }
    }

    /// <summary>Off, the list can't be moved, and touches go through its empty places.</summary>
    [NotStored]
    public bool IsSnapping
    {
        get => Enabled;
        set
        {
            Enabled = ScrollRect.Enabled = value;
            if (ScrollRect.Viewport.OrNone()?.Get<Graphic>() is { } window) window.TakesHits = value;
        }
    }

    /// <summary>Stops the list, or lets the player move it again.</summary>
    public void SetMovementActive(bool active)
    {
        if (!active) Rest();
        IsSnapping = active;
    }

    /// <summary>The list's bars count as its own.</summary>
    private ScrollView FindView()
    {
        var view = Get<ScrollView>()!;
        if (view.Horizontal && view.HorizontalBar.OrNone()?.Get<ScrollbarHelper>() is { } flat) flat.Srh = this;
        if (view.Vertical && view.VerticalBar.OrNone()?.Get<ScrollbarHelper>() is { } upright) upright.Srh = this;
        return view;
    }

    private void Rest()
    {
        ScrollRect.Stop();
        checkVelocity = canSnap = false;
    }
}

using System.Numerics;

namespace Brenvale.Engine;

/// <summary>What sliders and scroll bars share: a point between two ends that the player drags.</summary>
public abstract class RangeControl : Control, IPrepareDrag, IDrag
{
    // Where on the handle the finger holds it.
    private float grip;

    /// <summary>The part between the start and the point; its anchors follow.</summary>
    public UiRect? Fill { get; set; }

    /// <summary>The knob; its anchors follow, inside its parent's rectangle.</summary>
    public UiRect? Handle { get; set; }

    /// <summary>The end at which it begins.</summary>
    public FillFrom From
    {
        get;
        set
        {
            field = value;
            if (IsRunning) ShowValue();
        }
    }

    /// <summary>Raised with the new value, also when code changes it.</summary>
    public Signal<float> Changed { get; } = new();

    private UiRect Track => Handle?.Owner.Parent?.Rect ?? Rect!;

    private bool IsUpright => From is FillFrom.Bottom or FillFrom.Top;

    private bool IsReversed => From is FillFrom.Right or FillFrom.Top;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsPressed || PartAt(e.Position) is not { } part) return;
        grip = GripOf(part);
        MoveTo(part - grip);
    }

    public void OnPrepareDrag(PointerEvent e) => e.DragsAtOnce = true;

    public void OnDrag(PointerEvent e)
    {
        if (IsUsable && PartAt(e.Position) is { } part) MoveTo(part - grip);
    }

    internal override void ShowAnew()
    {
        base.ShowAnew();
        ShowValue();
    }

    /// <summary>The player holds the track at this part of its length.</summary>
    protected abstract void MoveTo(float part);

    /// <summary>How far a press at this part is from the point it holds; 0 lets the point jump there.</summary>
    protected abstract float GripOf(float part);

    protected abstract void ShowValue();

    /// <summary>Makes a rectangle reach from one part of the track to another.</summary>
    protected void Span(UiRect? rect, float start, float end)
    {
        if (rect == null) return;
        if (IsReversed) (start, end) = (1 - end, 1 - start);
        rect.AnchorMin = IsUpright ? rect.AnchorMin with { Y = start } : rect.AnchorMin with { X = start };
        rect.AnchorMax = IsUpright ? rect.AnchorMax with { Y = end } : rect.AnchorMax with { X = end };
    }

    private float? PartAt(Vector2 screen)
    {
        var track = Track;
        if (!track.TryScreenToLocal(screen, out var local)) return null;
        var part = (local - track.Area.Min) / Vector2.Max(track.Size, Vector2.One);
        var along = IsUpright ? part.Y : part.X;
        return IsReversed ? 1 - along : along;
    }
}

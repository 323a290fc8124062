using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Arranges the active children of its object. Children keep their own sizes unless the group stretches them, so a width that
/// code or a tween changes holds, and the neighbours close up.
/// </summary>
public abstract class LayoutGroup : Component
{
    private readonly List<UiRect> children = [];

    /// <summary>Free space inside the edges.</summary>
    public Edges Padding
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the children stand together when there is room left.</summary>
    public Alignment Alignment
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Begins at the right edge and goes on to the left.</summary>
    public bool FromRight
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The size that holds all children as they are now, padding included.</summary>
    public Vector2 ContentSize => InnerSize(ActiveChildren()) + Frame;

    internal override bool NeedsRect => true;

    /// <summary>Whether the first child stands at the right now.</summary>
    protected virtual bool RunsLeft => FromRight;

    /// <summary>Whether "left" means the side of the first child, wherever that stands.</summary>
    protected virtual bool IsMirrored => false;

    protected Vector2 Inner => Rect!.Size - Frame;

    private Vector2 Frame => Padding.Size;

    /// <summary>Puts all children in their places now, and everything inside them.</summary>
    public void Rebuild() => Rect!.RebuildLayout();

    internal void Arrange()
    {
        var found = ActiveChildren();
        if (found.Count > 0) Arrange(found);
    }

    protected internal override void OnEnabled()
    {
        Rect!.Group = this;
        Rect.InvalidateLayout();
    }

    protected internal override void OnDisabled() => Rect!.Group = null;

    /// <summary>The room that these children take together.</summary>
    protected abstract Vector2 InnerSize(List<UiRect> items);

    protected abstract void Arrange(List<UiRect> items);

    /// <summary>Puts a child at a place inside the padding, measured from the upper corner where the group begins.</summary>
    protected void Place(UiRect child, Vector2 corner, Vector2 size)
    {
        if (RunsLeft) corner.X = Inner.X - corner.X - size.X;
        if (child.Item is { PointsAlong: true }) child.Owner.LocalScale = child.Owner.LocalScale with { X = RunsLeft ? -1 : 1 };
        child.TakePlace(corner + new Vector2(Padding.Left, Padding.Top), size);
    }

    /// <summary>The free space before the first child, along both axes.</summary>
    protected Vector2 Margin(Vector2 used)
    {
        var parts = Alignment.ToParts();
        if (RunsLeft && !IsMirrored) parts.X = 1 - parts.X;
        return (Inner - used) * parts;
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsRunning) Rect!.InvalidateLayout();
    }

    private List<UiRect> ActiveChildren()
    {
        children.Clear();
        foreach (var child in Owner.ChildList)
        {
            if (child.IsActive && child.Rect is { } rect && rect.Item is not { IsFree: true }) children.Add(rect);
        }

        return children;
    }
}

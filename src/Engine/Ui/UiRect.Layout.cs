using System.Numerics;

namespace Brenvale.Engine;

/// <summary>What a rectangle has to do with the layout groups on it and above it.</summary>
public sealed partial class UiRect
{
    private static readonly Vector2 UpperLeft = new(0, 1);

    /// <summary>Arranges the rectangles below this one; null when they stand by themselves.</summary>
    internal LayoutGroup? Group { get; set; }

    /// <summary>Gives this rectangle the size of what is in it.</summary>
    internal FitContent? Fit { get; set; }

    /// <summary>What this rectangle asks of the group around it.</summary>
    internal LayoutItem? Item { get; set; }

    internal bool IsQueued { get; set; }

    /// <summary>The preferred size of the content; the rectangle's own size when nothing in it has one.</summary>
    internal Vector2 ContentSize
    {
        get
        {
            if (Group is { } group) return group.ContentSize;
            return Owner.Get<IPreferredSize>() is { } content ? new Vector2(content.PreferredWidth, content.PreferredHeight) : Size;
        }
    }

    internal int Depth
    {
        get
        {
            var depth = 0;
            for (var at = Owner.Parent; at is not null; at = at.Parent) depth++;
            return depth;
        }
    }

    /// <summary>Tells the layout groups here and above that the size of this rectangle, or of what it shows, has changed.</summary>
    public void InvalidateLayout()
    {
        QueueLayout();
        ParentRect?.QueueLayout();
    }

    /// <summary>Lets all layout groups work now instead of before the next picture.</summary>
    public void RebuildLayout()
    {
        QueueLayout();
        App.Current.Get<LayoutQueue>().Settle();
    }

    /// <summary>Takes the place that a layout group has for this rectangle, measured from the parent's upper left corner.</summary>
    internal void TakePlace(Vector2 corner, Vector2 wanted)
    {
        if (anchorMin != UpperLeft || anchorMax != UpperLeft || sizeDelta != wanted)
        {
            (anchorMin, anchorMax, sizeDelta) = (UpperLeft, UpperLeft, wanted);
            MarkLayoutDirty();
            Owner.MarkMoved();
        }

        AnchoredPosition = new Vector2(corner.X + wanted.X * pivot.X, -corner.Y - wanted.Y * (1 - pivot.Y));
    }

    private void QueueLayout()
    {
        if (Group is not null || Fit is not null) App.Current.Get<LayoutQueue>().Add(this);
    }
}

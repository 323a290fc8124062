using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// An object's rectangle in a canvas: anchored to its parent's rectangle, in canvas units, y growing upward.
/// </summary>
public sealed partial class UiRect : Component
{
    private static readonly Vector2 Middle = new(0.5f, 0.5f);
    private Vector2 pivot = Middle;
    private Vector2 anchorMin = Middle;
    private Vector2 anchorMax = Middle;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100, 100);
    private Vector2 size;

    // Whatever was computed from the parent's size holds only while that is known: so a rectangle of unknown size has no
    // placed children, and none whose size hangs on it.
    private bool isSized;
    private bool isPlaced;

    /// <summary>The point of the rectangle, 0 to 1, that positions, turns and scales refer to.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>The parent's point, 0 to 1, that the lower left corner holds on to.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The pivot, measured from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            anchoredPosition = value;
            if (isPlaced) Owner.SetPlaceInCanvas(AnchorPoint + anchoredPosition);
            Owner.MarkMoved();
        }
    }

    /// <summary>The size that the anchors don't give.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value);
    }

    [NotStored]
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var way = value - OffsetMin;
            SizeDelta -= way;
            AnchoredPosition += way * (Vector2.One - pivot);
        }
    }

    [NotStored]
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var way = value - OffsetMax;
            SizeDelta += way;
            AnchoredPosition += way * pivot;
        }
    }

    /// <summary>The size in canvas units.</summary>
    [NotStored]
    public Vector2 Size
    {
        get
        {
            if (isSized) return size;
            size = IsStretched ? ParentSize * (anchorMax - anchorMin) + sizeDelta : sizeDelta;
            isSized = true;
            return size;
        }

        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    [NotStored]
    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }

    [NotStored]
    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    /// <summary>The rectangle in the object's own space, where the pivot is the origin.</summary>
    public Box2 Area
    {
        get
        {
            var now = Size;
            return new Box2(-now * pivot, now);
        }
    }

    /// <summary>The middle of the rectangle in the world.</summary>
    public Vector3 WorldCentre => Owner.PointToWorld(new Vector3(Area.Centre, 0));

    private bool IsStretched => anchorMin != anchorMax;

    private UiRect? ParentRect => Owner.Parent?.Rect;

    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            if (ParentRect is not { } above) return Vector2.Zero;
            var area = above.Area;
            return area.Min + area.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    /// <summary>Holds on to all four sides of the parent, inset by these margins.</summary>
    public void Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    internal void PlaceAt(Vector2 localPosition) => AnchoredPosition = localPosition - AnchorPoint;

    /// <summary>Computes the object's position if it is dirty.</summary>
    internal void Settle()
    {
        if (isPlaced) return;
        Owner.SetPlaceInCanvas(AnchorPoint + anchoredPosition);
        isPlaced = true;
    }

    /// <summary>Marks position and size dirty, and those of dependent descendants.</summary>
    internal void MarkLayoutDirty()
    {
        isPlaced = false;
        if (!isSized) return;
        isSized = false;
        QueueLayout();
        MarkChildrenLayoutDirty();
    }

    internal void MarkChildrenLayoutDirty()
    {
        foreach (var child in Owner.ChildList)
        {
            if (child.Rect is not { } rect) continue;
            if (rect.IsStretched) rect.MarkLayoutDirty();
            else rect.isPlaced = false;
        }
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkLayoutDirty();
        Owner.MarkMoved();
        if (Owner.IsActive) InvalidateLayout();
    }
}

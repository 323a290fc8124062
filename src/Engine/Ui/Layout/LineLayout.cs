using System.Numerics;

namespace Brenvale.Engine;

/// <summary>What rows and columns share: children one after another.</summary>
public abstract class LineLayout : LayoutGroup
{
    /// <summary>Free space between two children.</summary>
    public float Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Makes children as high as the row, or as wide as the column.</summary>
    public bool Stretch
    {
        get;
        set => Change(ref field, value);
    }

    protected abstract bool IsRow { get; }

    protected override Vector2 InnerSize(List<UiRect> items)
    {
        var (along, across) = (Gaps(items), 0f);
        foreach (var item in items)
        {
            var size = Turned(item.Size);
            // What the group itself makes larger must not keep the group large.
            if (Stretch) size.Y = Turned(item.ContentSize).Y;
            if (item.Item is { Grow: > 0 }) size.X = Turned(item.ContentSize).X;
            along += size.X;
            across = MathF.Max(across, size.Y);
        }

        return Turned(new Vector2(along, across));
    }

    protected override void Arrange(List<UiRect> items)
    {
        var room = Turned(Inner);
        var growth = Growth(items, room.X);
        var used = 0f;
        foreach (var item in items) used += SizeOf(item, growth, room.Y).X;
        var at = Turned(Margin(Turned(new Vector2(used + Gaps(items), 0)))).X;
        foreach (var item in items)
        {
            var size = SizeOf(item, growth, room.Y);
            var across = Turned(Margin(Turned(new Vector2(0, size.Y)))).Y;
            Place(item, Turned(new Vector2(at, across)), Turned(size));
            at += size.X + Spacing;
        }
    }

    private float Gaps(List<UiRect> items) => Spacing * Math.Max(items.Count - 1, 0);

    /// <summary>The room that growing children get for each share of theirs.</summary>
    private float Growth(List<UiRect> items, float room)
    {
        var shares = 0f;
        foreach (var item in items)
        {
            if (item.Item is { Grow: > 0 } growing) shares += growing.Grow;
            else room -= Turned(item.Size).X;
        }

        return shares == 0 ? 0 : MathF.Max(room - Gaps(items), 0) / shares;
    }

    private Vector2 SizeOf(UiRect item, float growth, float across)
    {
        var size = Turned(item.Size);
        if (item.Item is { Grow: > 0 } growing) size.X = growing.Grow * growth;
        if (Stretch) size.Y = across;
        return size;
    }

    /// <summary>Swaps the axes for columns, so that x always runs along the line.</summary>
    private Vector2 Turned(Vector2 value) => IsRow ? value : new Vector2(value.Y, value.X);
}

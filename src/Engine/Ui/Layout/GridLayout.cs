using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Children in cells of one size, row after row.</summary>
public sealed class GridLayout : LayoutGroup
{
    public Vector2 CellSize
    {
        get;
        set => Change(ref field, value);
    } = new(100, 100);

    /// <summary>Free space between columns and between rows.</summary>
    public Vector2 Spacing
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Cells in a row; 0 for as many as fit.</summary>
    public int Columns
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 InnerSize(List<UiRect> items)
    {
        if (items.Count == 0) return Vector2.Zero;
        var columns = ColumnCount();
        return SizeOf(Math.Min(columns, items.Count), (items.Count + columns - 1) / columns);
    }

    protected override void Arrange(List<UiRect> items)
    {
        var columns = ColumnCount();
        var margin = Margin(InnerSize(items));
        for (var i = 0; i < items.Count; i++)
        {
            var cell = new Vector2(i % columns, i / columns);
            Place(items[i], margin + cell * (CellSize + Spacing), CellSize);
        }
    }

    private int ColumnCount()
    {
        if (Columns > 0) return Columns;
        var step = MathF.Max(CellSize.X + Spacing.X, 1);
        return Math.Max(1, (int)((Inner.X + Spacing.X + 0.001f) / step));
    }

    private Vector2 SizeOf(int columns, int rows) => CellSize * new Vector2(columns, rows) + Spacing * new Vector2(columns - 1, rows - 1);
}

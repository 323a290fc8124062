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

    /// <summary>Widens the cells until their row is full.</summary>
    public bool Stretch
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Puts the last row into the middle when it is not full.</summary>
    public bool CentresLastRow
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 InnerSize(List<UiRect> items) => SizeOf(items.Count, CellSize);

    protected override void Arrange(List<UiRect> items)
    {
        var columns = ColumnCount();
        var cell = Stretch ? CellSize with { X = (Inner.X + Spacing.X) / columns - Spacing.X } : CellSize;
        var margin = Margin(SizeOf(items.Count, cell));
        for (var i = 0; i < items.Count; i++)
        {
            var place = new Vector2(i % columns + (CentresLastRow ? ShiftOf(i, items.Count, columns) : 0), i / columns);
            Place(items[i], margin + place * (cell + Spacing), cell);
        }
    }

    /// <summary>Half of the columns that stay free beside an item.</summary>
    private static float ShiftOf(int item, int items, int columns) =>
        items > columns && item >= items - items % columns ? (columns - items % columns) / 2f : 0;

    private int ColumnCount()
    {
        if (Columns > 0) return Columns;
        var step = MathF.Max(CellSize.X + Spacing.X, 1);
        return Math.Max(1, (int)((Inner.X + Spacing.X + 0.001f) / step));
    }

    private Vector2 SizeOf(int items, Vector2 cell)
    {
        if (items == 0) return Vector2.Zero;
        var columns = ColumnCount();
        var cells = new Vector2(Math.Min(columns, items), (items + columns - 1) / columns);
        return cell * cells + Spacing * (cells - Vector2.One);
    }
}

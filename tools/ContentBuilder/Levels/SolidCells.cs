using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Cell = (int X, int Y, int Z);

namespace Brenvale.ContentBuilder.Levels;

/// <summary>The cells of a fine grid through which a piece's surfaces run. Pieces touch where they have cells side by side.</summary>
internal static class SolidCells
{
    public const float Size = 0.04f;

    public static HashSet<Cell> Of(Piece piece)
    {
        var (cells, corners) = (new HashSet<Cell>(), piece.Solid.Corners);
        foreach (var triangle in piece.Solid.Triangles.Values.SelectMany(list => list.Chunk(3)))
        {
            foreach (var point in TrianglePoints.Spread(PlaceOf(triangle[0]), PlaceOf(triangle[1]), PlaceOf(triangle[2]), gap: 1))
                cells.Add(CellAt(point));
        }

        return cells;

        Vector3 PlaceOf(int corner) => (corners[corner].Position + piece.Middle) / Size;
    }

    /// <summary>A cell and those that share a side with it.</summary>
    public static Cell[] Around(Cell cell) =>
    [
        cell, cell with { X = cell.X - 1 }, cell with { X = cell.X + 1 }, cell with { Y = cell.Y - 1 }, cell with { Y = cell.Y + 1 },
        cell with { Z = cell.Z - 1 }, cell with { Z = cell.Z + 1 },
    ];

    private static Cell CellAt(Vector3 point) => ((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y), (int)MathF.Floor(point.Z));
}

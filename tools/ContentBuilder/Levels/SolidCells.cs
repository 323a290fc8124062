using System.Numerics;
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
            var (a, b, c) = (PlaceOf(triangle[0]), PlaceOf(triangle[1]), PlaceOf(triangle[2]));
            var steps = (int)MathF.Max((b - a).Length(), MathF.Max((c - a).Length(), (c - b).Length())) + 1;
            for (var i = 0; i <= steps; i++)
            {
                for (var j = 0; j <= steps - i; j++) cells.Add(CellAt(a + ((b - a) * i + (c - a) * j) / steps));
            }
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

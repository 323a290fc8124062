using System.Numerics;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Jigsaws;

/// <summary>How a picture is cut: 5 by 6 pieces, whose tabs reach into their neighbours. Sizes are in canvas units.</summary>
internal static class JigsawShape
{
    public const int Columns = 5;
    public const int Rows = 6;
    public const float Width = 600;
    public const float Height = 720;
    public const float Cell = Width / Columns;

    /// <summary>Room for the tabs on every side of a piece.</summary>
    public const float Margin = 45;

    /// <summary>The side of a piece's picture.</summary>
    public const float Piece = Cell + 2 * Margin;

    // Half of a tab, along the edge and outward, both as parts of the edge: three curves of three points each.
    private static readonly Vector2[] HalfTab =
    [
        new(0.2f, 0.02f), new(0.44f, -0.07f), new(0.41f, 0.05f),
        new(0.4f, 0.09f), new(0.33f, 0.1f), new(0.33f, 0.165f),
        new(0.33f, 0.235f), new(0.41f, 0.26f), new(0.5f, 0.26f),
    ];

    /// <summary>
    /// The outline of a piece, with the upper left corner of its cell at the origin. Pieces with tabs at their sides and such with
    /// tabs above and below take turns; the picture's edges are straight.
    /// </summary>
    /// <param name="row">Counted from the lower edge.</param>
    public static SKPath Outline(int column, int row)
    {
        var aside = (column + row) % 2 == 0 ? 1 : -1;
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        AddEdge(path, new(0, 0), new(Cell, 0), row == Rows - 1 ? 0 : -aside);
        AddEdge(path, new(Cell, 0), new(Cell, Cell), column == Columns - 1 ? 0 : aside);
        AddEdge(path, new(Cell, Cell), new(0, Cell), row == 0 ? 0 : -aside);
        AddEdge(path, new(0, Cell), new(0, 0), column == 0 ? 0 : aside);
        path.Close();
        return path.Detach();
    }

    /// <param name="tab">1 for a tab, -1 for the hole that one fits into, 0 for a straight edge.</param>
    private static void AddEdge(SKPathBuilder path, Vector2 from, Vector2 to, int tab)
    {
        if (tab == 0)
        {
            path.LineTo(to.X, to.Y);
            return;
        }

        var along = to - from;
        var outward = new Vector2(along.Y, -along.X) * tab;
        var other = HalfTab[..^1].Reverse().Select(point => point with { X = 1 - point.X }).Append(Vector2.UnitX);
        foreach (var curve in HalfTab.Concat(other).Select(point => from + along * point.X + outward * point.Y).Chunk(3))
            path.CubicTo(curve[0].X, curve[0].Y, curve[1].X, curve[1].Y, curve[2].X, curve[2].Y);
    }
}

using System.Numerics;
using Brenvale.ContentBuilder.Models;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Finds the piece that a stage begins with, and its outline on the table.</summary>
internal static class LevelFootprint
{
    private const int Directions = 48;

    /// <summary>The lowest piece that waits for no other; of equally low ones the widest.</summary>
    public static Piece FirstOf(Stage stage) =>
        stage.Pieces.OrderBy(piece => piece.After.Count > 0).ThenBy(piece => MathF.Round(BottomOf(piece) * 20))
            .ThenByDescending(AreaOf).First();

    public static float BottomOf(Piece piece) => piece.Middle.Y + piece.Solid.Bounds().Min.Y;

    /// <summary>The convex outline seen from above, clockwise, as x and z around the piece's middle.</summary>
    public static IEnumerable<Vector2> OutlineOf(Piece piece)
    {
        var points = piece.Solid.Corners.Select(corner => new Vector2(corner.Position.X, corner.Position.Z)).Distinct().ToList();
        return Enumerable.Range(0, Directions).Select(i => MathF.Tau * (i + 0.5f) / Directions)
            .Select(angle => new Vector2(MathF.Sin(angle), MathF.Cos(angle)))
            .Select(outward => points.MaxBy(point => Vector2.Dot(point, outward))).Distinct();
    }

    private static float AreaOf(Piece piece)
    {
        var (min, max) = piece.Solid.Bounds();
        return (max.X - min.X) * (max.Z - min.Z);
    }
}

using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>
/// A closed line around a solid, seen from above. A sharp corner is two points, one for each side it belongs to; a bevelled one
/// is two points a little apart, which makes the edge look round.
/// </summary>
internal sealed class Outline
{
    private Outline(List<Point> points, bool isConvex) => (Points, IsConvex) = (points, isConvex);

    /// <param name="Place">Where it is.</param>
    /// <param name="Normal">Where the side that it belongs to faces.</param>
    /// <param name="Outward">Where it moves when the outline grows by 1.</param>
    public readonly record struct Point(Vector2 Place, Vector2 Normal, Vector2 Outward);

    public IReadOnlyList<Point> Points { get; }

    public bool IsConvex { get; }

    public static Outline Circle(float radius, int sides)
    {
        var points = new List<Point>();
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            var way = new Vector2(cos, sin);
            points.Add(new Point(way * radius, way, way));
        }

        return new Outline(points, true);
    }

    /// <summary>A regular shape with flat sides, one of them in front.</summary>
    public static Outline Regular(float radius, int sides, float bevel)
    {
        var corners = new Vector2[sides];
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / sides - MathF.PI / 2);
            corners[i] = new Vector2(cos, sin) * radius;
        }

        return Polygon(corners, bevel);
    }

    public static Outline Rectangle(float width, float depth, float bevel)
    {
        var (x, z) = (width / 2, depth / 2);
        return Polygon([new(-x, -z), new(x, -z), new(x, z), new(-x, z)], bevel);
    }

    public static Outline Polygon(IReadOnlyList<Vector2> corners, float bevel)
    {
        if (Area(corners) < 0) corners = [.. corners.Reverse()];
        var points = new List<Point>();
        var isConvex = true;
        for (var i = 0; i < corners.Count; i++)
        {
            var (before, at, after) = (corners[(i + corners.Count - 1) % corners.Count], corners[i], corners[(i + 1) % corners.Count]);
            var (arriving, leaving) = (Vector2.Normalize(at - before), Vector2.Normalize(after - at));
            var (first, second) = (RightOf(arriving), RightOf(leaving));
            var turn = arriving.X * leaving.Y - arriving.Y * leaving.X;
            isConvex &= turn > -1e-4f;
            var outward = (first + second) / Math.Max(1 + Vector2.Dot(first, second), 0.2f);
            if (turn <= 0 || bevel <= 0)
            {
                points.Add(new Point(at, first, outward));
                points.Add(new Point(at, second, outward));
                continue;
            }

            var room = MathF.Min(Vector2.Distance(before, at), Vector2.Distance(at, after)) * 0.45f;
            var cut = MathF.Min(bevel * turn / (1 + Vector2.Dot(arriving, leaving) + 1e-4f), room);
            points.Add(new Point(at - arriving * cut, first, first));
            points.Add(new Point(at + leaving * cut, second, second));
        }

        return new Outline(points, isConvex);
    }

    public static float Area(IReadOnlyList<Vector2> corners)
    {
        var sum = 0f;
        for (var i = 0; i < corners.Count; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Count]);
            sum += a.X * b.Y - a.Y * b.X;
        }

        return sum / 2;
    }

    private static Vector2 RightOf(Vector2 way) => new(way.Y, -way.X);
}

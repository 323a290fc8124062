/*
 * Builds round solids in three ways. Ball and Dome hand a piece of an arc to Arc, which like Lathe
 * stacks rings of different radius on a circle and lofts them. Torus places its points and faces
 * itself, and Blob starts from the ball of triangles that Icosphere refines through Split and then
 * pushes its points in and out at random. Ball, Torus and Blob are raised so that they stand on
 * the ground instead of being centred on it.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Recipes;

namespace Brenvale.ContentBuilder.Models.Shapes;

/// <summary>Solids that are round all over.</summary>
internal static class Rounds
{
    /// <summary>What has a smaller radius looks round with fewer sides.</summary>
    private const float Small = 0.08f;

    public static Solid Ball(Attributes values, Tools tools)
    {
        var radius = values.Number("r", 0.5f);
        var sides = values.Count("sides", radius < Small ? 10 : 18);
        // A whole arc from pole to pole; the lift puts the lower pole at height 0.
        return Arc(radius, radius, sides, -90, 90, lift: radius);
    }

    /// <summary>r, h: the upper half of a ball, stretched to its height.</summary>
    public static Solid Dome(Attributes values, Tools tools)
    {
        var radius = values.Number("r", 0.5f);
        return Arc(radius, values.Number("h", radius), values.Count("sides", 20), 0, 90, lift: 0);
    }

    /// <summary>points: radius and height of each ring from the ground up.</summary>
    public static Solid Lathe(Attributes values, Tools tools)
    {
        // A point gives radius first and height second, but a ring takes them the other way round.
        // A radius of 0, as at a tip, becomes 0.001 so that the ring keeps some width.
        Ring[] rings = [.. values.Points("points").Select(point => new Ring(point.Y, MathF.Max(point.X, 0.001f)))];
        return new Loft(Outline.Circle(1, values.Count("sides", rings.Max(ring => ring.Scale) < Small ? 12 : 20)), rings).Build();
    }

    /// <summary>r, pipe: a ring that lies on the ground.</summary>
    public static Solid Torus(Attributes values, Tools tools)
    {
        // The radius runs to the middle of the pipe, so 0.5 with a pipe of 0.1 is 0.6 from centre
        // to outer edge.
        var (radius, pipe) = (values.Number("r", 0.5f), values.Number("pipe", 0.1f));
        var (sides, steps) = radius < Small ? (values.Count("sides", 12), 6) : (values.Count("sides", 20), 8);
        var solid = new Solid();
        // Both loops include their end, so the first points are added again at the seam, and the
        // faces there need no wrapping.
        for (var i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
            for (var j = 0; j <= steps; j++)
            {
                var (up, along) = MathF.SinCos(MathF.Tau * j / steps);
                var normal = new Vector3(cos * along, up, sin * along);
                var at = solid.Add(new Vector3(cos, 0, sin) * radius + normal * pipe + Vector3.UnitY * pipe, normal);
                // A ring has steps + 1 points, so at - steps - 1 is the same point on the ring
                // before. With 8 steps, point 10 joins 9, 0 and 1. The first ring and the first
                // point of a ring have nothing behind them to join.
                if (i > 0 && j > 0) solid.Join(at, at - 1, at - steps - 2, at - steps - 1);
            }
        }

        return solid;
    }

    /// <summary>size, rough, smooth: a crumpled ball, for leaves, bushes, snow, smoke and clouds.</summary>
    public static Solid Blob(Attributes values, Tools tools)
    {
        var size = values.Vector("size", Vector3.One);
        var rough = values.Number("rough", 0.12f);
        var (points, faces) = Icosphere(values.Count("detail", 2));
        // Halving the unit ball makes it 1 across, so size is the full measure. A rough of 0.12
        // gives radii from 0.44 to 0.56. Points are moved before the faces are made, so
        // neighbouring faces still meet.
        for (var i = 0; i < points.Count; i++) points[i] *= (1 + (tools.Random.NextSingle() - 0.5f) * 2 * rough) / 2;

        var solid = new Solid();
        var lift = Vector3.UnitY * size.Y / 2;
        foreach (var (a, b, c) in faces)
        {
            var (first, second, third) = (points[a] * size + lift, points[b] * size + lift, points[c] * size + lift);
            var normal = Vector3.Normalize(Vector3.Cross(second - first, third - first));
            // Makes the normal look away from the centre, whichever way round the three corners
            // run.
            if (Vector3.Dot(normal, points[a]) < 0) normal = -normal;
            // Between flat and round: the folds show, the whole still looks soft.
            var at = solid.Add(first, normal + Vector3.Normalize(points[a]) * 0.8f);
            solid.Add(second, normal + Vector3.Normalize(points[b]) * 0.8f);
            solid.Add(third, normal + Vector3.Normalize(points[c]) * 0.8f);
            solid.Join(at, at + 1, at + 2);
        }

        return solid;
    }

    /// <summary>
    /// Rings go from the angle from to the angle to, in degrees, where 0 is the widest place and 90
    /// the top. Height and radius are separate, so the arc may be stretched.
    /// </summary>
    private static Solid Arc(float radius, float height, int sides, float from, float to, float lift)
    {
        // Takes the share of the sides that the arc covers, but at least 4: a ball with 18 sides
        // gets 9 steps, a dome with 20 gets 5.
        var steps = Math.Max((int)(sides * (to - from) / 360), 4);
        var rings = new Ring[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / steps) * MathF.PI / 180);
            // At the poles the cosine is about 0 and may come out slightly negative, hence the
            // lower limit.
            rings[i] = new Ring(sin * height + lift, MathF.Max(cos * radius, 0.001f));
        }

        return new Loft(Outline.Circle(1, sides), rings).Build();
    }

    /// <summary>
    /// Detail 1 or less leaves the 20 faces of the icosahedron; each further level makes four of
    /// one, so 2 gives 80 and 3 gives 320.
    /// </summary>
    private static (List<Vector3> Points, List<(int A, int B, int C)> Faces) Icosphere(int detail)
    {
        var golden = (1 + MathF.Sqrt(5)) / 2;
        List<Vector3> points =
        [
            new(-1, golden, 0), new(1, golden, 0), new(-1, -golden, 0), new(1, -golden, 0), new(0, -1, golden), new(0, 1, golden),
            new(0, -1, -golden), new(0, 1, -golden), new(golden, 0, -1), new(golden, 0, 1), new(-golden, 0, -1), new(-golden, 0, 1),
        ];
        List<(int A, int B, int C)> faces =
        [
            (0, 11, 5), (0, 5, 1), (0, 1, 7), (0, 7, 10), (0, 10, 11), (1, 5, 9), (5, 11, 4), (11, 10, 2), (10, 7, 6), (7, 1, 8),
            (3, 9, 4), (3, 4, 2), (3, 2, 6), (3, 6, 8), (3, 8, 9), (4, 9, 5), (2, 4, 11), (6, 2, 10), (8, 6, 7), (9, 8, 1),
        ];
        // Brings the corners to length 1, the same distance at which Split puts its new points.
        for (var i = 0; i < points.Count; i++) points[i] = Vector3.Normalize(points[i]);
        for (; detail > 1; detail--) faces = Split(points, faces);
        return (points, faces);
    }

    /// <summary>
    /// Appends to the points it is given, so existing indexes stay valid, and returns a new list of
    /// faces with the same turning sense.
    /// </summary>
    private static List<(int A, int B, int C)> Split(List<Vector3> points, List<(int A, int B, int C)> faces)
    {
        var middles = new Dictionary<(int, int), int>();
        var finer = new List<(int, int, int)>();
        foreach (var (a, b, c) in faces)
        {
            var (ab, bc, ca) = (Middle(a, b), Middle(b, c), Middle(c, a));
            finer.AddRange([(a, ab, ca), (b, bc, ab), (c, ca, bc), (ab, bc, ca)]);
        }

        return finer;

        int Middle(int a, int b)
        {
            // Two faces run along their common edge in opposite directions. Sorting the ends lets
            // both find the same middle point; with two separate ones, Blob's random moves would
            // tear the edge open.
            var key = (Math.Min(a, b), Math.Max(a, b));
            if (middles.TryGetValue(key, out var known)) return known;
            points.Add(Vector3.Normalize(points[a] + points[b]));
            return middles[key] = points.Count - 1;
        }
    }
}

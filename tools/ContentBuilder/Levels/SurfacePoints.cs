/*
 * Walks a solid's triangles in their stored order while adding up their areas, and yields a random
 * point each time the running sum passes the next multiple of a fixed step. A triangle's share of
 * points thus follows its area: large ones get many, tiny ones often none.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>Points that lie evenly over the surface of a model, however large its triangles are.</summary>
internal static class SurfacePoints
{
    public static IEnumerable<(Vector3 Point, Vector3 Normal)> Spread(Solid solid, int count)
    {
        var places = solid.Corners.ConvertAll(corner => corner.Position);
        var triangles = solid.Triangles.Values.SelectMany(list => list.Chunk(3))
            .Select(triangle => (places[triangle[0]], places[triangle[1]], places[triangle[2]])).ToList();
        var step = triangles.Sum(AreaOf) / count;
        // The first mark lies half a step in: area 10 and count 5 give marks at 1, 3, 5, 7 and 9.
        // The fixed seed repeats the same points for the same solid.
        var (next, passed, random) = (step / 2, 0f, new Random(1));
        foreach (var triangle in triangles)
        {
            for (passed += AreaOf(triangle); next < passed; next += step)
            {
                var (a, b, c) = triangle;
                var (u, v) = (random.NextSingle(), random.NextSingle());
                // Folds the far half of the parallelogram back into the triangle: (0.8, 0.6)
                // becomes (0.2, 0.4).
                if (u + v > 1) (u, v) = (1 - u, 1 - v);
                yield return (a + (b - a) * u + (c - a) * v, Vector3.Normalize(Vector3.Cross(b - a, c - a)));
            }
        }
    }

    private static float AreaOf((Vector3 A, Vector3 B, Vector3 C) triangle) =>
        Vector3.Cross(triangle.B - triangle.A, triangle.C - triangle.A).Length() / 2;
}

using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>Fills any flat outline with triangles, by cutting off one ear after the other.</summary>
internal static class Triangulator
{
    /// <summary>The triangles as numbers of the given corners; these may run either way, and may repeat.</summary>
    public static List<(int A, int B, int C)> Fill(IReadOnlyList<Vector2> corners)
    {
        var left = Enumerable.Range(0, corners.Count).ToList();
        if (Outline.Area(corners) < 0) left.Reverse();
        var triangles = new List<(int, int, int)>();
        var at = 0;
        for (var misses = 0; left.Count > 2 && misses <= left.Count; at++)
        {
            var (a, b, c) = (left[at % left.Count], left[(at + 1) % left.Count], left[(at + 2) % left.Count]);
            if (!IsEar(corners, left, a, b, c))
            {
                misses++;
                continue;
            }

            triangles.Add((a, b, c));
            left.RemoveAt((at + 1) % left.Count);
            misses = 0;
        }

        return triangles;
    }

    /// <summary>Joins an outline and the holes in it to one line without holes, along the shortest bridges.</summary>
    public static List<Vector2> Bridge(List<Vector2> outline, IEnumerable<List<Vector2>> holes)
    {
        var whole = Outline.Area(outline) < 0 ? Enumerable.Reverse(outline).ToList() : [.. outline];
        foreach (var hole in holes.OrderByDescending(hole => hole.Max(corner => corner.X)))
        {
            var around = Outline.Area(hole) > 0 ? Enumerable.Reverse(hole).ToList() : hole;
            var (from, to) = Nearest(whole, around);
            whole.InsertRange(from + 1, [.. around[to..], .. around[..(to + 1)], whole[from]]);
        }

        return whole;
    }

    private static (int From, int To) Nearest(List<Vector2> whole, List<Vector2> hole)
    {
        var best = (From: 0, To: 0);
        var shortest = float.MaxValue;
        for (var from = 0; from < whole.Count; from++)
        {
            for (var to = 0; to < hole.Count; to++)
            {
                var length = Vector2.DistanceSquared(whole[from], hole[to]);
                if (length >= shortest) continue;
                (best, shortest) = ((from, to), length);
            }
        }

        return best;
    }

    private static bool IsEar(IReadOnlyList<Vector2> corners, List<int> left, int a, int b, int c)
    {
        var (first, second, third) = (corners[a], corners[b], corners[c]);
        if (Side(first, second, third) < 0) return false;
        foreach (var other in left)
        {
            var point = corners[other];
            if (point == first || point == second || point == third) continue;
            if (Side(first, second, point) >= 0 && Side(second, third, point) >= 0 && Side(third, first, point) >= 0) return false;
        }

        return true;
    }

    private static float Side(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}

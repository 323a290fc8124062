using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>Fills any flat outline with triangles, by cutting off one ear after the other.</summary>
internal static class Triangulator
{
    /// <summary>The triangles as numbers of the given corners; these may run either way, and may repeat.</summary>
    public static List<(int A, int B, int C)> Fill(IReadOnlyList<Vector2> corners)
    {
        var left = Enumerable.Range(0, corners.Count).Where(i => corners[i] != corners[(i + 1) % corners.Count]).ToList();
        if (Outline.Area(corners) < 0) left.Reverse();
        var triangles = new List<(int, int, int)>();
        var at = 0;
        for (var misses = 0; left.Count > 2 && misses <= 2 * left.Count; at++)
        {
            var (a, b, c) = (left[at % left.Count], left[(at + 1) % left.Count], left[(at + 2) % left.Count]);
            var isFlat = Side(corners[a], corners[b], corners[c]) == 0;
            // Corners on a straight side belong to other triangles, unless no ear is left.
            if (isFlat ? misses <= left.Count : !IsEar(corners, left, a, b, c))
            {
                misses++;
                continue;
            }

            if (!isFlat) triangles.Add((a, b, c));
            left.RemoveAt((at + 1) % left.Count);
            misses = 0;
        }

        return triangles;
    }

    /// <summary>Joins an outline and the holes in it to one line without holes, along the shortest bridges that cross nothing.</summary>
    public static List<Vector2> Bridge(List<Vector2> outline, IEnumerable<List<Vector2>> holes)
    {
        var whole = Turned(outline, isHole: false);
        var left = holes.Select(hole => Turned(hole, isHole: true)).OrderByDescending(hole => hole.Max(corner => corner.X)).ToList();
        while (left.Count > 0)
        {
            var hole = left[0];
            var (from, to) = ShortestBridge(whole, hole, [whole, .. left]);
            whole.InsertRange(from + 1, [.. hole[to..], .. hole[..(to + 1)], whole[from]]);
            left.RemoveAt(0);
        }

        return whole;
    }

    private static List<Vector2> Turned(List<Vector2> line, bool isHole) =>
        Outline.Area(line) > 0 == isHole ? Enumerable.Reverse(line).ToList() : [.. line];

    private static (int From, int To) ShortestBridge(List<Vector2> whole, List<Vector2> hole, List<List<Vector2>> lines)
    {
        var bridges =
            from start in Enumerable.Range(0, whole.Count)
            from end in Enumerable.Range(0, hole.Count)
            orderby Vector2.DistanceSquared(whole[start], hole[end])
            select (start, end);
        return bridges.FirstOrDefault(bridge =>
            IsInside(whole, bridge.start, hole[bridge.end]) && !lines.Exists(line => Crosses(line, whole[bridge.start], hole[bridge.end])));
    }

    /// <summary>The way from that corner to the point starts on the inner side; corners at the ends of bridges share their place.</summary>
    private static bool IsInside(List<Vector2> line, int corner, Vector2 point)
    {
        var (before, at, after) = (line[(corner + line.Count - 1) % line.Count], line[corner], line[(corner + 1) % line.Count]);
        var (isLeftOfFirst, isLeftOfSecond) = (Side(before, at, point) > 0, Side(at, after, point) > 0);
        return Side(before, at, after) > 0 ? isLeftOfFirst && isLeftOfSecond : isLeftOfFirst || isLeftOfSecond;
    }

    private static bool Crosses(List<Vector2> line, Vector2 from, Vector2 to)
    {
        for (var i = 0; i < line.Count; i++)
        {
            var (a, b) = (line[i], line[(i + 1) % line.Count]);
            if (a == from || a == to || b == from || b == to) continue;
            if (Side(from, to, a) * Side(from, to, b) <= 0 && Side(a, b, from) * Side(a, b, to) <= 0) return true;
        }

        return false;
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

    // Corners on one line must count as such, which the rounding of float products would hide.
    private static double Side(Vector2 from, Vector2 to, Vector2 point) =>
        ((double)to.X - from.X) * ((double)point.Y - from.Y) - ((double)to.Y - from.Y) * ((double)point.X - from.X);
}

/*
 * Maps a share of a polyline's total length to a point on it, so equal shares cover equal
 * distances however unevenly the points lie.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Points joined by straight lines.</summary>
internal sealed class StraightPath(IReadOnlyList<Vector3> points)
{
    private readonly float length = Enumerable.Range(1, Math.Max(points.Count - 1, 0)).Sum(i => Vector3.Distance(points[i - 1], points[i]));

    public Vector3 At(float part)
    {
        var left = part * length;
        for (var i = 1; i < points.Count; i++)
        {
            var step = Vector3.Distance(points[i - 1], points[i]);
            // With part at 0 or above, a zero-length segment fails this test, so the division
            // never sees zero.
            if (left < step) return Vector3.Lerp(points[i - 1], points[i], left / step);
            left -= step;
        }

        return points[^1];
    }
}

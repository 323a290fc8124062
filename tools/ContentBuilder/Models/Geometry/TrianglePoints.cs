using System.Numerics;

namespace Brenvale.ContentBuilder.Models.Geometry;

/// <summary>Points that lie all over a triangle, its edges included.</summary>
internal static class TrianglePoints
{
    /// <param name="gap">How far they are apart at the most.</param>
    public static IEnumerable<Vector3> Spread(Vector3 a, Vector3 b, Vector3 c, float gap)
    {
        // In rows along the shortest edge, so that a sliver has few of them.
        var (ab, bc, ca) = (Vector3.Distance(a, b), Vector3.Distance(b, c), Vector3.Distance(c, a));
        if (ab < bc && ab <= ca) (a, b, c, ab, bc, ca) = (c, a, b, ca, ab, bc);
        else if (ca < bc) (a, b, c, ab, bc, ca) = (b, c, a, bc, ca, ab);

        var rows = (int)MathF.Ceiling(MathF.Max(ab, ca) / gap) + 1;
        for (var row = 0; row <= rows; row++)
        {
            var down = (float)row / rows;
            var (start, end) = (Vector3.Lerp(a, b, down), Vector3.Lerp(a, c, down));
            var steps = (int)MathF.Ceiling(bc * down / gap);
            yield return start;
            for (var i = 1; i <= steps; i++) yield return Vector3.Lerp(start, end, (float)i / steps);
        }
    }
}

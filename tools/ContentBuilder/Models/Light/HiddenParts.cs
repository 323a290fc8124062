using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;

namespace Brenvale.ContentBuilder.Models.Light;

/// <summary>Finds triangles that lie inside other things: feet in the ground, backs on walls.</summary>
internal sealed class HiddenParts(Solid solid, SkyLight light)
{
    private const float SmallestGap = 0.025f;

    /// <summary>The solid without them. Its corners know their light already.</summary>
    public Solid LeaveOut()
    {
        foreach (var (material, triangles) in solid.Triangles.ToArray())
        {
            var isHidden = new bool[triangles.Count / 3];
            Parallel.For(0, isHidden.Length, i => isHidden[i] = IsHidden(triangles, i * 3));
            solid.Triangles[material] = [.. triangles.Where((_, i) => !isHidden[i / 3])];
        }

        return Welder.Weld(solid);
    }

    private bool IsHidden(List<int> triangles, int first)
    {
        var (a, b, c) = (solid.Corners[triangles[first]], solid.Corners[triangles[first + 1]], solid.Corners[triangles[first + 2]]);
        if (a.Openness >= 0 || b.Openness >= 0 || c.Openness >= 0) return false;

        // Its middle may peep out all the same.
        var normal = Vector3.Normalize(a.Normal + b.Normal + c.Normal);
        return TrianglePoints.Spread(a.Position, b.Position, c.Position, SmallestGap).All(point => light.IsInside(point, normal));
    }
}

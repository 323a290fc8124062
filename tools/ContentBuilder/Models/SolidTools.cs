using System.Numerics;
using Brenvale.ContentBuilder.Models.Geometry;
using Brenvale.ContentBuilder.Models.Light;

namespace Brenvale.ContentBuilder.Models;

/// <summary>Models as one solid, and solids as something that stops light.</summary>
internal static class SolidTools
{
    /// <summary>All triangles of the nodes, where they stand in the world.</summary>
    public static Solid Merge(this IEnumerable<ModelNode> nodes)
    {
        var whole = new Solid();
        foreach (var (node, toWorld) in nodes.SelectMany(node => node.WithPlaces())) whole.Append(node.Solid, toWorld, Vector3.One);
        return whole;
    }

    /// <summary>The places of the corners of all triangles, three for each.</summary>
    public static Vector3[] TriangleCorners(this Solid solid)
    {
        var (places, next) = (new Vector3[solid.Triangles.Values.Sum(triangles => triangles.Count)], 0);
        foreach (var triangles in solid.Triangles.Values)
        {
            foreach (var corner in triangles) places[next++] = solid.Corners[corner].Position;
        }

        return places;
    }

    public static TriangleTree ToTree(this Solid solid) => new(solid.TriangleCorners());

    public static (Vector3 Min, Vector3 Max) Bounds(this Solid solid)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in solid.Corners) (min, max) = (Vector3.Min(min, corner.Position), Vector3.Max(max, corner.Position));
        return (min, max);
    }
}

using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Tests rays against the triangles of models, for taps on shapes that no box fits.</summary>
public static class MeshHits
{
    /// <summary>The shown mesh of a model that a ray meets first, and how far away; null when it passes the model.</summary>
    public static SolidRenderer? MeshAt(this SceneObject model, Ray ray, out float distance)
    {
        (SolidRenderer? nearest, distance) = (null, float.MaxValue);
        foreach (var renderer in model.GetAllBelow<SolidRenderer>())
        {
            if (renderer.IsRunning && renderer.Mesh != null && Hits(renderer, ray, ref distance)) nearest = renderer;
        }

        return nearest;
    }

    /// <summary>Shortens the distance to that of the nearest triangle, if there is one within it.</summary>
    private static bool Hits(SolidRenderer renderer, in Ray ray, ref float distance)
    {
        var (toWorld, box) = (renderer.Owner.ToWorld, renderer.LocalBounds);
        if (!OrientedBox.Of(toWorld, box.Centre, box.Extents).Hits(ray, distance, out _) || !Matrix4x4.Invert(toWorld, out var toMesh))
            return false;

        // The direction is scaled like the mesh, so distances stay those of the world.
        var (start, way) = (Vector3.Transform(ray.Origin, toMesh), Vector3.TransformNormal(ray.Direction, toMesh));
        var vertices = renderer.Mesh!.Vertices;
        var indices = renderer.Mesh.Indices;
        var isHit = false;
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var corner = vertices[indices[i]].Position;
            var (one, other) = (vertices[indices[i + 1]].Position - corner, vertices[indices[i + 2]].Position - corner);
            if (Meets(start - corner, way, one, other) is >= 0 and var found && found < distance) (distance, isHit) = (found, true);
        }

        return isHit;
    }

    /// <summary>Where a line meets the triangle between two edges from the origin; not a number when it passes it.</summary>
    private static float Meets(Vector3 start, Vector3 way, Vector3 one, Vector3 other)
    {
        var (across, aside) = (Vector3.Cross(way, other), Vector3.Cross(start, one));
        var volume = Vector3.Dot(one, across);
        var (u, v) = (Vector3.Dot(start, across) / volume, Vector3.Dot(way, aside) / volume);
        return u >= 0 && v >= 0 && u + v <= 1 ? Vector3.Dot(other, aside) / volume : float.NaN;
    }
}

using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Tests rays against the triangles of models, for taps on shapes that no box fits.</summary>
public static class MeshHits
{
    /// <summary>True when the ray meets a shown mesh of the model within a length.</summary>
    public static bool IsHit(this SceneObject model, Ray ray, float length) =>
        model.GetAllBelow<SolidRenderer>().Exists(renderer => renderer.IsRunning && renderer.Mesh != null && Hits(renderer, ray, length));

    private static bool Hits(SolidRenderer renderer, in Ray ray, float length)
    {
        var (toWorld, box) = (renderer.Owner.ToWorld, renderer.LocalBounds);
        if (!OrientedBox.Of(toWorld, box.Centre, box.Extents).Hits(ray, length, out _) || !Matrix4x4.Invert(toWorld, out var toMesh))
            return false;

        // The direction is scaled like the mesh, so distances stay those of the world.
        var (start, way) = (Vector3.Transform(ray.Origin, toMesh), Vector3.TransformNormal(ray.Direction, toMesh));
        var vertices = renderer.Mesh!.Vertices;
        var indices = renderer.Mesh.Indices;
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            var corner = vertices[indices[i]].Position;
            var (one, other) = (vertices[indices[i + 1]].Position - corner, vertices[indices[i + 2]].Position - corner);
            if (Meets(start - corner, way, one, other) is >= 0 and var distance && distance <= length) return true;
        }

        return false;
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

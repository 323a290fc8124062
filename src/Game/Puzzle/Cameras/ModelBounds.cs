using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Measures the meshes below an object, hidden ones included.</summary>
internal static class ModelBounds
{
    private const float RingHeight = 0.1f;
    private static readonly int[] Ends = [-1, 1];

    /// <summary>The box around all meshes; without any, the object's position.</summary>
    public static Box3 Of(SceneObject model)
    {
        Box3? all = null;
        foreach (var box in Boxes(model)) all = all?.Join(box) ?? box;
        return all ?? new Box3(model.Position, Vector3.Zero);
    }

    public static IEnumerable<Box3> Boxes(SceneObject model)
    {
        foreach (var mesh in Meshes(model)) yield return mesh.Bounds;
    }

    /// <summary>The corners of the box around each mesh.</summary>
    public static IEnumerable<Vector3> Corners(SceneObject model) =>
        from box in Boxes(model)
        from x in Ends
        from y in Ends
        from z in Ends
        select box.Centre + box.Extents * new Vector3(x, y, z);

    /// <summary>How far the meshes reach from the world's vertical axis.</summary>
    public static float RadiusOf(SceneObject model)
    {
        var squared = 0f;
        foreach (var mesh in Meshes(model))
        {
            // The vertices count only where the corners of their box reach further than what is known.
            var reach = Vector3.Max(Vector3.Abs(mesh.Bounds.Min), Vector3.Abs(mesh.Bounds.Max)) with { Y = 0 };
            if (reach.LengthSquared() > squared) squared = Math.Max(squared, SquaredRadiusOf(mesh));
        }

        return MathF.Sqrt(squared);
    }

    /// <summary>How far the model reaches from the world's vertical axis at some heights: what it fills while it turns.</summary>
    public static IEnumerable<(float Height, float Radius)> RingsOf(SceneObject model)
    {
        var rings = new SortedDictionary<int, float>();
        foreach (var renderer in Meshes(model))
        {
            var toWorld = renderer.Owner.ToWorld;
            foreach (ref readonly var vertex in renderer.Mesh!.Vertices)
            {
                var place = Vector3.Transform(vertex.Position, toWorld);
                var ring = (int)MathF.Round(place.Y / RingHeight);
                rings[ring] = Math.Max(rings.GetValueOrDefault(ring), (place with { Y = 0 }).Length());
            }
        }

        return rings.Select(ring => (ring.Key * RingHeight, ring.Value));
    }

    private static IEnumerable<SolidRenderer> Meshes(SceneObject model) =>
        model.GetAllBelow<SolidRenderer>(withInactive: true).Where(mesh => mesh.Mesh != null);

    private static float SquaredRadiusOf(SolidRenderer renderer)
    {
        var (toWorld, squared) = (renderer.Owner.ToWorld, 0f);
        foreach (ref readonly var vertex in renderer.Mesh!.Vertices)
        {
            squared = Math.Max(squared, (Vector3.Transform(vertex.Position, toWorld) with { Y = 0 }).LengthSquared());
        }

        return squared;
    }
}

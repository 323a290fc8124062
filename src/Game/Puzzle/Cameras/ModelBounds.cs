using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Measures the meshes below an object, hidden ones included.</summary>
internal static class ModelBounds
{
    private static readonly int[] Ends = [-1, 1];

    /// <summary>The box around all meshes; without any, the object's position.</summary>
    public static Box3 Of(SceneObject model) =>
        Boxes(model).DefaultIfEmpty(new Box3(model.Position, Vector3.Zero)).Aggregate((all, box) => all.Join(box));

    public static IEnumerable<Box3> Boxes(SceneObject model) => Meshes(model).Select(mesh => mesh.Bounds);

    /// <summary>The corners of the box around each mesh.</summary>
    public static IEnumerable<Vector3> Corners(SceneObject model) =>
        from box in Boxes(model)
        from x in Ends
        from y in Ends
        from z in Ends
        select box.Centre + box.Extents * new Vector3(x, y, z);

    /// <summary>How far the meshes reach from the world's vertical axis.</summary>
    public static float RadiusOf(SceneObject model) => Meshes(model).Select(RadiusOf).DefaultIfEmpty().Max();

    private static IEnumerable<SolidRenderer> Meshes(SceneObject model) =>
        model.GetAllBelow<SolidRenderer>(withInactive: true).Where(mesh => mesh.Mesh != null);

    private static float RadiusOf(SolidRenderer renderer)
    {
        var (toWorld, squared) = (renderer.Owner.ToWorld, 0f);
        foreach (ref readonly var vertex in renderer.Mesh!.Vertices)
        {
            squared = Math.Max(squared, (Vector3.Transform(vertex.Position, toWorld) with { Y = 0 }).LengthSquared());
        }

        return MathF.Sqrt(squared);
    }
}

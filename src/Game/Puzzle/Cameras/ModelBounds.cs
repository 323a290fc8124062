using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Measures the meshes below an object, hidden ones included.</summary>
internal static class ModelBounds
{
    /// <summary>The box around all meshes; without any, the object's position.</summary>
    public static Box3 Of(SceneObject model) =>
        Boxes(model).DefaultIfEmpty(new Box3(model.Position, Vector3.Zero)).Aggregate((all, box) => all.Join(box));

    public static IEnumerable<Box3> Boxes(SceneObject model) =>
        model.GetAllBelow<SolidRenderer>(withInactive: true).Where(mesh => mesh.Mesh != null).Select(mesh => mesh.Bounds);
}

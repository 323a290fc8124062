using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Shows a skinned mesh, whose bones are scene objects.</summary>
public sealed class SkinnedMeshRenderer : SolidRenderer
{
    /// <summary>Limited by the number of uniforms that a shader may have.</summary>
    public const int MostBones = 64;

    private Vector4[] places = [];

    /// <summary>One object for each rest pose of the mesh, in the same order.</summary>
    public List<SceneObject> Bones { get; set; } = [];

    internal override ReadOnlySpan<Vector4> BonePlaces
    {
        get
        {
            if (Mesh is not { RestPoses.Count: > 0 } mesh || !Matrix4x4.Invert(Owner.ToWorld, out var toOwn)) return default;
            var count = Math.Min(Math.Min(Bones.Count, mesh.RestPoses.Count), MostBones);
            if (places.Length != count * 3) places = new Vector4[count * 3];
            for (var i = 0; i < count; i++)
            {
                var place = Bones[i] == null ? Matrix4x4.Identity : mesh.RestPoses[i] * Bones[i].ToWorld * toOwn;
                GpuSpace.WriteRows(place, places.AsSpan(i * 3));
            }

            return places;
        }
    }
}

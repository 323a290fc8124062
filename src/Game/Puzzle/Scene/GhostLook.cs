using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Makes a piece see-through, and gives every mesh of it its own materials back afterwards.</summary>
internal sealed class GhostLook
{
    private readonly List<(Renderer Mesh, List<Material> Materials)> changed = [];

    public void Apply(SceneObject piece)
    {
        Remove();
        if (Resources.Load<Material>("Mat/Transparent") is not { } ghost) return;
        foreach (var mesh in piece.GetAllBelow<MeshRenderer>(withInactive: true))
        {
            changed.Add((mesh, mesh.SharedMaterials));
            mesh.SharedMaterials = [ghost];
        }
    }

    public void Remove()
    {
        foreach (var (mesh, materials) in changed) mesh.SharedMaterials = materials;
        changed.Clear();
    }
}

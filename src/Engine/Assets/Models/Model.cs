namespace Brenvale.Engine;

/// <summary>A built model: its meshes by the names of their nodes, and the object that copies are taken from.</summary>
public sealed class Model : EngineObject
{
    private readonly ModelFile file;
    private readonly Mesh[] meshes;
    private readonly Material[] materials;
    private SceneObject? prototype;

    internal Model(string path, ModelFile file)
    {
        this.file = file;
        Name = path[(path.LastIndexOf('/') + 1)..];
        materials = [.. file.Materials.Select(MakeMaterial)];
        meshes = [.. file.Meshes.Select((_, mesh) => MakeMesh(mesh))];
        foreach (var node in file.Nodes.Where(node => node.Mesh >= 0)) meshes[node.Mesh].Name = node.Name;
    }

    /// <summary>The model's nodes as objects that are in no scene; the outermost one has the model's name.</summary>
    public SceneObject Prototype => prototype ??= MakePrototype();

    /// <summary>Unpacks the meshes in the background, so that nobody has to wait for them.</summary>
    public Task Prepare() => file.MeshData.Prepare();

    /// <summary>The mesh of the node of that name.</summary>
    public Mesh? FindMesh(string node)
    {
        foreach (var entry in file.Nodes)
        {
            if (entry.Mesh >= 0 && entry.Name == node) return meshes[entry.Mesh];
        }

        return null;
    }

    // A material that the content describes is shared by all models; another one has only its name and the model's own picture.
    private static Material MakeMaterial(ModelFile.MaterialEntry entry)
    {
        if (entry.Picture.IsEmpty && Resources.Load<Material>("Mat/" + entry.Name) is { } shared) return shared;
        var material = new Material(Shaders.Lit) { Name = entry.Name };
        if (!entry.Picture.IsEmpty)
            material.MainTexture = new Texture(entry.Width, entry.Height, entry.Picture.ToArray()) { Repeats = true };
        return material;
    }

    private Mesh MakeMesh(int number)
    {
        var entry = file.Meshes[number];
        var parts = entry.Parts.Select(part => new SubMesh(part.FirstIndex, part.IndexCount)).ToArray();
        return new Mesh(file.MeshData, number, parts, Box3.Between(entry.Min, entry.Max));
    }

    private SceneObject MakePrototype()
    {
        var made = new SceneObject[file.Nodes.Count];
        for (var i = 0; i < made.Length; i++)
        {
            var node = file.Nodes[i];
            made[i] = new SceneObject(App.Current.World, i == 0 ? Name : node.Name)
            {
                LocalPosition = node.Position,
                LocalRotation = node.Rotation,
                LocalScale = node.Scale,
            };
            if (node.Parent >= 0)
            {
                made[i].LinkParent(made[node.Parent]);
                made[node.Parent].ChildList.Add(made[i]);
            }

            if (node.Mesh >= 0) AddRenderer(made[i], node.Mesh);
        }

        return made[0];
    }

    private void AddRenderer(SceneObject item, int mesh)
    {
        var renderer = (MeshRenderer)item.Attach(new MeshRenderer());
        renderer.Mesh = meshes[mesh];
        renderer.SharedMaterials = [.. file.Meshes[mesh].Parts.Select(part => materials[part.Material])];
    }
}

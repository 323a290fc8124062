namespace Brenvale.Engine;

/// <summary>Finds single meshes: "model/Windmill/Sails" is that of the node Sails of the model Windmill.</summary>
internal sealed class MeshLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path)
    {
        var slash = path.LastIndexOf('/');
        return slash < 0 ? null : store.Load<Model>(path[..slash])?.FindMesh(path[(slash + 1)..]);
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) => [];
}

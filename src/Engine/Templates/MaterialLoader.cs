using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Materials, written as an element with the shader's name and a value for each property: a number, a colour, several numbers,
/// or the path of a texture.
/// </summary>
internal sealed class MaterialLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path)
    {
        var templates = App.Current.Get<Templates>();
        if (templates.Open(path) is not { } file) return null;
        var material = new Material(file["shader"] ?? "") { Name = path[(path.LastIndexOf('/') + 1)..] };
        if (file["shader"] is null) templates.Report(file.Place, "a material should name its shader");
        foreach (var value in file.Values)
        {
            if (value.Name != "shader") Set(material, value, templates);
        }

        return material;
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, ".xml").Select(store.Load<Material>).OfType<Material>();

    private static void Set(Material material, MarkupValue value, Templates templates)
    {
        if (templates.Reader.TryRead(typeof(Vector4), value.Text, out var numbers)) material.Set(value.Name, (Vector4)numbers!);
        else if (templates.TryLoad(typeof(Texture), value, out var texture)) material.Set(value.Name, (Texture?)texture);
    }
}

/*
 * Leaves the making of one template to Templates.Build; a folder goes through the store path by
 * path, and whatever yields no SceneObject is dropped.
 */
namespace Brenvale.Engine;

/// <summary>Templates and scenes, written in XML.</summary>
internal sealed class TemplateLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path) => App.Current.Get<Templates>().Build(path);

    public IEnumerable<object> LoadAll(AssetStore store, string path) =>
        store.FilesIn(path, ".xml").Select(store.Load<SceneObject>).OfType<SceneObject>();
}

/*
 * Passes on each model's Prototype, which the model builds once, so callers with the same model
 * share one object.
 */
namespace Brenvale.Engine;

/// <summary>Loads models as templates to instantiate.</summary>
internal sealed class ModelObjectLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path) => store.Load<Model>(path)?.Prototype;

    public IEnumerable<object> LoadAll(AssetStore store, string path) => store.LoadAll<Model>(path).Select(model => model.Prototype);
}

namespace Brenvale.Engine;

/// <summary>Gives a picture as a texture of its own, which can repeat or lie on a model.</summary>
internal sealed class TextureLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path) => store.Load<Sprite>(path)?.ToTexture();

    public IEnumerable<object> LoadAll(AssetStore store, string path) => store.LoadAll<Sprite>(path).Select(sprite => sprite.ToTexture());
}

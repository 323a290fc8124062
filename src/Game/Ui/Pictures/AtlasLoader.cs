/*
 * Makes an atlas from a loaded sprite sheet and builds its name lookup before handing it out, so a
 * duplicate name gives the last picture.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Gives sheets of pictures as atlases.</summary>
internal sealed class AtlasLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path)
    {
        if (store.Load<SpriteSheet>(path) is not { } sheet) return null;
        // An empty sheet still gives an atlas, only without a texture.
        var atlas = new UAtlasData(
            sheet.Sprites.Count > 0 ? sheet.Sprites[0].Texture : null,
            [.. sheet.Sprites.Select(sprite => new USpriteData(sprite.Name, sprite.Area, sprite))]);
        atlas.OnLoad();
        return atlas;
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path) => Load(store, path) is { } atlas ? [atlas] : [];
}

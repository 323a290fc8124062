/*
 * Looks a sprite up through its sheet: first by the last part of the path in the sheet that the
 * rest names, then in a sheet at the full path, by the same name or else its first sprite.
 */
namespace Brenvale.Engine;

/// <summary>Finds single sprites: "TextureUI/common/btn_yes" is btn_yes of the sheet TextureUI/common.</summary>
internal sealed class SpriteLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path)
    {
        var slash = path.LastIndexOf('/');
        var (folder, name) = (slash < 0 ? "" : path[..slash], path[(slash + 1)..]);
        var sprite = store.Load<SpriteSheet>(folder)?.Find(name);
        if (sprite is null && store.Load<SpriteSheet>(path) is { } whole) sprite = whole.Find(name) ?? whole.Sprites.FirstOrDefault();
        // Starts reading the page's pixels without waiting for them.
        if (sprite is not null && store is { IsShown: true, DefersPictures: false }) ((SheetPage)sprite.Texture).Prepare();
        return sprite;
    }

    public IEnumerable<object> LoadAll(AssetStore store, string path)
    {
        var sprites = store.LoadAll<SpriteSheet>(path).SelectMany(sheet => sheet.Sprites).ToArray();
        // With no sheets found, the path may still name one sprite.
        return sprites.Length > 0 || Load(store, path) is not { } single ? sprites : [single];
    }
}

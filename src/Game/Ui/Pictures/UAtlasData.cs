using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// The pictures of one sheet by their names; what is not there gives null. Every folder of pictures can be loaded as one:
/// <c>Resources.Load&lt;UAtlasData&gt;("TextureUI/Activity/Fragment/Fragment")</c>.
/// </summary>
public sealed class UAtlasData(Texture? texture, params USpriteData[] sprites)
{
    private Dictionary<string, USpriteData>? spriteDataDic;

    /// <summary>
    /// Builds the lookup by name. For duplicate names it gives the last picture, while the linear search gives the first.
    /// </summary>
    public void OnLoad()
    {
        if (spriteDataDic is not null) return;
        spriteDataDic = [];
        foreach (var sprite in sprites) spriteDataDic[sprite.Name] = sprite;
    }

    public USpriteData? GetSpriteDataByName(string name) =>
        spriteDataDic is null ? Array.Find(sprites, sprite => sprite.Name == name) : spriteDataDic.GetValueOrDefault(name);

    public Sprite? GetSpriteByName(string spriteName) => GetSpriteDataByName(spriteName)?.Sprite;

    /// <summary>The picture, cut out of the texture if it is only known by its place.</summary>
    public Sprite? GetSpriteByNameOrRect(string spriteName)
    {
        if (GetSpriteDataByName(spriteName) is not { } found) return null;
        return found.Sprite ?? (texture is null ? null : new Sprite(texture, found.Rect) { Name = spriteName });
    }

    /// <summary>The pixels of a picture as a texture of its own.</summary>
    public Texture? GetSpriteTextureByName(string spriteName) => GetSpriteTextureByUISpriteData(GetSpriteDataByName(spriteName));

    public Texture? GetSpriteTextureByUISpriteData(USpriteData? spriteData) => GetSpriteTextureBySprite(spriteData?.Sprite);

    public Texture? GetSpriteTextureBySprite(Sprite? sprite) => texture is null ? null : sprite.OrNone()?.ToTexture();
}

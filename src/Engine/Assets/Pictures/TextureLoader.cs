namespace Brenvale.Engine;

/// <summary>Gives a picture as a texture of its own, which can repeat or lie on a model.</summary>
internal sealed class TextureLoader : IAssetLoader
{
    public object? Load(AssetStore store, string path) => store.Load<Sprite>(path) is { } sprite ? TextureOf(sprite) : null;

    public IEnumerable<object> LoadAll(AssetStore store, string path) => store.LoadAll<Sprite>(path).Select(TextureOf);

    private static Texture TextureOf(Sprite sprite)
    {
        var page = sprite.Texture;
        var fineness = (float)page.PixelWidth / page.Width;
        var (left, top) = ((int)(sprite.Area.Min.X * fineness), (int)(sprite.Area.Min.Y * fineness));
        var (width, height) = ((int)MathF.Round(sprite.Area.Width * fineness), (int)MathF.Round(sprite.Area.Height * fineness));
        var pixels = new byte[width * height * 4];
        for (var row = 0; row < height; row++)
        {
            page.Pixels.AsSpan(((top + row) * page.PixelWidth + left) * 4, width * 4).CopyTo(pixels.AsSpan(row * width * 4));
        }

        PixelMath.Unpremultiply(pixels);
        return new Texture(width, height, pixels) { Name = sprite.Name };
    }
}

using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>Pictures as PNG files.</summary>
public static class TextureFiles
{
    /// <summary>The bytes of a PNG file; empty when the texture has no pixels in memory.</summary>
    public static byte[] EncodePng(this Texture texture)
    {
        if (texture.Pixels is not { } pixels) return [];
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var image = SKImage.FromPixelCopy(info, pixels);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    public static void SavePng(this Texture texture, string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, texture.EncodePng());
    }
}

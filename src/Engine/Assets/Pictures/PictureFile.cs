using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>Reads pictures that are no part of the content.</summary>
public static class PictureFile
{
    /// <summary>Null when the file is missing or no picture.</summary>
    public static Texture? TryRead(string path)
    {
        using var codec = File.Exists(path) ? SKCodec.Create(path) : null;
        if (codec is null) return null;
        using var bitmap = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Premul));
        return bitmap is null ? null : new Texture(bitmap.Width, bitmap.Height, bitmap.Bytes) { IsPremultiplied = true };
    }
}

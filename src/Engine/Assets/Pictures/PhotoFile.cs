using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>The form of a page of photos: a WebP picture with lossy colours and exact opacity.</summary>
public static class PhotoFile
{
    private const int Quality = 75;

    /// <param name="bitmap">Premultiplied 8-bit RGBA.</param>
    public static byte[] Write(SKBitmap bitmap)
    {
        using var pixmap = bitmap.PeekPixels();
        using var file = pixmap.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality))!;
        return file.ToArray();
    }

    /// <summary>Fills premultiplied RGBA pixels with the picture, scaled to their size.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    internal static void Read(byte[] file, int width, int height, byte[] pixels)
    {
        using var codec = SKCodec.Create(new MemoryStream(file)) ?? throw new InvalidDataException("it is no photo");
        using var whole = new SKBitmap(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (codec.GetPixels(whole.Info, whole.GetPixels()) != SKCodecResult.Success) throw new InvalidDataException("its end is missing");
        using var scaled =
            whole.Resize(whole.Info.WithSize(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        scaled.GetPixelSpan().CopyTo(pixels);
    }
}

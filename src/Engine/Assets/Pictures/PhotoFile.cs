using System.IO.Compression;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>The form of a page of photos: the colours as a JPEG picture, then the exact opacity, deflated.</summary>
public static class PhotoFile
{
    private const int Quality = 90;

    /// <param name="bitmap">Premultiplied 8-bit RGBA.</param>
    public static byte[] Write(SKBitmap bitmap)
    {
        var pixels = bitmap.GetPixelSpan();
        var opacity = new byte[pixels.Length / 4];
        for (var i = 0; i < opacity.Length; i++) opacity[i] = pixels[i * 4 + 3];

        using var pixmap = bitmap.PeekPixels();
        var options = new SKJpegEncoderOptions(Quality, SKJpegEncoderDownsample.Downsample420, SKJpegEncoderAlphaOption.Ignore);
        using var colors = pixmap.Encode(options)!;
        var file = new MemoryStream();
        file.Write(BitConverter.GetBytes((int)colors.Size));
        file.Write(colors.AsSpan());
        using (var deflate = new DeflateStream(file, CompressionLevel.Optimal)) deflate.Write(opacity);
        return file.ToArray();
    }

    /// <summary>Fills premultiplied RGBA pixels with the picture, scaled to their size.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    internal static void Read(byte[] file, int width, int height, byte[] pixels)
    {
        using var whole = Decode(file);
        using var scaled =
            whole.Resize(whole.Info.WithSize(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        scaled.GetPixelSpan().CopyTo(pixels);
    }

    private static SKBitmap Decode(byte[] file)
    {
        var length = file.Length < sizeof(int) ? 0 : BitConverter.ToInt32(file);
        if (length <= 0 || length > file.Length - sizeof(int)) throw new InvalidDataException("its end is missing");
        using var codec = SKCodec.Create(new MemoryStream(file, sizeof(int), length)) ?? throw new InvalidDataException("it is no photo");
        var bitmap = new SKBitmap(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        codec.GetPixels(bitmap.Info, bitmap.GetPixels());

        var opacity = new byte[bitmap.Width * bitmap.Height];
        using var stream = new DeflateStream(new MemoryStream(file[(sizeof(int) + length)..]), CompressionMode.Decompress);
        stream.ReadExactly(opacity);

        // The lossy colours spill a little over the edges, where a premultiplied colour can't exceed its opacity.
        var pixels = bitmap.GetPixelSpan();
        for (var i = 0; i < opacity.Length; i++)
        {
            if (opacity[i] == byte.MaxValue) continue;
            foreach (ref var channel in pixels.Slice(i * 4, 3)) channel = Math.Min(channel, opacity[i]);
            pixels[i * 4 + 3] = opacity[i];
        }

        return bitmap;
    }
}

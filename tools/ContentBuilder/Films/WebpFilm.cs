using System.Buffers.Binary;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Films;

/// <summary>
/// Writes an animated WebP picture out of still ones, each of which covers what changes from the one before. That takes a third of the
/// time of the encoder for whole animations, and its pictures can be encoded side by side.
/// </summary>
internal sealed class WebpFilm(int width, int height)
{
    private const int FileHeaderSize = 12;
    private const byte IsAnimated = 2;
    private const byte IsOpaque = 2;
    private readonly MemoryStream frames = new();

    /// <param name="area">Where the picture lies; its left and upper edge are even numbers.</param>
    /// <param name="milliseconds">How long it is shown.</param>
    /// <param name="picture">A still WebP picture without transparency.</param>
    public void Add(SKRectI area, int milliseconds, byte[] picture)
    {
        Span<byte> header = stackalloc byte[16];
        Write(header, area.Left / 2);
        Write(header[3..], area.Top / 2);
        Write(header[6..], area.Width - 1);
        Write(header[9..], area.Height - 1);
        Write(header[12..], milliseconds);
        header[15] = IsOpaque;
        AddChunk(frames, "ANMF"u8, header, picture.AsSpan(FileHeaderSize));
    }

    public byte[] ToArray()
    {
        Span<byte> format = stackalloc byte[10];
        format[0] = IsAnimated;
        Write(format[4..], width - 1);
        Write(format[7..], height - 1);
        var content = new MemoryStream();
        content.Write("WEBP"u8);
        AddChunk(content, "VP8X"u8, format, []);

        // The colour behind it, and how often it is shown: for ever.
        AddChunk(content, "ANIM"u8, stackalloc byte[6], []);
        frames.WriteTo(content);
        var file = new MemoryStream();
        AddChunk(file, "RIFF"u8, content.ToArray(), []);
        return file.ToArray();
    }

    private static void AddChunk(MemoryStream stream, ReadOnlySpan<byte> name, ReadOnlySpan<byte> header, ReadOnlySpan<byte> content)
    {
        Span<byte> size = stackalloc byte[sizeof(int)];
        BinaryPrimitives.WriteInt32LittleEndian(size, header.Length + content.Length);
        stream.Write(name);
        stream.Write(size);
        stream.Write(header);
        stream.Write(content);
    }

    /// <summary>A number of three bytes.</summary>
    private static void Write(Span<byte> place, int number)
    {
        for (var i = 0; i < 3; i++) place[i] = (byte)(number >> 8 * i);
    }
}

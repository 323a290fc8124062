using System.IO.Compression;

namespace Brenvale.Engine;

/// <summary>
/// A texture that many sprites share. Its size counts in canvas units whatever scale its pixels have, so that a window can
/// change to finer ones while it is shown.
/// </summary>
internal sealed class SheetPage : Texture
{
    private readonly SpriteSheet sheet;
    private readonly ContentFile file;
    private readonly SheetIndex.PageEntry entry;
    private readonly LogBuffer log = App.Current.Log;
    private Task<byte[]>? reading;
    private int scale;

    public SheetPage(SpriteSheet sheet, ContentFile file, SheetIndex.PageEntry entry)
        : base(entry.Width, entry.Height)
    {
        (this.sheet, this.file, this.entry) = (sheet, file, entry);
        (IsPremultiplied, IsOnlyShown, HasMipmaps) = (true, true, entry.IsPhoto);
    }

    /// <summary>The sheet lives as long as one of its sprites does.</summary>
    public SpriteSheet Sheet => sheet;

    /// <summary>True once the pixels are in memory or on the graphics card.</summary>
    public bool IsReady => Gpu is not null || reading is { IsCompleted: true };

    public override byte[]? Pixels
    {
        get => (reading ??= Read()).Result;
        set => reading = value is null ? null : Task.FromResult(value);
    }

    internal override int PixelWidth => PixelsOf(Width, scale);

    internal override int PixelHeight => PixelsOf(Height, scale);

    internal override bool HasPixels => reading is not null;

    public void UseScale(int number)
    {
        if (scale == number) return;
        scale = number;
        reading = null;
        Gpu?.Release();
        Gpu = null;
    }

    /// <summary>Reads no pixels that the graphics card has.</summary>
    internal override bool Prepare()
    {
        if (Gpu is null) reading ??= Read();
        return IsReady;
    }

    private static int PixelsOf(int length, int scale) => (int)(length * PictureScales.All[scale]);

    private static void Inflate(byte[] bytes, byte[] pixels)
    {
        using var stream = new DeflateStream(new MemoryStream(bytes), CompressionMode.Decompress);
        stream.ReadExactly(pixels);
    }

    // The scale may change while the pixels are read.
    private Task<byte[]> Read()
    {
        var readScale = scale;
        return Task.Run(() => Decode(readScale));
    }

    private byte[] Decode(int readScale)
    {
        var (width, height) = (PixelsOf(Width, readScale), PixelsOf(Height, readScale));
        var pixels = new byte[width * height * 4];
        var block = entry.Blocks[readScale];
        try
        {
            var bytes = file.Read(block.Start, block.Length);
            if (entry.IsPhoto) PhotoFile.Read(bytes, width, height, pixels);
            else Inflate(bytes, pixels);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or ArgumentException)
        {
            log.Error($"The pictures {Name} are damaged: {error.Message}");
        }

        KeepOpacity(pixels, width, height);
        return pixels;
    }
}

using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>A texture that fills up with small pictures, row by row.</summary>
internal sealed class AtlasPage : IDisposable
{
    private const int Gap = 1;
    private readonly List<(int Top, int Height, int Used)> rows = [];
    private readonly SKSurface surface;

    public AtlasPage(int width, int height)
    {
        var pixels = GC.AllocateArray<byte>(width * height * 4, pinned: true);
        Texture = new Texture(width, height, pixels) { Name = "Glyphs", IsPremultiplied = true };
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        unsafe
        {
            fixed (byte* start = pixels) surface = SKSurface.Create(info, (nint)start, info.RowBytes);
        }
    }

    public Texture Texture { get; }

    public SKCanvas Canvas => surface.Canvas;

    public bool TryAdd(int width, int height, out SKPointI place)
    {
        for (var i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            // A low picture in a high row would waste the rest of its column.
            if (height > row.Height || height < row.Height * 0.75f || row.Used + width + Gap > Texture.Width) continue;
            place = new SKPointI(row.Used, row.Top);
            rows[i] = row with { Used = row.Used + width + Gap };
            return true;
        }

        var top = rows.Count == 0 ? Gap : rows[^1].Top + rows[^1].Height + Gap;
        place = new SKPointI(Gap, top);
        if (top + height + Gap > Texture.Height || width + 2 * Gap > Texture.Width) return false;
        rows.Add((top, height, Gap + width + Gap));
        return true;
    }

    public void Dispose()
    {
        surface.Dispose();
        Texture.Destroy();
    }
}

using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;
using Brenvale.Engine;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Pictures;

/// <summary>Lays drawings out on pages, paints these at every scale, and writes the sheet that the game reads.</summary>
internal static class SheetWriter
{
    // At every scale, pictures begin at a whole pixel when they begin at a multiple of this.
    private const int Cell = 4;
    private const int PageCells = 1024 / Cell;
    private const int Margin = 4;

    // A large picture has a page of its own, so that only this one is in memory while it is shown.
    private const float LargestShared = 400;

    /// <summary>Writes a sheet whose sprites come in the order given, each followed by its grey twin.</summary>
    public static void Write(Stream file, IEnumerable<Drawing> drawings)
    {
        var all = drawings.SelectMany(drawing => drawing.HasGray ? [drawing, drawing.ToGray()] : new[] { drawing }).ToList();
        var pages = Lay(all);
        var painted = Concurrently(pages, page => (page.Width, page.Height, Blocks: Paint(page)));
        var sprites = pages.SelectMany((page, number) => page.Places.Select(place => ToEntry(place, number)));
        var order = all.Select((drawing, number) => (drawing.Name, number)).ToDictionary(entry => entry.Name, entry => entry.number);
        SheetIndex.Write(file, [.. sprites.OrderBy(sprite => order[sprite.Name])], painted);
    }

    private static List<Page> Lay(List<Drawing> drawings)
    {
        var shared = drawings.FindAll(drawing => MathF.Max(drawing.Size.X, drawing.Size.Y) <= LargestShared);
        var packer = new SheetPacker(PageCells, PageCells);
        var places = packer.Pack([.. shared.Select(drawing => (Cells(drawing.Size.X + Margin), Cells(drawing.Size.Y + Margin)))]);
        var pages = packer.Pages.Select(size => new Page(size.Width * Cell, size.Height * Cell, [])).ToList();
        for (var i = 0; i < shared.Count; i++)
            pages[places[i].Page].Places.Add(new Place(shared[i], places[i].X * Cell, places[i].Y * Cell));
        foreach (var large in drawings.Except(shared))
        {
            pages.Add(new Page(Cells(large.Size.X) * Cell, Cells(large.Size.Y) * Cell, [new Place(large, 0, 0)]));
        }

        return pages;
    }

    private static int Cells(float length) => (int)MathF.Ceiling(length / Cell);

    private static SheetIndex.SpriteEntry ToEntry(Place place, int page) =>
        new(place.Drawing.Name, page, new Box2(new Vector2(place.X, place.Y), place.Drawing.Size), place.Drawing.Pivot,
            place.Drawing.Border);

    private static byte[][] Paint(Page page) => page.Places.TrueForAll(place => place.Drawing.IsPhoto)
        ? [Paint(page, ShotReader.Fineness, PhotoFile.Write)]
        : Concurrently(PictureScales.All, scale => Paint(page, scale, Deflate));

    /// <summary>Sheets are written side by side, where a parallel query would wait for threads that wait themselves.</summary>
    private static TOut[] Concurrently<TIn, TOut>(IReadOnlyList<TIn> list, Func<TIn, TOut> work)
    {
        var results = new TOut[list.Count];
        Parallel.For(0, results.Length, i => results[i] = work(list[i]));
        return results;
    }

    private static byte[] Paint(Page page, float scale, Func<SKBitmap, byte[]> compress)
    {
        var info = new SKImageInfo((int)(page.Width * scale), (int)(page.Height * scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            foreach (var place in page.Places) Paint(canvas, place, scale);
        }

        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        foreach (var place in page.Places) Extend(pixels, info.Width, AreaOf(place, scale));
        return compress(bitmap);
    }

    private static void Paint(SKCanvas canvas, Place place, float scale)
    {
        var area = AreaOf(place, scale);
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width / place.Drawing.Size.X, area.Height / place.Drawing.Size.Y);
        place.Drawing.Paint(canvas);
        canvas.Restore();
    }

    private static SKRectI AreaOf(Place place, float scale)
    {
        var (x, y) = ((int)(place.X * scale), (int)(place.Y * scale));
        var (width, height) = (MathF.Round(place.Drawing.Size.X * scale), MathF.Round(place.Drawing.Size.Y * scale));
        return SKRectI.Create(x, y, Math.Max((int)width, 1), Math.Max((int)height, 1));
    }

    /// <summary>Repeats a picture's outermost pixels around it, so that none of its neighbours shine in where it is stretched.</summary>
    private static void Extend(Span<uint> pixels, int width, SKRectI area)
    {
        var height = pixels.Length / width;
        for (var y = area.Top; y < area.Bottom; y++)
        {
            var row = pixels.Slice(y * width, width);
            if (area.Left > 0) row[area.Left - 1] = row[area.Left];
            if (area.Right < width) row[area.Right] = row[area.Right - 1];
        }

        var left = Math.Max(area.Left - 1, 0);
        var length = Math.Min(area.Right + 1, width) - left;
        if (area.Top > 0) pixels.Slice(area.Top * width + left, length).CopyTo(pixels[((area.Top - 1) * width + left)..]);
        if (area.Bottom < height) pixels.Slice((area.Bottom - 1) * width + left, length).CopyTo(pixels[(area.Bottom * width + left)..]);
    }

    private static byte[] Deflate(SKBitmap bitmap)
    {
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal)) deflate.Write(bitmap.GetPixelSpan());
        return packed.ToArray();
    }

    private sealed record Page(int Width, int Height, List<Place> Places);

    private sealed record Place(Drawing Drawing, int X, int Y);
}

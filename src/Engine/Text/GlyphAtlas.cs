using System.Numerics;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// Pictures of all glyphs on the screen, at the very size at which they are seen, in a few shared textures. Made when a text
/// first needs them.
/// </summary>
internal sealed class GlyphAtlas : AppPart
{
    private const int MostPages = 6;
    private const float Slant = -0.2f;
    private readonly Dictionary<GlyphKey, GlyphImage> images = [];
    private readonly List<AtlasPage> pages = [];
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Changes when texts must ask for their pictures again.</summary>
    public int Edition { get; private set; } = 1;

    public GlyphImage Find(GlyphKey key)
    {
        if (images.TryGetValue(key, out var image)) return image;
        return images[key] = Draw(key);
    }

    protected override void OnStart() => App.Each(FramePhase.End, ClearWhenFull);

    protected override void OnStop() => Clear();

    // Languages and sizes come and go. Starting over costs one slow frame, but only between two frames is it safe.
    private void ClearWhenFull()
    {
        if (pages.Count <= MostPages) return;
        Clear();
        Edition++;
    }

    private void Clear()
    {
        foreach (var page in pages) page.Dispose();
        pages.Clear();
        images.Clear();
    }

    private GlyphImage Draw(GlyphKey key)
    {
        if (key.Face.File.Typeface is not { } typeface) return default;
        using var font = new SKFont(typeface, key.Size) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        if (key.IsItalic) font.SkewX = Slant;
        return key.Face.File.HasColors ? DrawPicture(font, key) : DrawOutline(font, key);
    }

    private GlyphImage DrawOutline(SKFont font, GlyphKey key)
    {
        using var path = font.GetGlyphPath(key.Id);
        if (path is null || path.IsEmpty) return default;
        paint.StrokeWidth = key.Face.Growth * key.Size + key.Edge * 2;
        paint.Style = paint.StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        var bounds = path.TightBounds;
        bounds.Inflate(paint.StrokeWidth / 2, paint.StrokeWidth / 2);
        return Add(bounds, key.Shift, canvas => canvas.DrawPath(path, paint));
    }

    private GlyphImage DrawPicture(SKFont font, GlyphKey key)
    {
        if (key.Edge > 0) return default;
        Span<SKRect> bounds = stackalloc SKRect[1];
        font.GetGlyphWidths([key.Id], default, bounds, paint);
        paint.Style = SKPaintStyle.Fill;
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([key.Id], font, new SKPoint(0, 0));
        using var blob = builder.Build();
        return Add(bounds[0], key.Shift, canvas => canvas.DrawText(blob, 0, 0, paint));
    }

    /// <param name="bounds">What the glyph covers around its origin; y grows downward here.</param>
    private GlyphImage Add(SKRect bounds, float shift, Action<SKCanvas> draw)
    {
        var (left, top) = ((int)MathF.Floor(bounds.Left + shift), (int)MathF.Floor(bounds.Top));
        var width = (int)MathF.Ceiling(bounds.Right + shift) - left;
        var height = (int)MathF.Ceiling(bounds.Bottom) - top;
        if (width <= 0 || height <= 0 || FindPage(width, height, out var place) is not { } page) return default;

        page.Canvas.Save();
        page.Canvas.ClipRect(new SKRect(place.X, place.Y, place.X + width, place.Y + height));
        page.Canvas.Translate(place.X - left + shift, place.Y - top);
        draw(page.Canvas);
        page.Canvas.Restore();
        page.Texture.MarkChanged();
        var size = new Vector2(width, height);
        var uv = new Box2(new Vector2(place.X, place.Y) / page.Texture.Width, size / page.Texture.Width);
        return new GlyphImage(page.Texture, new Box2(new Vector2(left, -top - height), size), uv);
    }

    private AtlasPage? FindPage(int width, int height, out SKPointI place)
    {
        place = default;
        if (pages.Count > 0 && pages[^1].TryAdd(width, height, out place)) return pages[^1];
        var page = new AtlasPage(App.Screen.Height > 1600 ? 2048 : 1024);
        pages.Add(page);
        return page.TryAdd(width, height, out place) ? page : null;
    }
}

using System.Numerics;
using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>
/// Pictures of all glyphs on the screen, at the very size at which they are seen, in a few shared textures. Made when a text
/// first needs them.
/// </summary>
internal sealed class GlyphAtlas : AppPart
{
    private const int FramesBetweenClears = 300;
    private const float Slant = -0.2f;
    private readonly Dictionary<GlyphKey, GlyphImage> images = [];
    private readonly List<AtlasPage> pages = [];
    private int mostPages = 8;
    private int clearedAt = -FramesBetweenClears;
    private SKPaint? brush;

    /// <summary>Changes when texts must ask for their pictures again.</summary>
    public int Edition { get; private set; } = 1;

    private SKPaint Brush => brush ??= new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Lets all texts build their triangles again, because a canvas has changed its scale.</summary>
    public void MarkChanged() => Edition++;

    public GlyphImage Find(GlyphKey key)
    {
        if (images.TryGetValue(key, out var image)) return image;
        return images[key] = Draw(key);
    }

    protected override void OnStart() => App.Each(FramePhase.End, ClearWhenFull);

    protected override void OnStop() => Clear();

    // Clearing the atlas costs one slow frame, and is safe only between frames.
    private void ClearWhenFull()
    {
        if (pages.Count <= mostPages) return;
        if (App.Clock.Frame - clearedAt < FramesBetweenClears)
        {
            // What is on the screen now simply needs this much.
            mostPages++;
            return;
        }

        clearedAt = App.Clock.Frame;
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
        var paint = Brush;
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
        font.GetGlyphWidths([key.Id], default, bounds, null);
        var paint = Brush;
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
        var pageSize = new Vector2(page.Texture.Width, page.Texture.Height);
        var uv = new Box2(new Vector2(place.X, place.Y) / pageSize, size / pageSize);
        return new GlyphImage(page.Texture, new Box2(new Vector2(left, -top - height), size), uv);
    }

    private AtlasPage? FindPage(int width, int height, out SKPointI place)
    {
        place = default;
        if (pages.Count > 0 && pages[^1].TryAdd(width, height, out place)) return pages[^1];

        // Every new glyph uploads its whole page again, so pages are low.
        var page = App.Screen.Height > 1600 ? new AtlasPage(2048, 1024) : new AtlasPage(1024, 512);
        pages.Add(page);
        return page.TryAdd(width, height, out place) ? page : null;
    }
}

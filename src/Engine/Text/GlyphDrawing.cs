using SkiaSharp;

namespace Brenvale.Engine;

/// <summary>A glyph that has its place in an atlas page, and is yet to be drawn there. Any thread may do that.</summary>
/// <param name="Place">The pixels that it covers.</param>
/// <param name="Origin">Where the glyph's own origin lies among them.</param>
internal readonly record struct GlyphDrawing(GlyphKey Key, SKRectI Place, SKPoint Origin)
{
    /// <summary>How far an italic glyph leans to the right for each unit of height.</summary>
    public const float Slant = 0.2f;

    /// <param name="pixels">Those of the page; only the glyph's own ones change.</param>
    /// <param name="pageWidth">The length of a row of them.</param>
    public unsafe void Draw(byte[] pixels, int pageWidth)
    {
        if (Key.Face.File.Typeface is not { } typeface) return;
        var info = new SKImageInfo(Place.Width, Place.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        fixed (byte* start = &pixels[(Place.Top * pageWidth + Place.Left) * 4])
        {
            using var surface = SKSurface.Create(info, (nint)start, pageWidth * 4);
            surface.Canvas.Translate(Origin);
            using var font = new SKFont(typeface, Key.Size, skewX: Key.IsItalic ? -Slant : 0);
            (font.Subpixel, font.Hinting, font.Edging) = (true, SKFontHinting.None, SKFontEdging.Antialias);
            if (Key.Face.File.HasColors) DrawPicture(surface.Canvas, font);
            else DrawOutline(surface.Canvas, font);
        }
    }

    private void DrawOutline(SKCanvas canvas, SKFont font)
    {
        using var path = font.GetGlyphPath(Key.Id);
        if (path is null) return;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
        paint.StrokeWidth = Key.StrokeWidth;
        paint.Style = paint.StrokeWidth > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        canvas.DrawPath(path, paint);
    }

    private void DrawPicture(SKCanvas canvas, SKFont font)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([Key.Id], font, new SKPoint(0, 0));
        using var blob = builder.Build();
        using var paint = new SKPaint { IsAntialias = true };
        canvas.DrawText(blob, 0, 0, paint);
    }
}

/*
 * Paints the jigsaw piece that lies behind a head: one fixed outline with a dark line, filled with
 * the caller's colour. It is drawn in units, for a square of Size a side, so the caller scales the
 * canvas beforehand.
 */
using SkiaSharp;

namespace Brenvale.ContentBuilder.Characters;

/// <summary>The jigsaw piece on which the icons of a character's or pet's pieces show its head.</summary>
internal static class PieceIcon
{
    public const int Size = 112;

    private const string Outline =
        "M12 24 H40 C30 2 70 2 60 24 H88 V48 C110 38 110 80 88 70 V102 H60 C66 86 34 86 40 102 H12 V72 C26 78 26 42 12 48 Z";

    private static readonly SKColor Line = new(0x64, 0x3A, 0x18);

    public static SKColor Green { get; } = new(0xA9, 0xDB, 0x8C);

    public static void PaintGround(SKCanvas canvas, SKColor color)
    {
        using var outline = SKPath.ParseSvgPathData(Outline);
        using var line =
            new SKPaint { IsAntialias = true, Color = Line, IsStroke = true, StrokeWidth = 7, StrokeJoin = SKStrokeJoin.Round };
        using var face = new SKPaint { IsAntialias = true, Color = color };
        // The line is 7 wide and centred on the outline. The face, painted after it, covers the
        // inner half, so 3.5 units remain visible around the piece.
        canvas.DrawPath(outline, line);
        canvas.DrawPath(outline, face);
    }
}

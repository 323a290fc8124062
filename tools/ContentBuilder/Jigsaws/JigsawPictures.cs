/*
 * Describes the drawings that are cut or scaled from one finished jigsaw picture: its pieces, the
 * whole, two cards and a button. Each goes through Make with a callback that paints it in the
 * canvas units of JigsawShape, scaled where the drawing is smaller. The callbacks hold on to the
 * picture, so it must stay undisposed until they have run.
 */
using System.Numerics;
using Brenvale.ContentBuilder.Pictures;
using SkiaSharp;

namespace Brenvale.ContentBuilder.Jigsaws;

/// <summary>All that is made of a jigsaw's picture.</summary>
internal sealed class JigsawPictures(SKImage picture)
{
    private const float CardEdge = 10;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    /// <summary>
    /// Drawing the picture into this rectangle brings it to canvas units, whatever its number of
    /// pixels.
    /// </summary>
    private static readonly SKRect Frame = new(0, 0, JigsawShape.Width, JigsawShape.Height);

    /// <summary>Each is named by its column and row, counted from the lower left.</summary>
    public IEnumerable<Drawing> Pieces() =>
        from column in Enumerable.Range(0, JigsawShape.Columns)
        from row in Enumerable.Range(0, JigsawShape.Rows)
        select Make($"{column}_{row}", new Vector2(JigsawShape.Piece), canvas => PaintPiece(canvas, column, row));

    public Drawing Whole(string name) =>
        Make(name, new Vector2(Frame.Width, Frame.Height), canvas => canvas.DrawImage(picture, Frame, Smooth));

    /// <summary>The card of the picture in lists.</summary>
    public Drawing Icon(string name) => Scaled(name, 180, 14);

    /// <summary>The picture on the lid of the box.</summary>
    public Drawing Reference(string name) => Scaled(name, 300, 8);

    /// <summary>One piece that shows the middle of the picture.</summary>
    public Drawing Button(string name) => Make(name, new Vector2(96), canvas =>
    {
        // About 0.52, so 96 units show some 184 canvas units: a cell of 120 with 32 on either
        // side.
        canvas.Scale(96 / JigsawShape.Piece * 1.14f);
        canvas.Translate(32, 32);
        // Column 1, row 1 has tabs left and right. They reach 0.26 * 120 = 31.2 outward, just
        // within the 32 of the shift above.
        using var outline = JigsawShape.Outline(1, 1);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        // The picture at half its size, 300 by 360. Its middle falls on -90 + 150 = 60 and -120 +
        // 180 = 60, the middle of the cell.
        canvas.DrawImage(picture, SKRect.Create(-90, -120, Frame.Width / 2, Frame.Height / 2), Smooth);
        canvas.Restore();
        PaintEdge(canvas, outline);
    });

    private static Drawing Make(string name, Vector2 size, Action<SKCanvas> paint) =>
        new(name, size, Vector4.Zero, new Vector2(0.5f), false, paint) { IsPhoto = true };

    /// <summary>
    /// The factor 1.2 is the picture's 720 to 600. Edge and rounding are in canvas units and shrink
    /// along: at a width of 180 the edge of 10 becomes 3.
    /// </summary>
    private Drawing Scaled(string name, float width, float round) => Make(name, new Vector2(width, width * 1.2f), canvas =>
    {
        canvas.Scale(width / Frame.Width);
        using var card = new SKRoundRect(Frame, round);
        using var paper = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawRoundRect(card, paper);
        // The picture isn't shrunk to fit inside the edge; the white card covers its outermost 10
        // units.
        card.Deflate(CardEdge, CardEdge);
        canvas.ClipRoundRect(card, antialias: true);
        canvas.DrawImage(picture, Frame, Smooth);
    });

    private void PaintPiece(SKCanvas canvas, int column, int row)
    {
        canvas.Translate(JigsawShape.Margin, JigsawShape.Margin);
        using var outline = JigsawShape.Outline(column, row);
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        // Rows count from below but the canvas from above: row 0 starts at y = 5 * 120 = 600, row
        // 5 at 0. Moving the picture back by this puts the piece's cell at the origin, where the
        // outline expects it.
        var (x, y) = (column * JigsawShape.Cell, (JigsawShape.Rows - 1 - row) * JigsawShape.Cell);
        canvas.DrawImage(picture, SKRect.Create(-x, -y, Frame.Width, Frame.Height), Smooth);
        canvas.Restore();
        PaintEdge(canvas, outline);
    }

    /// <summary>The pressed edge of printed card. It is the same on all sides, since pieces are turned.</summary>
    private static void PaintEdge(SKCanvas canvas, SKPath outline)
    {
        canvas.Save();
        // Strokes lie centred on the outline, so clipping leaves their inner halves: 2.5 units of
        // the light line, then 1 of the dark one over it.
        canvas.ClipPath(outline, antialias: true);
        using var edge = new SKPaint { Style = SKPaintStyle.Stroke, IsAntialias = true };
        (edge.StrokeWidth, edge.Color) = (5, new SKColor(255, 255, 255, 46));
        canvas.DrawPath(outline, edge);
        (edge.StrokeWidth, edge.Color) = (2, new SKColor(60, 34, 14, 110));
        canvas.DrawPath(outline, edge);
        canvas.Restore();
    }
}

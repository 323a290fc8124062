using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Turns a laid out text into rectangles that show its glyphs: first all shadows, then all edges, then the letters.</summary>
internal sealed class TextPainter : AppPart
{
    // Only small glyphs need subpixel positioning.
    private const float SmallSize = 32;
    private const int Shifts = 4;
    private readonly List<Piece> pieces = [];
    private GlyphAtlas atlas = null!;
    private Vector2 corner;
    private float scale;

    /// <param name="mesh">Gets the rectangles.</param>
    /// <param name="glyphs">Placed from the upper left corner of the text.</param>
    /// <param name="upperLeft">That corner in the object's own space.</param>
    /// <param name="color">For all letters that no tag colours.</param>
    /// <param name="outline">An edge and a shadow, if any.</param>
    /// <param name="pixels">Pixels a canvas unit.</param>
    public void Paint(UiMesh mesh, List<PlacedGlyph> glyphs, Vector2 upperLeft, Color color, TextOutline? outline, float pixels)
    {
        (corner, scale) = (upperLeft, pixels);
        mesh.Reserve(glyphs.Count * (outline is null ? 1 : 3));
        if (outline is not null)
        {
            var edge = outline.Color with { A = outline.Color.A * color.A };
            if (outline.Shadow != Vector2.Zero) PaintShadows(mesh, glyphs, edge, outline);
            if (outline.Width > 0) PaintEdges(mesh, glyphs, edge, outline.Width);
        }

        foreach (var glyph in glyphs) Add(glyph, 0, ColorOf(glyph, color));
        Flush(mesh);
    }

    protected override void OnStart() => atlas = App.Get<GlyphAtlas>();

    private static Color ColorOf(PlacedGlyph glyph, Color color)
    {
        if (glyph.Run.Face.File.HasColors) color = Color.White with { A = color.A };
        else if (glyph.Run.Look.Color is { } own) color = own with { A = color.A };
        return Faded(glyph, color);
    }

    /// <summary>A letter that a tag makes transparent takes its edge and shadow along.</summary>
    private static Color Faded(PlacedGlyph glyph, Color color) =>
        glyph.Run.Look.Color is { } own ? color with { A = color.A * own.A } : color;

    private void PaintShadows(UiMesh mesh, List<PlacedGlyph> glyphs, Color color, TextOutline outline)
    {
        var gradient = Math.Clamp(outline.ShadowGradient, 0, 1);
        foreach (var glyph in glyphs)
        {
            if (!Add(glyph, outline.Width, Faded(glyph, color))) continue;
            var piece = pieces[^1];
            var way = outline.Shadow * TextOutline.ScaleAt(glyph.Size);
            var (left, right) = way.X > 0 ? (way.X * gradient, way.X) : (way.X, way.X * gradient);
            var (lower, upper) = way.Y > 0 ? (way.Y * gradient, way.Y) : (way.Y, way.Y * gradient);
            var min = piece.Area.Min + new Vector2(left, lower);
            pieces[^1] = piece with { Area = new Box2(min, piece.Area.Max + new Vector2(right, upper) - min) };
        }

        Flush(mesh);
    }

    private void PaintEdges(UiMesh mesh, List<PlacedGlyph> glyphs, Color color, float width)
    {
        foreach (var glyph in glyphs) Add(glyph, width, Faded(glyph, color));
        Flush(mesh);
    }

    private bool Add(PlacedGlyph glyph, float edge, Color color)
    {
        // Whole pixels keep the letters crisp; how far a small letter stands beside them is part of its picture.
        var size = MathF.Round(glyph.Size * scale * Shifts) / Shifts;
        var shifts = size < SmallSize ? Shifts : 1;
        var place = (corner + glyph.Position + glyph.Glyph.Offset * glyph.Size) * scale;
        var x = MathF.Round(place.X * shifts) / shifts;
        var whole = new Vector2(MathF.Floor(x), MathF.Round(place.Y));
        var edgePixels = MathF.Round(edge * TextOutline.ScaleAt(glyph.Size) * scale * Shifts) / Shifts;
        var image = atlas.Find(new GlyphKey(glyph.Run.Face, glyph.Glyph.Id, glyph.Run.IsItalic, size, edgePixels, x - whole.X));
        if (image.Page is null) return false;
        pieces.Add(new Piece(image.Page, new Box2((whole + image.Area.Min) / scale, image.Area.Size / scale), image.Uv, color));
        return true;
    }

    /// <summary>Adds the pieces page by page, so that each needs one drawing call.</summary>
    private void Flush(UiMesh mesh)
    {
        for (var left = pieces.Count; left > 0;)
        {
            Texture? page = null;
            foreach (ref var piece in CollectionsMarshal.AsSpan(pieces))
            {
                if (piece.Page is null || (page is not null && piece.Page != page)) continue;
                page = piece.Page;
                mesh.Use(page);
                mesh.AddQuad(piece.Area, piece.Uv, piece.Color);
                piece = default;
                left--;
            }
        }

        pieces.Clear();
    }

    private readonly record struct Piece(Texture? Page, Box2 Area, Box2 Uv, Color Color);
}

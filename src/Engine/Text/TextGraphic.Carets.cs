using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Maps between character indexes and positions, for pointers and carets.</summary>
public abstract partial class TextGraphic
{
    private const float CaretWidth = 2;

    /// <summary>The line before a character, or after the last one, in the object's own space.</summary>
    internal Box2 CaretAt(int index)
    {
        var line = LineOf(index);
        return new Box2(UpperLeft.X + PlaceIn(line, index) - CaretWidth / 2, UpperLeft.Y - line.Bottom, CaretWidth, line.Bottom - line.Top);
    }

    /// <summary>The place between two characters that is nearest to a point of the object's own space.</summary>
    internal int IndexAt(Vector2 localPoint)
    {
        var point = localPoint - UpperLeft;
        var line = Layout.Lines[0];
        foreach (var next in Layout.Lines)
        {
            if (-next.Top >= point.Y) line = next;
        }

        var (nearest, distance) = (line.End, float.MaxValue);
        for (var i = line.Start; i <= line.End; i++)
        {
            var away = MathF.Abs(PlaceIn(line, i) - point.X);
            if (away < distance) (nearest, distance) = (i, away);
        }

        return nearest;
    }

    /// <summary>Marks a part of the text.</summary>
    internal void AddSelection(UiMesh mesh, int start, int end, Color color)
    {
        foreach (var glyph in Glyphs)
        {
            if (glyph.Glyph.Index < start || glyph.Glyph.Index >= end) continue;
            var (ascent, descent) = (FontFamily.Ascent * glyph.Size, FontFamily.Descent * glyph.Size);
            var corner = UpperLeft + glyph.Position - new Vector2(0, descent);
            mesh.AddQuad(new Box2(corner, new Vector2(glyph.Width, ascent + descent)), default, color);
        }
    }

    private TextLine LineOf(int index)
    {
        var found = Layout.Lines[0];
        foreach (var line in Layout.Lines)
        {
            if (line.Start <= index) found = line;
        }

        return found;
    }

    /// <summary>
    /// How far the box's left edge is from the place before a character; in text that runs to the left, that is its right side.
    /// </summary>
    private float PlaceIn(TextLine line, int index)
    {
        PlacedGlyph? before = null;
        foreach (var glyph in Glyphs)
        {
            if (glyph.Position.Y != -line.Baseline) continue;
            if (glyph.Glyph.Index == index) return glyph.Position.X + (glyph.RunsLeft ? glyph.Width : 0);
            if (glyph.Glyph.Index < index && (before is not { } last || glyph.Glyph.Index >= last.Glyph.Index)) before = glyph;
        }

        if (before is not { } end) return Room.Width * Room.FreePartOnLeft;
        return end.Position.X + (end.RunsLeft ? 0 : end.Width);
    }
}

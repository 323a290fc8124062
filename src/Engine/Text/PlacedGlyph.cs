using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A glyph at its place: to the right of its box's left edge, upward from the top of the text.</summary>
internal readonly record struct PlacedGlyph(ShapedGlyph Glyph, GlyphRun Run, float Size, Vector2 Position)
{
    public float Width => Glyph.Advance * Size;

    public bool RunsLeft => Run.Level % 2 == 1;

    /// <summary>True for points in the glyph's part of its line.</summary>
    public bool Covers(Vector2 point) => point.X >= Position.X && point.X < Position.X + Width
        && point.Y >= Position.Y - FontFamily.Descent * Size && point.Y < Position.Y + FontFamily.Ascent * Size;
}

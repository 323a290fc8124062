using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A glyph at its place: to the right of its box's left edge, upward from the top of the text.</summary>
internal readonly record struct PlacedGlyph(ShapedGlyph Glyph, GlyphRun Run, float Size, Vector2 Position)
{
    public float Width => Glyph.Advance * Size;
}

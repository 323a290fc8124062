namespace Brenvale.Engine;

/// <summary>The cache key of a rasterised glyph. Lengths are pixels.</summary>
/// <param name="Edge">How far the picture reaches beyond the letter on all sides.</param>
/// <param name="Shift">How far the letter stands to the right of the pixel grid, below 1.</param>
internal readonly record struct GlyphKey(FontFace Face, ushort Id, bool IsItalic, float Size, float Edge, float Shift)
{
    /// <summary>The width of the pen that goes around the letter, half of it outside.</summary>
    public float StrokeWidth => Face.Growth * Size + Edge * 2;
}

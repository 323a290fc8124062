namespace Brenvale.Engine;

/// <summary>The picture of a glyph in an atlas page.</summary>
/// <param name="Page">Null when there is nothing to see, as for a space.</param>
/// <param name="Area">Where the picture lies around the glyph's origin, in pixels.</param>
/// <param name="Uv">Where it lies in the page.</param>
internal readonly record struct GlyphImage(Texture? Page, Box2 Area, Box2 Uv);

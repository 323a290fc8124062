using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A glyph with its measures as parts of the text's size.</summary>
/// <param name="Id">Its number in its font.</param>
/// <param name="Index">The first character that it stands for.</param>
/// <param name="Advance">The advance to the next glyph.</param>
/// <param name="Offset">Moves the glyph alone, as for marks above letters.</param>
internal readonly record struct ShapedGlyph(ushort Id, int Index, float Advance, Vector2 Offset);

namespace Brenvale.Engine;

/// <summary>Characters of one font, look and direction, with their glyphs from left to right.</summary>
internal sealed class GlyphRun(int start, int end, FontFace face, TextSpan look, bool isItalic, byte level)
{
    public int Start { get; } = start;

    public int End { get; set; } = end;

    public FontFace Face { get; } = face;

    public TextSpan Look { get; } = look;

    public bool IsItalic { get; } = isItalic;

    /// <summary>Odd for text that runs to the left.</summary>
    public byte Level { get; } = level;

    public int FirstGlyph { get; set; }

    public int GlyphCount { get; set; }
}

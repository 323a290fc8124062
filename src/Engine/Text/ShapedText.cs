namespace Brenvale.Engine;

/// <summary>
/// A text turned into glyphs. Nothing in it depends on the text's size or box, so finding the best size needs it only once.
/// </summary>
internal sealed class ShapedText(StyledText styled)
{
    public string Characters => Styled.Plain;

    public StyledText Styled { get; } = styled;

    public List<Paragraph> Paragraphs { get; } = [];

    /// <summary>In the order of the characters.</summary>
    public List<GlyphRun> Runs { get; } = [];

    public List<ShapedGlyph> Glyphs { get; } = [];

    /// <summary>The width of each character as a part of its size; 0 for those drawn together with the one before.</summary>
    public float[] Widths { get; } = new float[styled.Plain.Length];

    /// <summary>Whether a line may begin with a character.</summary>
    public LineBreak[] Breaks { get; } = new LineBreak[styled.Plain.Length];
}

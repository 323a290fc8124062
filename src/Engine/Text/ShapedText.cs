using System.Text.RegularExpressions;

namespace Brenvale.Engine;

/// <summary>
/// A text turned into glyphs. Nothing in it depends on the text's size or box, so finding the best size needs it only once.
/// </summary>
internal sealed partial class ShapedText(StyledText styled, bool isReadFromRight)
{
    public string Characters => Styled.Plain;

    public StyledText Styled { get; } = styled;

    /// <summary>
    /// Whether lines that the screen begins at the left begin at the right instead. A count stays beside its picture, with its unit.
    /// </summary>
    public bool BeginsAtRight { get; } = isReadFromRight && !IsCount(styled.Plain);

    public List<Paragraph> Paragraphs { get; } = [];

    /// <summary>In the order of the characters.</summary>
    public List<GlyphRun> Runs { get; } = [];

    public List<ShapedGlyph> Glyphs { get; } = [];

    /// <summary>The width of each character as a part of its size; 0 for those drawn together with the one before.</summary>
    public float[] Widths { get; } = new float[styled.Plain.Length];

    /// <summary>Whether a line may begin with a character.</summary>
    public LineBreak[] Breaks { get; } = new LineBreak[styled.Plain.Length];

    private static bool IsCount(string text) => text.Any(char.IsDigit) && !Word().IsMatch(text);

    [GeneratedRegex(@"\p{L}\p{M}*\p{L}")]
    private static partial Regex Word();
}

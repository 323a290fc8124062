namespace Brenvale.Engine;

/// <summary>A text broken into lines of a certain size and width.</summary>
internal sealed partial class TextLayout
{
    // Widths are sums of many small numbers: a text must still fit into the width that it asked for.
    private const float Tolerance = 0.01f;

    // Between Chinese characters, a break in the middle of a phrase is better than a line that is emptier than this.
    private const float LeastFilled = 0.4f;
    private readonly List<TextLine> lines = [];
    private List<PlacedGlyph>? glyphs;
    private (float Width, float FreePart) placed;

    public TextLayout(ShapedText text, LineSetting setting)
    {
        (Text, Setting) = (text, setting);
        var span = 0;
        foreach (var paragraph in text.Paragraphs) Break(paragraph, ref span);
    }

    public ShapedText Text { get; }

    public LineSetting Setting { get; }

    public TextSize Size => Setting.Size;

    public IReadOnlyList<TextLine> Lines => lines;

    public float Width { get; private set; }

    public float Height => lines[^1].Bottom;

    /// <summary>True when a word was too long for its line.</summary>
    public bool CutsWords { get; private set; }

    /// <summary>All glyphs in a box of this width; the part is that of the free space that is left of each line.</summary>
    public List<PlacedGlyph> Place(float boxWidth, float freePartOnLeft)
    {
        if (glyphs is not null && placed == (boxWidth, freePartOnLeft)) return glyphs;
        placed = (boxWidth, freePartOnLeft);
        return glyphs = new GlyphPlacer(this, boxWidth, freePartOnLeft).Place();
    }

    /// <summary>The first character of a line that a box of this width would not show whole, or the line's end.</summary>
    public int FindCut(TextLine line, float width)
    {
        var span = 0;
        var reached = 0f;
        for (var i = line.Start; i < line.End; i++)
        {
            reached += WidthOf(i, ref span);
            if (reached <= width + Tolerance || Letters.IsSpace(Text.Characters[i])) continue;
            while (i > line.Start && Letters.IsSpace(Text.Characters[i - 1])) i--;
            return i;
        }

        return line.End;
    }

    private void Break(Paragraph paragraph, ref int span)
    {
        if (Setting.IsBalanced && Balance(paragraph, ref span)) return;
        BreakAt(Setting.Width, paragraph, ref span);
    }

    private void BreakAt(float width, Paragraph paragraph, ref int span)
    {
        var start = paragraph.Start;
        while (true)
        {
            var end = FindEnd(start, paragraph.End, width, ref span, out var cutsWord);
            CutsWords |= cutsWord;
            AddLine(start, end, paragraph);
            if (end >= paragraph.End) return;
            start = end;
        }
    }

    /// <summary>Where the next line begins, or the end of the paragraph.</summary>
    private int FindEnd(int start, int end, float width, ref int span, out bool cutsWord)
    {
        cutsWord = false;
        var (allowed, possible) = (0, 0);
        var (reached, reachedAtAllowed) = (0f, 0f);
        for (var i = start; i < end; i++)
        {
            var kind = i > start ? Text.Breaks[i] : LineBreak.Never;
            if (kind == LineBreak.Allowed) (allowed, reachedAtAllowed) = (i, reached);
            if (kind != LineBreak.Never) possible = i;
            reached += WidthOf(i, ref span);
            if (reached <= width + Tolerance || i == start || Text.Widths[i] == 0 || Letters.IsSpace(Text.Characters[i])) continue;

            var cut = possible > 0 ? possible : i;
            cutsWord = CutsWord(cut);
            var mayCut = !cutsWord && Letters.IsIdeographic(Text.Characters[cut]) && reachedAtAllowed < width * LeastFilled;
            if (allowed == 0 || mayCut) return cut;
            cutsWord = false;
            return allowed;
        }

        return end;
    }

    private bool CutsWord(int index)
    {
        var (before, after) = (Text.Characters[index - 1], Text.Characters[index]);
        return Letters.IsSpelled(after) || (Letters.IsKatakana(before) && Letters.IsKatakana(after));
    }

    private float WidthOf(int index, ref int span)
    {
        var spans = Text.Styled.Spans;
        while (spans[span].End <= index) span++;
        while (spans[span].Start > index) span--;
        return Text.Widths[index] * Size.Of(spans[span]);
    }

    private void AddLine(int start, int end, Paragraph paragraph)
    {
        if (end < paragraph.End)
        {
            while (end > start + 1 && Letters.IsSpace(Text.Characters[end - 1])) end--;
        }

        var (width, largest) = Measure(start, end);
        var (ascent, descent) = (largest * FontFamily.Ascent, largest * FontFamily.Descent);
        var baseline = lines.Count == 0 ? ascent : lines[^1].Baseline + (lines[^1].Descent + ascent) * Setting.Spacing;
        lines.Add(new TextLine(start, end, width, ascent, descent, baseline));
        Width = MathF.Max(Width, width);
    }

    private (float Width, float LargestSize) Measure(int start, int end)
    {
        var (width, largest) = (0f, 0f);
        foreach (var span in Text.Styled.Spans)
        {
            if (span.End <= start || span.Start >= end) continue;
            var size = Size.Of(span);
            largest = MathF.Max(largest, size);
            for (var i = Math.Max(start, span.Start); i < Math.Min(end, span.End); i++) width += Text.Widths[i] * size;
        }

        return (width, largest > 0 ? largest : Size.Size);
    }
}

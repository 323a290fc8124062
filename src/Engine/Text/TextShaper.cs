/*
 * Turns a string into the glyphs, advances and break marks that TextLayout later multiplies by a
 * size, so measures here are in ems and one result serves all font sizes. Shape answers from the
 * cache or splits the text at line feeds; each paragraph then gets its bidi levels and breaks, is
 * cut into runs of one face, level and tag span, and has its runs shaped by HarfBuzz. The family,
 * style and text of the call in progress are kept in fields that the private methods read, so
 * calls must not overlap. OnStart has to run first, as it fetches the fonts.
 */
using System.Globalization;
using System.Numerics;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Brenvale.Engine;

/// <summary>Shapes texts into glyphs and caches the latest results, since rows and panels repeat their texts.</summary>
internal sealed class TextShaper : AppPart
{
    // In ems. Kerning beside a "V" or "W" would otherwise join two words.
    private const float NarrowestSpace = 0.22f;

    // In ems. The dot between two names would otherwise touch both.
    private const float NarrowestMiddleDot = 0.46f;

    /// <summary>
    /// Checked before a text is added; beyond it the whole cache is dropped, not just the oldest
    /// entries.
    /// </summary>
    private const int Remembered = 2000;
    private readonly Dictionary<(string Text, string Family, FontStyle Style, bool HasTags), ShapedText> known = [];
    private readonly Buffer buffer = new();
    private FontBook fonts = null!;
    private FontFamily family = null!;
    private ShapedText text = null!;
    private FontStyle style;
    private int version;

    public ShapedText Shape(string value, string familyName, FontStyle fontStyle, bool hasTags)
    {
        if (version != fonts.Version || known.Count > Remembered) known.Clear();
        version = fonts.Version;
        var key = (value, familyName, fontStyle, hasTags);
        if (known.TryGetValue(key, out var found)) return found;

        (family, style) = (fonts.Find(familyName), fontStyle);
        // Callers with an equal key share this instance, and layouts compare it by reference, so
        // it must not change once it is returned.
        known[key] = text = new ShapedText(StyledText.Read(value, hasTags), fonts.IsRightToLeft);
        // The <= gives an empty text one empty paragraph, and "a\n" the paragraphs 0..1 and 2..2;
        // TextLayout.Height relies on there being a line.
        for (var start = 0; start <= text.Characters.Length;)
        {
            var end = text.Characters.IndexOf('\n', start);
            if (end < 0) end = text.Characters.Length;
            AddParagraph(start, end);
            start = end + 1;
        }

        return text;
    }

    protected override void OnStart() => fonts = App.Get<FontBook>();

    protected override void OnStop() => buffer.Dispose();

    private void AddParagraph(int start, int end)
    {
        var characters = text.Characters.AsSpan(start, end - start);
        var levels = characters.Length <= 1024 ? stackalloc byte[characters.Length] : new byte[characters.Length];
        Bidi.Resolve(characters, fonts.IsRightToLeft, levels);
        text.Paragraphs.Add(new Paragraph(start, end));
        LineBreaks.Find(characters, text.Breaks.AsSpan(start, end - start));
        var firstRun = text.Runs.Count;
        FindRuns(start, end, levels);
        for (var i = firstRun; i < text.Runs.Count; i++) Shape(text.Runs[i]);
    }

    private void FindRuns(int start, int end, ReadOnlySpan<byte> levels)
    {
        var span = 0;
        GlyphRun? run = null;
        for (var i = start; i < end;)
        {
            while (text.Styled.Spans[span].End <= i) span++;
            var look = text.Styled.Spans[span];
            // Steps by whole text elements, so that a letter and its combining marks stay in one
            // run and face.
            var length = StringInfo.GetNextTextElementLength(text.Characters, i);
            var face = FaceAt(i, length, look.IsBold || style.HasFlag(FontStyle.Bold));
            if (run is null || run.Face != face || run.Level != levels[i - start] || run.Look.End <= i)
            {
                run = new GlyphRun(i, i, face, look, look.IsItalic || style.HasFlag(FontStyle.Italic), levels[i - start]);
                text.Runs.Add(run);
            }

            i += length;
            run.End = i;
        }
    }

    private FontFace FaceAt(int index, int length, bool isBold)
    {
        const char ideograph = '\u4E00';
        var characters = text.Characters;
        if (!Letters.IsSharedMark(characters[index])) return family.Find(characters.AsSpan(index, length), isBold);

        // Both halves of a doubled mark, such as the Chinese ellipsis, look at what stands before the first.
        var previous = characters.AsSpan(0, index).LastIndexOfAnyExcept(characters[index]);
        var isAmongIdeographs = (previous >= 0 && Letters.IsIdeographic(characters[previous]))
            || (index + length < characters.Length && Letters.IsIdeographic(characters[index + length]));

        // The font of the ideographs may lack the mark; then the family's first font shows it.
        return family.Find(isAmongIdeographs ? [ideograph, characters[index]] : characters.AsSpan(index, length), isBold);
    }

    private void Shape(GlyphRun run)
    {
        run.FirstGlyph = text.Glyphs.Count;
        // Without a font the run gets no glyphs and adds nothing to the widths.
        if (run.Face.File.Font is not { } font) return;

        buffer.ClearContents();
        // Passes the whole text with a range, so clusters are indices into Characters, not into
        // the run.
        buffer.AddUtf16(text.Characters, run.Start, run.End - run.Start);
        buffer.GuessSegmentProperties();
        // Set after the guess, so that the bidi level decides: odd levels run from right to left.
        buffer.Direction = run.Level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.Language = new Language(fonts.Language);
        font.Shape(buffer);
        AddGlyphs(1f / run.Face.File.UnitsPerEm);
        run.GlyphCount = text.Glyphs.Count - run.FirstGlyph;
    }

    private void AddGlyphs(float scale)
    {
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var index = (int)infos[i].Cluster;
            var advance = positions[i].XAdvance * scale;
            if (text.Characters[index] == ' ')
                advance = MarkSpacing.HidesSpace(text.Characters, index) ? 0 : MathF.Max(advance, NarrowestSpace);
            var (before, after) = advance >= 1 ? MarkSpacing.Find(text.Characters, index) : default;
            // An advance of 0.26 makes both sides -0.1: the advance grows to 0.46 and the offset
            // by 0.1, which keeps the dot centred.
            if (text.Characters[index] == '·' && advance < NarrowestMiddleDot) before = after = (advance - NarrowestMiddleDot) / 2;
            advance -= before + after;
            var offset = new Vector2(positions[i].XOffset * scale - before, positions[i].YOffset * scale);
            text.Glyphs.Add(new ShapedGlyph((ushort)infos[i].Codepoint, index, advance, offset));
            // Adds up, since several glyphs may share a cluster; characters merged into another's
            // cluster keep 0, and FindEnd never breaks a line on those.
            text.Widths[index] += advance;
        }
    }
}

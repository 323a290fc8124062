/*
 * Turns each line of a laid out text into glyph positions: it cuts the runs to the line, puts the
 * pieces in display order and moves a pen across them. The pieces are gathered anew for each line,
 * while the glyphs of all lines pile up in the list that Place returns, so a placer serves for one
 * call.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Positions the glyphs of a laid out text, including right-to-left runs.</summary>
internal sealed class GlyphPlacer(TextLayout layout, float boxWidth, float freePartOnLeft)
{
    private readonly List<(GlyphRun Run, int Start, int End)> pieces = [];
    private readonly List<PlacedGlyph> glyphs = [];

    public List<PlacedGlyph> Place()
    {
        foreach (var line in layout.Lines) PlaceLine(line);
        return glyphs;
    }

    private void PlaceLine(TextLine line)
    {
        pieces.Clear();
        var highest = 0;
        foreach (var run in layout.Text.Runs)
        {
            if (run.End <= line.Start || run.Start >= line.End) continue;
            pieces.Add((run, Math.Max(run.Start, line.Start), Math.Min(run.End, line.End)));
            highest = Math.Max(highest, run.Level);
        }

        // Higher levels turn first, which keeps left-to-right pieces in order inside right-to-left
        // text: A B C with levels 1, 2, 2 become A C B, then B C A.
        for (var level = highest; level > 0; level--) TurnAround(level);
        var pen = new Vector2((boxWidth - line.Width) * freePartOnLeft, -line.Baseline);
        foreach (var piece in pieces) PlacePiece(piece.Run, piece.Start, piece.End, ref pen);
    }

    /// <summary>Reverses the order of neighbouring pieces of at least this level.</summary>
    private void TurnAround(int level)
    {
        for (var i = 0; i < pieces.Count; i++)
        {
            var start = i;
            while (i < pieces.Count && pieces[i].Run.Level >= level) i++;
            if (i > start) pieces.Reverse(start, i - start);
        }
    }

    private void PlacePiece(GlyphRun run, int start, int end, ref Vector2 pen)
    {
        var size = layout.Size.Of(run.Look);
        for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
        {
            var glyph = layout.Text.Glyphs[i];
            // A run broken over two lines is visited for both, and each takes only the glyphs of
            // its own characters.
            if (glyph.Index < start || glyph.Index >= end) continue;
            glyphs.Add(new PlacedGlyph(glyph, run, size, pen));
            pen.X += glyph.Advance * size;
        }
    }
}

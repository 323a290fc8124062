namespace Brenvale.Engine;

/// <summary>Balanced paragraphs: no single word is left for the last line, and two lines break at a pause where they can.</summary>
internal sealed partial class TextLayout
{
    private const string Pauses = ",.;:!?…，。；：！？、";
    private const string Closers = "\"'”’)）》」";

    /// <summary>Does nothing for a paragraph of one line, and for one with a word that is too long.</summary>
    private bool Balance(Paragraph paragraph, ref int span)
    {
        var count = CountLines(paragraph, Setting.Width, ref span);
        if (count is 1 or int.MaxValue) return false;

        if (count == 2 && FindPause(paragraph, ref span) is > 0 and var pause)
        {
            AddLine(paragraph.Start, pause, paragraph);
            AddLine(pause, paragraph.End, paragraph);
            return true;
        }

        BreakAt(FindEvenWidth(paragraph, count, ref span), paragraph, ref span);
        return true;
    }

    /// <summary>How many lines the paragraph takes at this width; int.MaxValue when a word would be cut.</summary>
    private int CountLines(Paragraph paragraph, float width, ref int span)
    {
        var (count, start) = (0, paragraph.Start);
        do
        {
            start = FindEnd(start, paragraph.End, width, ref span, out _);
            if (start < paragraph.End && Text.Breaks[start] != LineBreak.Allowed) return int.MaxValue;
            count++;
        }
        while (start < paragraph.End);

        return count;
    }

    /// <summary>A width close to the smallest one that needs no more lines.</summary>
    private float FindEvenWidth(Paragraph paragraph, int count, ref int span)
    {
        // Two lines or more fill at least half of the width.
        var (low, high) = (Setting.Width / 2, Setting.Width);
        while (high - low > Size.Size / 4)
        {
            var middle = (low + high) / 2;
            if (CountLines(paragraph, middle, ref span) <= count) high = middle;
            else low = middle;
        }

        return high;
    }

    /// <summary>Where the second line begins after the pause nearest to the middle; 0 when none is near or a part is too long.</summary>
    private int FindPause(Paragraph paragraph, ref int span)
    {
        var whole = 0f;
        for (var i = paragraph.Start; i < paragraph.End; i++) whole += WidthOf(i, ref span);

        // Each line gets at least three tenths of the text.
        var (found, distance, reached) = (0, whole / 5, 0f);
        for (var i = paragraph.Start; i < paragraph.End; i++)
        {
            var (longer, fromMiddle) = (MathF.Max(reached, whole - reached), MathF.Abs(reached - whole / 2));
            if (fromMiddle < distance && longer <= Setting.Width && IsAfterPause(i)) (found, distance) = (i, fromMiddle);
            reached += WidthOf(i, ref span);
        }

        return found;
    }

    private bool IsAfterPause(int index)
    {
        if (Text.Breaks[index] != LineBreak.Allowed) return false;
        var before = Text.Characters.AsSpan(0, index).TrimEnd(' ').TrimEnd(Closers);
        return before.Length > 0 && Pauses.Contains(before[^1]);
    }
}

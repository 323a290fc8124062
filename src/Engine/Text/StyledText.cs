/*
 * Splits a source text into plain characters and styled spans in one pass from left to right. A
 * tag that Apply accepts changes the list of open tags and adds no character; everything else goes
 * through Add. EndSpan turns the characters since the last span into a new one, styled by the tags
 * open at that moment.
 */
using System.Text;

namespace Brenvale.Engine;

/// <summary>Rich text after parsing: the plain text and its styled spans.</summary>
internal sealed class StyledText
{
    private readonly StringBuilder plain = new();
    private readonly List<int> sources = [];
    private readonly List<TextSpan> spans = [];
    private readonly List<TextTag> open = [];

    private StyledText(string source, bool hasTags)
    {
        for (var i = 0; i < source.Length;)
        {
            // A refused tag, such as a closing one without its opening, stays visible as ordinary
            // characters.
            if (hasTags && TextTags.TryRead(source, i, out var tag) && Apply(tag)) i += tag.Length;
            else Add(source[i], i++);
        }

        EndSpan();
        // One entry more than there are characters, so SourceOf also accepts the index after the
        // last one.
        sources.Add(source.Length);
        Plain = plain.ToString();
        Spans = [.. spans];
    }

    public string Plain { get; }

    /// <summary>Cover the whole text, in order.</summary>
    public TextSpan[] Spans { get; }

    public static StyledText Read(string source, bool hasTags) => new(source, hasTags);

    /// <summary>Where a character of the plain text stands in the text with its tags.</summary>
    public int SourceOf(int index) => sources[index];

    private void Add(char character, int source)
    {
        if (character == '\r') return;
        plain.Append(character == '\t' ? ' ' : character);
        sources.Add(source);
    }

    private bool Apply(TextTag tag)
    {
        var opened = open.FindLastIndex(other => other.Kind == tag.Kind);
        if (tag.IsClosing && opened < 0) return false;
        // Must come before the list changes, or the characters already read would take the new
        // style.
        EndSpan();
        if (tag.IsClosing) open.RemoveAt(opened);
        else open.Add(tag);
        return true;
    }

    private void EndSpan()
    {
        var start = spans.Count > 0 ? spans[^1].End : 0;
        if (plain.Length == start) return;
        var span = new TextSpan(start, plain.Length, false, false);
        // Runs from the outermost tag inward, so of two open sizes the later one wins, and closing
        // it brings back the earlier.
        foreach (var tag in open)
        {
            span = tag.Kind switch
            {
                TextTagKind.Bold => span with { IsBold = true },
                TextTagKind.Italic => span with { IsItalic = true },
                TextTagKind.Size => span with { Size = tag.Size },
                TextTagKind.Color => span with { Color = tag.Color },
                _ => span with { Link = tag.Link },
            };
        }

        spans.Add(span);
    }
}

using System.Globalization;

namespace Brenvale.Engine;

/// <summary>The editing state of a text: caret and selection.</summary>
internal sealed class TextEditor
{
    private int anchor;

    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    public int Start => Math.Min(Caret, anchor);

    public int End => Math.Max(Caret, anchor);

    public string Selected => Text[Start..End];

    /// <summary>Puts another text in place of all; the caret stays at the end if it was there.</summary>
    public void Replace(string text)
    {
        var wasAtEnd = Caret == Text.Length;
        Text = text;
        MoveTo(wasAtEnd ? text.Length : Caret);
    }

    /// <summary>Puts a text in place of what is selected.</summary>
    public void Insert(string text)
    {
        var start = Start;
        Text = string.Concat(Text.AsSpan(0, start), text, Text.AsSpan(End));
        MoveTo(start + text.Length);
    }

    /// <summary>Removes what is selected, or else the character on one side of the caret.</summary>
    public void Erase(bool isForward)
    {
        if (Start == End) anchor = isForward ? After(Caret) : Before(Caret);
        Insert("");
    }

    public void MoveTo(int place, bool selects = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!selects) anchor = Caret;
    }

    public void SelectAll() => (anchor, Caret) = (0, Text.Length);

    public int After(int place) => place >= Text.Length ? Text.Length : place + StringInfo.GetNextTextElementLength(Text, place);

    public int Before(int place)
    {
        var before = 0;
        for (var at = 0; at < place; at = After(at)) before = at;
        return before;
    }
}

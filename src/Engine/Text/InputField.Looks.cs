/*
 * Scrolls by giving the label only the part of the text that fits from firstShown on. MakeParts
 * finds or creates the label, placeholder and marks; until it has run, Show returns at once. Show
 * then compares text, caret, selection and editing state with the last ones shown, and calls
 * ShowText only on a difference.
 */
namespace Brenvale.Engine;

/// <summary>Scrolls an input field's text so that the caret stays visible.</summary>
public sealed partial class InputField
{
    private const string CaretName = "Caret";
    private const float Margin = 16;
    private const float BlinkSeconds = 0.5f;
    private static readonly Color Ink = new(0.3f, 0.2f, 0.12f);
    private InputMarks? marks;
    private (string Text, int Caret, int Start, int End, bool IsEditing) shown;
    private float changedAt;
    private int firstShown;

    private void MakeParts()
    {
        Placeholder ??= MakeText(nameof(Placeholder), Ink.WithAlpha(0.5f));
        Label ??= MakeText(nameof(Label), Ink);
        Label.HasTags = Label.BestFit = false;
        Label.Wraps = HasLines;
        // Must be a child of the label, since InputMarks draws with the Text of its parent.
        marks = Label.Owner.FindChild(CaretName)?.Get<InputMarks>() ?? new SceneObject(CaretName, Label.Owner).Add<InputMarks>();
        marks.Rect!.Fill();
    }

    private Text MakeText(string name, Color color)
    {
        if (Owner.FindDeep(name)?.Get<Text>() is { } found) return found;
        var text = new SceneObject(name, Owner).Add<Text>();
        text.Rect!.Fill(Margin, 0, Margin, 0);
        text.Alignment = HasLines ? Alignment.UpperLeft : Alignment.MiddleLeft;
        text.Color = color;
        text.TakesHits = false;
        return text;
    }

    private void Show()
    {
        if (Label == null || marks == null) return;
        var now = (Text, editor.Caret, editor.Start, editor.End, IsEditing);
        if (now != shown) ShowText();
        if (now != shown) changedAt = App.Current.Clock.RealTime;
        shown = now;
        // Each change restarts the blink: the caret shows at 0.3 seconds after it, and is hidden
        // at 0.7.
        marks!.ShowsCaret = IsEditing && (App.Current.Clock.RealTime - changedAt) % (2 * BlinkSeconds) < BlinkSeconds;
    }

    private void ShowText()
    {
        if (Placeholder != null) Placeholder!.Enabled = Text.Length == 0;
        firstShown = !IsEditing ? 0 : HasLines ? FindFirstLine() : FindFirstCharacter();
        var rest = Text[firstShown..];
        Label!.Text = rest[..Label.CountFitting(rest)];
        // Start turns negative when the selection begins before the first shown character.
        marks!.Place = (editor.Caret - firstShown, editor.Start - firstShown, editor.End - firstShown);
    }

    private int FindFirstCharacter()
    {
        // Starts no later than the caret, goes back while the whole rest still fits, then forward
        // until the caret fits. With room for ten equal characters and the caret at 12, the end, 0
        // becomes 2.
        var first = Math.Min(firstShown, editor.Caret);
        while (first > 0 && Fits(editor.Before(first), Text.Length)) first = editor.Before(first);
        while (first < editor.Caret && !Fits(first, editor.Caret)) first = editor.After(first);
        return first;
    }

    private int FindFirstLine()
    {
        // Scrolls by whole lines, so the shown part keeps the line starts of the full text.
        var starts = Label!.FindLineStarts(Text);
        var first = starts.FindLastIndex(start => start <= Math.Min(firstShown, editor.Caret));
        while (first > 0 && Fits(starts[first - 1], Text.Length)) first--;
        while (first < starts.Count - 1 && !Fits(starts[first], editor.Caret)) first++;
        return starts[first];
    }

    private bool Fits(int start, int end) => Label!.CountFitting(Text[start..end]) == end - start;
}

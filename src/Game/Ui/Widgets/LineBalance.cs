using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Breaks the lines of a centred text evenly.</summary>
public static class LineBalance
{
    private const float Step = 20;
    private const string Pauses = "，。；：！？、";
    private const string Closers = "”’）》";

    /// <summary>Makes the text as narrow as its number of lines allows, so that no single word is left for the last line.</summary>
    public static void BalanceLines(this Text text, float widest)
    {
        var rect = text.Rect!;
        rect.Width = widest;
        var height = text.PreferredHeight;
        if (BreakAtPause(text, height)) return;
        while (rect.Width > widest / 2 && text.PreferredHeight <= height && !text.CutsWords) rect.Width -= Step;
        if (rect.Width < widest) rect.Width += Step;
    }

    /// <summary>Chinese has no spaces: breaks two lines after the punctuation mark nearest to their middle, if both parts fit.</summary>
    private static bool BreakAtPause(Text text, float height)
    {
        var whole = text.Text;
        var middle = Enumerable.Range(1, Math.Max(whole.Length - 1, 0))
            .Where(i => Pauses.Contains(whole[i - 1]) && !Closers.Contains(whole[i]))
            .OrderBy(i => Math.Abs(i * 2 - whole.Length))
            .FirstOrDefault();
        if (middle == 0 || whole.Contains('\n')) return false;
        text.Text = whole.Insert(middle, "\n");
        if (text.PreferredWidth <= text.Rect!.Width && text.PreferredHeight <= height) return true;
        text.Text = whole;
        return false;
    }
}

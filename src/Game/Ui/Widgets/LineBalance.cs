using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Breaks the lines of a centred text evenly.</summary>
public static class LineBalance
{
    private const float Step = 20;

    /// <summary>Makes the text as narrow as its number of lines allows, so that no single word is left for the last line.</summary>
    public static void BalanceLines(this Text text, float widest)
    {
        var rect = text.Rect!;
        rect.Width = widest;
        var height = text.PreferredHeight;
        while (rect.Width > widest / 2 && text.PreferredHeight <= height && !text.CutsWords) rect.Width -= Step;
        if (rect.Width < widest) rect.Width += Step;
    }
}

using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Fits the window of a scrolled text to its text.</summary>
public static class ScrolledText
{
    // What the window and its list keep free above and below the text.
    private const float Margins = 50;
    private const float SecondsBeforeScrolling = 10;
    private const float SecondsPerUnit = 0.05f;

    /// <summary>Makes the window no higher than a text of that height needs.</summary>
    public static void ShrinkTo(this UiRect window, float height) => window.Height = MathF.Min(window.Height, height + Margins);

    /// <summary>Moves a text that is too long for the window around it slowly upward, again and again.</summary>
    public static void ScrollByItself(this Text text)
    {
        var (rect, window, height) = (text.Rect!, text.Owner.Parent!.Rect!.Height, text.PreferredHeight);
        Animate.Kill(rect);
        (rect.Height, rect.AnchoredPosition) = (MathF.Max(height, window), Vector2.Zero);
        if (height <= window) return;
        Animate.Place(rect, new Vector2(0, height), height * SecondsPerUnit)
            .Ease(Ease.Linear).Delay(SecondsBeforeScrolling).OnDone(text.ScrollByItself);
    }
}

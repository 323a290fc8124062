using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Fits the window of a scrolled text to its text.</summary>
public static class ScrolledText
{
    // What the window and its list keep free above and below the text.
    private const float Margins = 50;

    /// <summary>Makes the window no higher than the text needs.</summary>
    public static void ShrinkTo(this UiRect window, Text text) =>
        window.Height = MathF.Min(window.Height, text.PreferredHeight + Margins);
}

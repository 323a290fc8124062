using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The instruction of a guide inside a level.</summary>
public sealed class GuideBubble : Component
{
    public Text Words = null!;

    /// <summary>No text hides the bubble.</summary>
    public void Show(int? text)
    {
        Owner.SetActive(false);
        if (text is null) return;
        Words.Text = Texts.Get(text.Value);
        Owner.SetActive(true);
    }
}

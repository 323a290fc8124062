using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Fits a text's box to its height and unescapes its line breaks.</summary>
public sealed class AdaptationText : Component
{
    /// <summary>Added to the text's own height.</summary>
    public float HeightOffSet;

    protected override void OnStart()
    {
        if (Get<Text>() is not { } text) return;
        text.Text = LanguageManager.WithLines(text.Text);
        text.Rect!.Height = text.PreferredHeight + HeightOffSet;
    }
}

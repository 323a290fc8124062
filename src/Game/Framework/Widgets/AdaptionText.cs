using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Makes the box of a text as high as the text, and written line breaks real ones.</summary>
public sealed class AdaptionText : Component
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

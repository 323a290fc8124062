using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Shows a text of the game by its number, and follows the language setting.</summary>
public sealed class LanguageText : Component
{
    /// <summary>Where it is shown; the text on the same object unless it is set.</summary>
    public Text? text;

    public int keyLanguage;

    /// <summary>Unescapes line breaks.</summary>
    public bool lineFeed;

    public void RefreshLanguage()
    {
        if (text == null) return;
        var shown = LanguageManager.Instance.GetInfoByID(keyLanguage);
        text.Text = lineFeed ? LanguageManager.WithLines(shown) : shown;
    }

    protected override void OnCreated()
    {
        if (text == null) text = Get<Text>();
        RefreshLanguage();
        this.Listen(LanguageManager.refreshLanguage, RefreshLanguage);
    }
}

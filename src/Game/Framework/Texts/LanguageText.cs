using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Shows a text of the game by its number, and follows the language setting.</summary>
public sealed class LanguageText : Component
{
    /// <summary>Where it is shown; the text on the same object unless it is set.</summary>
    public Text? Text;

    public int KeyLanguage;

    /// <summary>Unescapes line breaks.</summary>
    public bool LineFeed;

    public void RefreshLanguage()
    {
        if (Text == null) return;
        var shown = LanguageManager.Instance.GetInfoByID(KeyLanguage);
        Text.Text = LineFeed ? LanguageManager.WithLines(shown) : shown;
    }

    protected override void OnCreated()
    {
        if (Text == null) Text = Get<Text>();
        RefreshLanguage();
        this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);
    }
}

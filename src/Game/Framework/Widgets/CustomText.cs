using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A text that knows its number, and follows the language setting.</summary>
public sealed class CustomText : Text
{
    private bool isInited;

    [Stored]
    private int m_LanguageId;

    public int LanguageId => m_LanguageId;

    public void SetContent(int languageId)
    {
        m_LanguageId = languageId;
        SetContent();
    }

    /// <summary>Shows the text of its number; one without a number keeps what it shows.</summary>
    public void SetContent()
    {
        if (m_LanguageId <= 0) return;
        Text = LanguageManager.WithLines(Texts.Get(m_LanguageId));
        if (Text == "") Log.Info($"<color=red>Language  is Null Id is:</color>{m_LanguageId}:obj:{Name}");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (isInited) return;
        isInited = true;
        SetContent();
        this.Listen(LanguageManager.refreshLanguage, SetContent);
    }
}

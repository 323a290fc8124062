using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>A text that knows its number, and follows the language setting.</summary>
public sealed class CustomText : Text
{
    private bool isInited;

    [Stored]
    private int languageId;

    public int LanguageId => languageId;

    public void SetContent(int languageId)
    {
        this.languageId = languageId;
        SetContent();
    }

    /// <summary>Shows the text of its number; one without a number keeps what it shows.</summary>
    public void SetContent()
    {
        if (languageId <= 0) return;
        Text = LanguageManager.WithLines(Texts.Get(languageId));
        if (Text == "") Log.Info($"<color=red>Language  is Null Id is:</color>{languageId}:obj:{Name}");
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (isInited) return;
        isInited = true;
        SetContent();
        this.Listen(LanguageManager.LanguageChanged, SetContent);
    }
}

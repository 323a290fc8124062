using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The rules of a game or an activity, to scroll through.</summary>
public sealed class TheRulePanel : Component
{
    private const char WideSpace = '\u3000';

    public Text Title = null!;
    public RuleList Body = null!;
    public UiRect Rules = null!;

    /// <param name="lineFeed">Unescapes line breaks.</param>
    /// <param name="enableblankSpace">Unescapes full-width spaces.</param>
    public void Init(string titleText, string theRuleText, bool lineFeed, bool enableblankSpace)
    {
        if (lineFeed) theRuleText = LanguageManager.WithLines(theRuleText);
        if (enableblankSpace) theRuleText = theRuleText.Replace("\\u3000", WideSpace.ToString());
        Title.Text = titleText;
        Body.Show(theRuleText);
        Rules.ShrinkTo(Body.PreferredHeight);
    }

    public void OnClickClose() => UIManager.Instance.HideUI(GameState.TheRulePanel);
}

using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>A message that any tap closes.</summary>
public sealed class ArenaCommonDialogPanel : Component
{
    private Action? m_actionOnClickYes;

    public SceneObject m_titleObj = null!;
    public Text m_titleTxt = null!;
    public Text m_bodyTxt = null!;

    /// <param name="title">Empty for none.</param>
    /// <param name="then">Runs when the message has closed.</param>
    public static void Show(string title, string body, Action? then = null) =>
        UIManager.Instance.Show<ArenaCommonDialogPanel>(GameState.ArenaCommonDialogPanel, UIGroup.SECOND)?.Init(title, body, then);

    public void Init(string title, string body, Action? then)
    {
        m_actionOnClickYes = then;
        m_titleObj.SetActive(title != "");
        (m_titleTxt.Text, m_bodyTxt.Text) = (LanguageManager.WithLines(title), LanguageManager.WithLines(body));
    }

    private void OnClick()
    {
        HomeUi.Close(GameState.ArenaCommonDialogPanel);
        m_actionOnClickYes?.Invoke();
    }
}

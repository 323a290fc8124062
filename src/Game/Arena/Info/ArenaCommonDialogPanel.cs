/*
 * Show opens the panel and hands its texts and follow-up to Init; a tap closes it and runs the
 * follow-up. If no panel comes back from the manager, the follow-up does not run.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>A message that any tap closes.</summary>
public sealed class ArenaCommonDialogPanel : Component
{
    private Action? actionOnClickYes;

    public SceneObject TitleObj = null!;
    public Text TitleTxt = null!;
    public Text BodyTxt = null!;

    /// <param name="title">Empty for none.</param>
    /// <param name="then">Runs when the message has closed.</param>
    public static void Show(string title, string body, Action? then = null) =>
        UIManager.Instance.Show<ArenaCommonDialogPanel>(GameState.ArenaCommonDialogPanel, UIGroup.SECOND)?.Init(title, body, then);

    public void Init(string title, string body, Action? then)
    {
        // Replaces the previous message's action, even with null.
        actionOnClickYes = then;
        TitleObj.SetActive(title != "");
        (TitleTxt.Text, BodyTxt.Text) = (LanguageManager.WithLines(title), LanguageManager.WithLines(body));
    }

    private void OnClick()
    {
        // Closing comes first, so a follow-up that opens this same panel is not closed again.
        HomeUi.Close(GameState.ArenaCommonDialogPanel);
        actionOnClickYes?.Invoke();
    }
}

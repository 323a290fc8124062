/*
 * Shows a message with a confirm button and runs the callback that belongs to the button pressed.
 * The data is kept after it is first shown, so that a change of language can write the texts again
 * through RefreshLanguage.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>A message dialog with one button.</summary>
public sealed class CommonConfirmDialog : Component
{
    public Text InfoText = null!;
    public Text ConfirmBtnText = null!;
    public DialogEmblem Emblem = null!;

    private CommonConfirmDialogData myData = new();

    public void InitCommonConfirmDialog(CommonConfirmDialogData data)
    {
        myData = data;
        RefreshLanguage();
    }

    public void RefreshLanguage()
    {
        Write(InfoText, myData.InfoID, myData.InfoText);
        // Takes the text from the label, so it must come after the message is written, whether
        // that came from an id or a literal.
        Emblem.Show(InfoText.Text);
        Write(ConfirmBtnText, myData.ConfirmTextID, myData.ConfirmText);
    }

    public void OnClickConfirmBtn() => Close(myData.ConfirmCallBackFunc);

    public void OnClickCloseBtn() => Close(myData.CloseCallBackFunc);

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);

    private static void Write(Text label, int id, string text)
    {
        // With id -1 and no literal text, the label keeps what it has.
        if (id != -1) label.Text = Texts.Get(id);
        else if (text != "") label.Text = text;
    }

    // Hides its own state, because a toast or the next dialog may be on top.
    private static void Close(Action? callback)
    {
        UIManager.Instance.HideUI(GameState.CommonConfirmDialog);
        callback?.Invoke();
    }
}

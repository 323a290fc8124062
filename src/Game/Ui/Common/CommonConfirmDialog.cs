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
        if (myData.InfoID != -1) InfoText.Text = Texts.Get(myData.InfoID);
        else if (myData.InfoText != "") InfoText.Text = myData.InfoText;
        Emblem.Show(InfoText.Text);
        if (myData.ConfirmText != "") ConfirmBtnText.Text = myData.ConfirmText;
    }

    public void OnClickConfirmBtn() => Close(myData.ConfirmCallBackFunc);

    public void OnClickCloseBtn() => Close(myData.CloseCallBackFunc);

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);

    // Hides its own state, because a toast or the next dialog may be on top.
    private static void Close(Action? callback)
    {
        UIManager.Instance.HideUI(GameState.CommonConfirmDialog);
        callback?.Invoke();
    }
}

using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Shortcuts to the dialogs and notices of the whole game. They do nothing when the panel can't be shown.</summary>
public sealed partial class UIManager
{
    /// <summary>A dialog with preset texts, once the player's data is there.</summary>
    public void ShowCommonDialog(
        CommonDialogEnum commonDlgEnum,
        Action? sureAction = null,
        Action? cancelAction = null,
        UIGroup group = UIGroup.SECOND)
    {
        if (canShowNormal) ShowCommonDialogOnLogin(commonDlgEnum, sureAction, cancelAction, group);
    }

    /// <summary>A dialog with preset texts and a number in its row of a currency.</summary>
    /// <param name="bought">The name of what the player pays for.</param>
    public void ShowCommonDialog(
        CommonDialogEnum commonDlgEnum,
        int iNum,
        Action? sureAction = null,
        Action? cancelAction = null,
        UIGroup uiGroup = UIGroup.FIRST,
        string bought = "")
    {
        if (!canShowNormal) return;
        Show<CommonDialog>(GameState.CommonDialog, uiGroup)?.Init(commonDlgEnum, sureAction, cancelAction, iNum, bought);
    }

    /// <summary>Shows an error message.</summary>
    public void ShowCommonDialog(string descri)
    {
        if (canShowNormal) Show<CommonDialog>(GameState.CommonDialog, UIGroup.SECOND)?.Init(CommonDialogEnum.ErrorTips, descri: descri);
    }

    /// <summary>A dialog with the caller's texts, once the player's data is there.</summary>
    [ReturnsLive]
    public SceneObject? ShowDialog(DialogData data, UIGroup group = UIGroup.SECOND)
    {
        if (!canShowNormal || ShowUI(GameState.CommonDialog, group) is not { } shown) return null;
        shown.Get<CommonDialog>()?.Init(data);
        return shown;
    }

    /// <summary>A dialog with preset texts that also shows before the player's data is there.</summary>
    public void ShowCommonDialogOnLogin(
        CommonDialogEnum commonDlgEnum,
        Action? sureAction = null,
        Action? cancelAction = null,
        UIGroup uiGroup = UIGroup.FIRST) =>
        Show<CommonDialog>(GameState.CommonDialog, uiGroup)?.Init(commonDlgEnum, sureAction, cancelAction);

    /// <summary>A dialog with the caller's texts that also shows before the player's data is there.</summary>
    /// <param name="lockState">Keeps the dialog open when all panels are hidden.</param>
    public void ShowDialogOnLogin(DialogData data, UIGroup group = UIGroup.FIRST, bool lockState = false) =>
        ShowUI(GameState.CommonDialog, group, lockState)?.Get<CommonDialog>()?.Init(data with { SmallestSize = 16, LargestSize = 32 });

    /// <summary>A yes/no dialog with a progress text.</summary>
    public void ShowCommonProgressDialog(
        string bodyInfoText,
        string progressText,
        string yesText = "",
        string noText = "",
        Action? sureAction = null,
        Action? cancelAction = null,
        UIGroup group = UIGroup.SECOND) =>
        Show<CommonProgressDialog>(GameState.CommonProgressDialog, group)?.Init(bodyInfoText, progressText, yesText, noText,
            sureAction, cancelAction);

    /// <summary>A yes/no dialog with a checkbox.</summary>
    public void ShowCommonTwoConfirmDialog(
        string bodyInfoText,
        string tipsText = "",
        string yesText = "",
        string noText = "",
        Action? sureAction = null,
        Action? cancelAction = null,
        Action<bool>? tipsClickAction = null,
        UIGroup group = UIGroup.SECOND) => Show<CommonTwoConfirmDialog>(GameState.CommonTwoConfirmDialog, group)?.Init(
            bodyInfoText, tipsText, yesText, noText, sureAction, cancelAction, tipsClickAction);

    /// <summary>A message dialog with one button.</summary>
    public void ShowCommonConfirmDialog(CommonConfirmDialogData data, UIGroup group = UIGroup.SECOND) =>
        Show<CommonConfirmDialog>(GameState.CommonConfirmDialog, group)?.InitCommonConfirmDialog(data);

    /// <summary>Shows a toast, replacing the current one.</summary>
    public void ShowToast(
        string msg, Action? callBack = null, Color? bgColor = null, Color? textColor = null, float yPos = 0, float zOrder = -300)
    {
        // Removed first, or the old toast would become the state that screens return to.
        if (IsOpenPanel(GameState.ToastPrefab)) Remove(GameState.ToastPrefab);
        Show<ToastHandler>(GameState.ToastPrefab, UIGroup.SECOND)?.InitToast(msg, callBack, bgColor, textColor, yPos, zOrder);
    }

    /// <summary>Shows a panel and gives its component; null when it can't be shown.</summary>
    [ReturnsLive]
    public T? Show<T>(GameState state, UIGroup group) where T : Component => ShowUI(state, group)?.Get<T>();
}

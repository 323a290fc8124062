using Brenvale.Game.Ads;

namespace Brenvale.Game.Ui;

/// <summary>What the buttons do.</summary>
public sealed partial class CommonDialog
{
    private DialogData? own;
    private Action? sureBtnCB;
    private Action? cancelBtnCB;
    private bool isAnswered;

    public void OnClickSureBtnCallBack()
    {
        if (TryAnswer()) AnswerYes();
    }

    public void OnClickCancelBtnCallBack()
    {
        if (!TryAnswer()) return;

        Retiming(onClickYes: false);
        if (DialogType == CommonDialogEnum.Retry_Window || own is { IsQuestion: false }) AnswerYes();
        else Close(cancelBtnCB);
    }

    /// <summary>The back key presses cancel, or the only button that there is.</summary>
    public void OnClickBackKey()
    {
        if (CancelBtnObj.ActiveSelf) OnClickCancelBtnCallBack();
        else OnClickSureBtnCallBack();
    }

    /// <summary>A dialog that is answered twice in one frame must not do it again.</summary>
    private bool TryAnswer()
    {
        if (isAnswered) return false;
        isAnswered = true;
        if (own is { IsInFront: true }) ReSetComdlgPanelPosZ();
        return true;
    }

    private void AnswerYes()
    {
        Retiming(onClickYes: true);
        Close(sureBtnCB);
    }

    /// <summary>The answer comes last: it may open the next dialog.</summary>
    private static void Close(Action? answer)
    {
        UIManager.Instance.HideUI(GameState.CommonDialog);
        answer?.Invoke();
    }

    /// <summary>Screens that stopped their clocks for a video go on when there will be none.</summary>
    private void Retiming(bool onClickYes)
    {
        if (DialogType == CommonDialogEnum.NetWork_NoUse || (DialogType == CommonDialogEnum.Video_NoUse && !onClickYes))
            AdsMgr.Instance.WatchVideoShowState.Raise(false);
    }
}

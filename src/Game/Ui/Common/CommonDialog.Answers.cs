using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Ui;

/// <summary>What the buttons do.</summary>
public sealed partial class CommonDialog
{
    private const float SecondsBeforeLateClose = 0.2f;
    private CommonDialogEnumType _currentCommonDialogEnumType = CommonDialogEnumType.None;
    private Action? sureBtnCB;
    private Action? cancleBtnCB;
    private Action? afterNo;
    private bool _isChangeZorder;
    private bool _isDelayClose;
    private bool isAnswered;

    public void OnClickSureBtnCallBack()
    {
        if (TryAnswer()) AnswerYes();
    }

    public void OnClickCancleBtnCallBack()
    {
        if (!TryAnswer()) return;

        Retiming(onClickYes: false);
        if (DialogType == CommonDialogEnum.Retry_Window || _currentCommonDialogEnumType == CommonDialogEnumType.OnlyYes) AnswerYes();
        else Close(cancleBtnCB);
        afterNo?.Invoke();
    }

    /// <summary>The back key presses cancel, or the only button that there is.</summary>
    public void OnClickBackKey()
    {
        if (CancleBtnObj.ActiveSelf) OnClickCancleBtnCallBack();
        else OnClickSureBtnCallBack();
    }

    /// <summary>A second tap while the dialog waits to close must not answer again.</summary>
    private bool TryAnswer()
    {
        if (isAnswered) return false;
        isAnswered = true;
        if (_isChangeZorder) ReSetComdlgPanelPosZ();
        return true;
    }

    private void AnswerYes()
    {
        Retiming(onClickYes: true);
        Close(sureBtnCB);
    }

    private void Close(Action? answer)
    {
        if (_isDelayClose) StartRoutine(CloseLater(answer));
        else CloseNow(answer);
    }

    private static IEnumerator CloseLater(Action? answer)
    {
        yield return Wait.RealSeconds(SecondsBeforeLateClose);
        CloseNow(answer);
    }

    /// <summary>The answer comes last: it may open the next dialog.</summary>
    private static void CloseNow(Action? answer)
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

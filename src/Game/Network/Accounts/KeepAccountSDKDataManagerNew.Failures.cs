using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Logins that fail, and logins that another device ends.</summary>
public sealed partial class KeepAccountSDKDataManagerNew
{
    /// <summary>Another device has opened the account.</summary>
    public void ConflictDataAct(GameDataResponse answer)
    {
        if (answer.code == AccountCode.StaleLogin) ConfictDataAlert();
    }

    /// <summary>Asks whether to go on here, where another device has opened the account.</summary>
    /// <param name="isNeedResetData">Drops what this device has not sent yet.</param>
    public void ConfictDataAlert(bool isNeedResetData = false) => UIManager.Instance.ShowCommonDialogOnLogin(
        CommonDialogEnumType.YesAndNo,
        Texts.Get(TextId.AccountContinueHere),
        Texts.Get(TextId.AccountQuit),
        Texts.Get(TextId.AccountOpenedElsewhere),
        () =>
        {
            if (isNeedResetData) Service.ResetGameData();
            AntiAddictionManager.Instance.LogoutAndClearData();
            KeepAccountInit();
        },
        OnClickNo,
        group: UIGroup.THIRD,
        lockState: true);

    private static void OnClickNo() => App.Current.Quit();

    private void WaitForLogin()
    {
        CancelCalls(LoginTimeoutFunc);
        CallLater(LoginTimeoutFunc, timeOutToLogin);
    }

    private void LoginTimeoutFunc() => AccountDialogs.AskToRetry(AccountClient.NoAnswer, OnRetryLogin, OnClickNo);

    private void OnRetryLogin()
    {
        if (Store.FirstUpdate) return;
        if (OnLoging) WaitForLogin();
        else KeepAccountInit();
    }

    private void RetryLoginForce()
    {
        UIManager.Instance.ShowUI(GameState.Loading);
        KeepAccountInit();
    }

    private void OnLoginFailed(GameDataResponse answer)
    {
        OnLoging = false;
        if (needBinding) OnBindRefused(answer);
        else if (answer.code == AccountCode.StaleLogin) OnLoginEnded(answer);
        else if (answer.code == AccountCode.NotSignedIn) AccountDialogs.AskToPlaySignedOut(OnSignedOut, OnClickNo);
        else if (needLoadCloudOnly || needUploadMulti) ReturnToDevice(answer.code);
        else AccountDialogs.AskToRetry(answer.code, OnRetryLogin, OnClickNo);
        onSettingBinding = false;
    }

    private void OnLoginEnded(GameDataResponse answer)
    {
        if (IsBinding) BackToDevice();
        needUploadMulti = false;
        ConflictDataAct(answer);
    }

    /// <summary>The device has to sign in to its social account again. It plays its own account until the player has done so.</summary>
    private void OnSignedOut()
    {
        needLoadCloudOnly = needUploadMulti = MultipleBindingFailures = isOtherAccountKnown = false;
        currentGetAccountId = "";
        loginKeepAccountTypeFirstLogin = null;
        RememberSocialAccount("");
        Store.SetBoolean(IsPopLoginSelectUI, false, KeyStore.Device);
        BackToDevice();
        KeepAccountInit();
    }

    /// <summary>What the player wanted with a social account has failed: asks to go on with the device's own account.</summary>
    private void ReturnToDevice(int code)
    {
        UIManager.Instance.HideUI(GameState.Loading);
        MultipleBindingFailures = true;
        RememberSocialAccount("");
        BackToDevice();
        AccountDialogs.AskToRetry(code, RetryLoginForce, OnClickNo);
    }
}

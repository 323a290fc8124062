using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Logins that fail, and logins that another device ends.</summary>
public sealed partial class KeepAccountSDKDataManagerNew
{
    private const float SecondsBetweenQuestions = 1;

    /// <summary>What the player has to answer before anything is saved again.</summary>
    private Action? openQuestion;

    /// <summary>Another device has opened the account.</summary>
    public void ConflictDataAct(GameDataResponse answer)
    {
        if (answer.Code == AccountCode.StaleLogin) ConflictDataAlert();
    }

    /// <summary>Asks whether to go on here, where another device has opened the account.</summary>
    /// <param name="isNeedResetData">Drops what this device has not sent yet.</param>
    public void ConflictDataAlert(bool isNeedResetData = false)
    {
        var question = new DialogData(Texts.Get(TextId.AccountOpenedElsewhere))
        {
            IsQuestion = true,
            YesText = Texts.Get(TextId.AccountContinueHere),
            NoText = Texts.Get(TextId.AccountQuit),
            OnYes = () =>
            {
                if (isNeedResetData) Service.ResetGameData();
                AntiAddictionManager.Instance.LogoutAndClearData();
                KeepAccountInit();
            },
            OnNo = OnClickNo,
        };
        Ask(() => UIManager.Instance.ShowDialogOnLogin(question, UIGroup.THIRD, lockState: true));
    }

    private static void OnClickNo() => App.Current.Quit();

    /// <summary>Another dialog may push the question aside: then it comes back until a login is under way.</summary>
    private void Ask(Action question)
    {
        openQuestion = question;
        question();
        CancelCalls(AskAgain);
        CallLater(AskAgain, SecondsBetweenQuestions, every: SecondsBetweenQuestions);
    }

    private void AskAgain()
    {
        if (!UIManager.Instance.IsOpenPanel(GameState.CommonDialog)) openQuestion?.Invoke();
    }

    private void AskToRetry(int code, Action onYes) => Ask(() => AccountDialogs.AskToRetry(code, onYes, OnClickNo));

    private void WaitForLogin()
    {
        CancelCalls(AskAgain);
        CancelCalls(LoginTimeoutFunc);
        CallLater(LoginTimeoutFunc, TimeOutToLogin);
    }

    private void LoginTimeoutFunc() => AskToRetry(AccountClient.NoAnswer, OnRetryLogin);

    private void OnRetryLogin()
    {
        if (Store.FirstUpdate) return;
        if (isLoggingIn) WaitForLogin();
        else KeepAccountInit();
    }

    private void RetryLoginForce()
    {
        UIManager.Instance.ShowUI(GameState.Loading);
        KeepAccountInit();
    }

    private void OnLoginFailed(GameDataResponse answer)
    {
        isLoggingIn = false;
        if (needBinding) OnBindRefused(answer);
        else if (answer.Code == AccountCode.StaleLogin) OnLoginEnded(answer);
        else if (answer.Code == AccountCode.NotSignedIn) Ask(() => AccountDialogs.AskToPlaySignedOut(OnSignedOut, OnClickNo));
        else if (needLoadCloudOnly || needUploadMulti) ReturnToDevice(answer.Code);
        else AskToRetry(answer.Code, OnRetryLogin);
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
        AskToRetry(code, RetryLoginForce);
    }
}

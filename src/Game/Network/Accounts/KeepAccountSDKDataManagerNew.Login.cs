using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>The login: choosing the account and handling the reply.</summary>
public sealed partial class KeepAccountSDKDataManagerNew
{
    private const float TimeOutToLogin = 60;
    private const string CurLoginType = "curLoginType";

    /// <summary>A login is under way.</summary>
    private bool isLoggingIn;

    /// <summary>The login is settled: a social account that turns up from now on may be compared with it.</summary>
    private bool IsDeviceToChangeFinish;

    /// <summary>The kind of the first login since the start.</summary>
    private LoginKeepAccountType? loginKeepAccountTypeFirstLogin;

    /// <summary>Logs in with the social account that this device knows, else as the device.</summary>
    public void AccountLoginStart()
    {
        var known = DeviceSettings.GetText(DeviceIdString);
        var social = DeviceSettings.GetText(GameCenterIdString);
        if (!IsOnline && known == "" && social == "")
        {
            UIManager.Instance.ShowCommonDialogOnLogin(CommonDialogEnum.Retry_Window, AccountLoginStart, null, UIGroup.SECOND);
            return;
        }

        deviceId = Device.IsIntactId(known) ? known : PellixNativeUtil.Instance.GetDeviceId();
        UIManager.Instance.ShowUI(GameState.Loading);
        if (social != "")
        {
            (LoginKeepAccountType, GameCenterIdTK) = (SocialKind, social);
        }
        else
        {
            BackToDevice();
            DeviceSettings.Set(DeviceIdString, deviceId);
            DeviceSettings.Save();
        }

        KeepAccountInit();
    }

    /// <summary>Logs in with the chosen kind and id. Until the answer is there the player's values stay on the device.</summary>
    public void KeepAccountInit()
    {
        WaitForLogin();
        isLoggingIn = true;
        var isStarted = Service.Init(LoginKeepAccountType, GameCenterIdTK);
        Store.FirstUpdate = false;
        loginKeepAccountTypeFirstLogin ??= LoginKeepAccountType;
        if (IsDeviceLogin) IsDeviceToChangeFinish = false;
        LoginStarted.Raise(isStarted);
        Inited = true;
    }

    /// <summary>The player has signed in to a social account. Where there is no phone login, only the first one counts.</summary>
    public void OnSocialAccountIdGet(string id)
    {
        if (id == "" || (currentGetAccountId != "" && !CNChannelTools.Instance.IsPhoneLoginChannel())) return;

        currentGetAccountId = id;
        Store.SetGameCenterId(id);
        if (GameCenterIdTK == "") return;

        if (id == GameCenterIdTK)
        {
            RememberSocialAccount(id);
        }
        else if (CNChannelTools.Instance.IsPhoneLoginChannel() && UIManager.Instance.GetCurrentState() == GameState.Setting)
        {
            DataSyncToServer();
        }
        else if (IsDeviceToChangeFinish && !isOtherAccountKnown && MayOfferAccount(id))
        {
            GetAnotherGCData();
        }
    }

    /// <summary>The answer to a login, or to a bind, which logs in again.</summary>
    public void LoginDataRecv(GameDataResponse answer)
    {
        CancelCalls(LoginTimeoutFunc);
        CancelCalls(AskAgain);
        Log.Info($"Login by {LoginKeepAccountType}: {answer.Code}");
        if (answer.Code != NetWorkErrorCode.OK)
        {
            OnLoginFailed(answer);
            return;
        }

        var save = answer.GameData == "" ? "{}" : answer.GameData;
        if (Json.ReadMap(save) is not { } values)
        {
            // An unreadable save would pass for a new player's and soon replace the real one.
            Log.Error("The cloud save can't be read.");
            isLoggingIn = false;
            AskToRetry(AccountClient.NoAnswer, OnRetryLogin);
            return;
        }

        KeepLogin(answer.Data);
        if (values.Count == 0 && MultipleBindingFailures && IsDeviceLogin)
        {
            // The device has nothing that could have been uploaded: the player means the social account.
            (LoginKeepAccountType, GameCenterIdTK) = (SocialKind, currentGetAccountId);
            UIManager.Instance.ShowUI(GameState.Loading, UIGroup.SECOND);
            KeepAccountInit();
            return;
        }

        Load(save);
        CheckLoadFinishState();
        isLoggingIn = false;
        CheckAge();
        LoggedIn.Raise();
        onSettingBinding = false;
    }

    /// <summary>Another account is offered only while the player still has the kind of login with which the game started.</summary>
    private bool MayOfferAccount(string id) => loginKeepAccountTypeFirstLogin == LoginKeepAccountType.device
        ? IsDeviceLogin
        : !IsDeviceLogin && id != DeviceSettings.GetText(GameCenterIdString);

    private static void KeepLogin(string data)
    {
        Store.InitedSuccess = true;
        Store.UserInfoData = Json.ReadMap(data) ?? [];
        Store.UserInfoData["gameid"] = GAME_ID;
        Store.SetString("Quenmoor_UserId", Store.GetUserId(), KeyStore.Device);
        PayMgr.Instance.SetPlayerUserID(Store.GetUserId());
    }

    private void Load(string save)
    {
        // A bind changes nothing in the save, and the player may have gone on meanwhile: what is here is newer.
        if (!IsBinding) Store.JsonConvertToDictionary(save);
        needBinding = false;
        Store.FirstUpdate = true;
        if (App.Current.Get<ServerSdk>().HasLostChanges) Store.RestoreLostChanges();
        Store.KeepLoginChanges();
        UserDataManager.LoadDataComplete.Raise(true);
    }

    /// <summary>Runs the age check on channels with play time limits for minors.</summary>
    private void CheckAge()
    {
        var channel = CNChannelTools.Instance;
        var isChecked = channel.IsHardCodeChannel() || channel.IsVandrelChannel();
        if (!isChecked && LoginKeepAccountType == LoginKeepAccountType.phone) Store.SetInt(CurLoginType, 3, KeyStore.Device);
        if (isChecked || IsClickPhone || Store.GetInt(CurLoginType, 0, KeyStore.Device) is 3 or 4) AntiAddictionManager.Instance.Login();
        if (!isChecked) UIManager.Instance.ShowUI(GameState.VersionPanel);
    }
}

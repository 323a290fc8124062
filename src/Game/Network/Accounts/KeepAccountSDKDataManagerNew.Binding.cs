using System.Globalization;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Joins the device's account and the social account: by a bind, by an upload of the one or a download of the other.</summary>
public sealed partial class KeepAccountSDKDataManagerNew
{
    private ProtocolType protocolType;

    /// <summary>A bind is under way.</summary>
    private bool needBinding;

    /// <summary>The device's save is being uploaded in place of the social account's.</summary>
    private bool needUploadMulti;

    /// <summary>The social account's save is being loaded in place of the device's.</summary>
    private bool needLoadCloudOnly;

    /// <summary>An upload or download was refused, and the device logs in again by itself.</summary>
    private bool MultipleBindingFailures;

    /// <summary>A social account without a save is bound without asking.</summary>
    private bool needsBinding = true;

    private bool onSettingBinding;

    /// <summary>The player has used the settings to bring the saves together.</summary>
    private bool IsOnClickSetting;

    private bool IsBinding => needBinding || (needUploadMulti && !MultipleBindingFailures);

    /// <summary>The settings' button for bringing both saves together.</summary>
    public void DataSyncToServer()
    {
        Report(IsDeviceLogin ? 1 : 2, 5);
        if (!IsOnline) AccountDialogs.TellOnLogin(Texts.Get(TextId.NoNetwork));
        else if (needBinding) AccountDialogs.Tell(Texts.Get(TextId.AccountBinding));
        else if (isLoggingIn) return;
        else if (!IsDeviceLogin) AccountDialogs.TellOnLogin(TextOfChannel("数据已同步到账号！", TextId.AccountAlreadySynced));
        else if (currentGetAccountId == "") TellNotSignedIn();
        else CompareSaves();
    }

    /// <summary>Replaces the social account's save by the device's.</summary>
    public void UploadDataToServer()
    {
        UIManager.Instance.ShowUI(GameState.Loading, UIGroup.SECOND);
        needUploadMulti = true;
        (LoginKeepAccountType, GameCenterIdTK) = (SocialKind, currentGetAccountId);
        Service.BindDataByMulti(GameCenterIdTK, LoginKeepAccountType);
    }

    /// <summary>Plays on with the social account's save.</summary>
    public void LoadCloudOnly()
    {
        needLoadCloudOnly = true;
        LogInSocially(UIGroup.SECOND);
    }

    /// <summary>Channels with phone login refer to phone accounts; those texts exist only in Chinese.</summary>
    private static string TextOfChannel(string withPhoneLogin, int other) =>
        CNChannelTools.Instance.IsPhoneLoginChannel() && LanguageManager.Instance.IsChinese ? withPhoneLogin : Texts.Get(other);

    private static void TellNotSignedIn() => AccountDialogs.TellOnLogin(
        Texts.Get(TextId.AccountNotSignedIn, "Google Play", "Google Play"), height: 160);

    private void CompareSaves()
    {
        IsShowTwoWindow = false;
        IsOnClickSetting = true;
        GetAnotherGCData(ProtocolType.takeTheInitiativeToClick);
        UIManager.Instance.ShowUI(GameState.Loading);
    }

    /// <summary>Fetches the save of the player's social account, if there is one.</summary>
    private void GetAnotherGCData(ProtocolType protocolType = ProtocolType.socialAccountToGetSocialAccountData)
    {
        if (currentGetAccountId == "") return;
        this.protocolType = protocolType;
        isOtherAccountKnown = true;
        Service.GetGamecenterData(currentGetAccountId, SocialKind);
    }

    private void EventGetGamecenterDataAct(GameDataResponse answer)
    {
        var purpose = protocolType;
        protocolType = ProtocolType.none;
        if (purpose == ProtocolType.none) return;

        var save = answer.Code == NetWorkErrorCode.OK ? CoreData.Read(answer.Data) : null;
        if (purpose == ProtocolType.takeTheInitiativeToClick) OnSaveForSettings(save, answer.Code);
        else if (save is null) isOtherAccountKnown = false;
        else if (save.IsNewData && IsDeviceLogin && needsBinding) StartBinding();
        else ShowTwoWindow(save);
    }

    private void OnSaveForSettings(CoreData? save, int code)
    {
        if (save is null)
        {
            UIManager.Instance.HideUI(GameState.Loading);
            AccountDialogs.TellOnLogin(string.Create(CultureInfo.InvariantCulture, $"{Texts.Get(TextId.AccountFetchFailed)}({code})"));
        }
        else if (save.IsNewData && IsDeviceLogin)
        {
            AskToBind();
        }
        else
        {
            ShowTwoWindowUpdate(save);
        }
    }

    private void AskToBind() => UIManager.Instance.ShowDialog(new(TextOfChannel("同步数据到账号", TextId.AccountBindQuestion))
    {
        IsQuestion = true,
        OnYes = () =>
        {
            onSettingBinding = true;
            StartBinding();
        },
        OnNo = () => UIManager.Instance.HideUI(GameState.Loading),
    });

    private void StartBinding()
    {
        if (needBinding) return;
        needBinding = true;
        (LoginKeepAccountType, GameCenterIdTK) = (SocialKind, currentGetAccountId);
        Service.BindData(GameCenterIdTK, LoginKeepAccountType);
    }

    private void OnBindRefused(GameDataResponse answer)
    {
        needBinding = false;
        BackToDevice();
        if (answer.Code == AccountCode.StaleLogin)
        {
            ConflictDataAct(answer);
        }
        else if (answer.Code == AccountCode.SocialAccountTaken)
        {
            // Somebody has played there since: the player has to choose.
            needsBinding = false;
            if (onSettingBinding) GetAnotherGCData(ProtocolType.takeTheInitiativeToClick);
            else GetAnotherGCData();
        }
        else
        {
            KeepAccountInit();
        }
    }

    /// <summary>An upload was refused; all other answers of this kind only confirm changes of the save.</summary>
    private void GameDataRecv(GameDataResponse answer)
    {
        if (answer.Code == AccountCode.SaveTooLarge) AccountDialogs.TellSaveFull();
        if (answer.Code is NetWorkErrorCode.OK or AccountCode.SaveTooLarge || !needUploadMulti) return;
        if (answer.Code != AccountCode.NotSignedIn)
        {
            ReturnToDevice(answer.Code);
            return;
        }

        needUploadMulti = false;
        UIManager.Instance.HideUI(GameState.Loading);
        BackToDevice();
        AccountDialogs.TellFailure(answer.Code);
    }
}

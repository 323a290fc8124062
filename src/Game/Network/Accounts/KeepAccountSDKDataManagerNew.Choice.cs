using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>The choice after a login, when both the device and the social account have a save.</summary>
public sealed partial class KeepAccountSDKDataManagerNew
{
    private static readonly GameState[] mainScreens =
        [GameState.MainUI, GameState.MyWorld, GameState.FunctionEnterPanel, GameState.VersionPanel];

    private CoreData? coreLocalData;
    private CoreData? coreCloudData;

    /// <summary>The choice between two saves is due.</summary>
    private bool IsShowTwoWindow;

    /// <summary>The save of another account has been asked for or chosen in this run.</summary>
    private bool isOtherAccountKnown;

    /// <summary>Set when a device login finds another save that was made on this device.</summary>
    [NotStored]
    public bool ThisDeviceHaveCloudData;

    /// <summary>The device's save.</summary>
    public CoreData? GetLocalData() => coreLocalData;

    /// <summary>The other account's save.</summary>
    public CoreData? GetCloudData() => coreCloudData;

    public bool IsCloudEqualLocal() => Compare() == 0;

    /// <summary>Whether the other account's save has come further.</summary>
    public bool IsCloudNewLocal() => Compare() > 0;

    /// <summary>The player keeps the device's save.</summary>
    public void OnClickSelectionLocation()
    {
        IsDeviceToChangeFinish = isOtherAccountKnown = true;
        IsShowTwoWindow = false;
        if (IsDeviceLogin) Service.RemoveAccount();
        RememberSocialAccount(IsDeviceLogin ? "" : GameCenterIdTK);
        foreach (var screen in new[] { GameState.MainUI, GameState.MyWorld })
        {
            if (UIManager.Instance.IsOpenPanel(screen)) PopupWindowManager.Instance.GreetOn(screen);
        }
    }

    /// <summary>The player takes the other account's save.</summary>
    public void OnClickSelectionCloud()
    {
        if (!IsOnline || coreCloudData is null) return;

        IsDeviceToChangeFinish = isOtherAccountKnown = true;
        IsShowTwoWindow = false;
        RememberSocialAccount(currentGetAccountId);
        LogInSocially(UIGroup.FIRST);
    }

    private int? Compare() => coreLocalData is { } local && coreCloudData is { } cloud
        ? (cloud.LevelCompleteCount, cloud.RoleCount).CompareTo((local.LevelCompleteCount, local.RoleCount))
        : null;

    private void LogInSocially(UIGroup group)
    {
        isOtherAccountKnown = true;
        (LoginKeepAccountType, GameCenterIdTK) = (SocialKind, currentGetAccountId);
        KeepAccountInit();
        UIManager.Instance.ShowUI(GameState.Loading, group);
    }

    /// <summary>Runs after every login.</summary>
    private void CheckLoadFinishState()
    {
        if (!IsDeviceLogin)
        {
            IsDeviceToChangeFinish = true;
            if (CNChannelTools.Instance.IsPhoneLoginChannel()) Store.SetBoolean(IsPopLoginSelectUI, true, KeyStore.Device);
            if (onSettingBinding) Report(2, 2);
        }

        var (wasUploading, wasLoading, hasReturned) = (needUploadMulti, needLoadCloudOnly, MultipleBindingFailures);
        needUploadMulti = needLoadCloudOnly = MultipleBindingFailures = false;
        if (wasUploading && !IsDeviceLogin) OnUploaded();
        else if (wasLoading && !IsDeviceLogin) OnCloudLoaded();
        else if (!hasReturned) OnOrdinaryLogin();
    }

    private void OnUploaded()
    {
        AccountDialogs.TellAfterLogin(TextOfChannel("数据已同步到账号！以后游戏将拉取账号数据！", TextId.AccountSynced));
        HideComparison();
        KeepSocialAccount();
        Report(2, 3);
    }

    private void OnCloudLoaded()
    {
        AccountDialogs.TellAfterLogin(TextOfChannel("已加载账号数据！以后游戏将拉取账号数据！", TextId.AccountLoaded));
        HideComparison();
        KeepSocialAccount();
        Report(2, 4);
    }

    private void OnOrdinaryLogin()
    {
        if (!IsDeviceLogin) OnSocialLogin();
        coreLocalData = CoreData.OfThisDevice();
        IsDeviceToChangeFinish = true;
        if (IsDeviceLogin) Report(1, 1);
        if (isOtherAccountKnown) UIManager.Instance.HideUI(GameState.Loading);
        else if (currentGetAccountId != GameCenterIdTK) GetAnotherGCData();
    }

    private void OnSocialLogin()
    {
        KeepSocialAccount();
        var ui = UIManager.Instance;
        if (!onSettingBinding && !ui.IsOpenPanel(GameState.TwoDataUpdatePanel) && !ui.IsOpenPanel(GameState.Setting)) Report(2, 1);
    }

    private void KeepSocialAccount()
    {
        Service.GetLastAccount(GameCenterIdTK, LoginKeepAccountType);
        RememberSocialAccount(GameCenterIdTK);
    }

    private static void HideComparison()
    {
        UIManager.Instance.HideUI(GameState.TwoDataUpdatePanel);
        UIManager.Instance.HideUI(GameState.Loading);
    }

    /// <summary>Offers the choice now on a main screen, else when the player is back on one.</summary>
    private void ShowTwoWindow(CoreData cloud)
    {
        if (CNChannelTools.Instance.IsPhoneLoginChannel()) Store.SetBoolean(IsPopLoginSelectUI, true, KeyStore.Device);

        // Whoever has used the settings for this is not asked again.
        if (IsOnClickSetting) return;

        (coreLocalData, coreCloudData, IsShowTwoWindow) = (CoreData.OfThisDevice(), cloud, true);
        var ui = UIManager.Instance;
        if (mainScreens.Contains(ui.GetCurrentState())) ui.ShowUI(GameState.TwoDataShowPanel, UIGroup.SECOND);
    }

    private bool TryShowChoice()
    {
        if (!IsShowTwoWindow) return false;

        coreLocalData = CoreData.OfThisDevice();
        UIManager.Instance.ShowUI(GameState.TwoDataShowPanel, UIGroup.SECOND);
        return true;
    }

    /// <summary>Shows both saves to a player who asked for that in the settings.</summary>
    private void ShowTwoWindowUpdate(CoreData cloud)
    {
        (coreLocalData, coreCloudData) = (CoreData.OfThisDevice(), cloud);
        var ui = UIManager.Instance;
        ui.HideUI(GameState.Loading);
        if (ui.GetCurrentState() == GameState.Setting) ui.ShowUI(GameState.TwoDataUpdatePanel, UIGroup.SECOND);
    }
}

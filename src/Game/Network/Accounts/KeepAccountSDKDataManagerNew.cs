using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>
/// The player's account: logs in by device or by social account, loads the cloud save, and brings the two together when a player
/// has one of each. It comes with the first scene.
/// </summary>
public sealed partial class KeepAccountSDKDataManagerNew : Component
{
    private static readonly AppLocal<Signal> loggedIn = new(() => new());

    /// <summary>The game's number on the servers.</summary>
    public const string GAME_ID = "1029";

    private const string DeviceIdString = "TK_deviceIdString";
    private const string GameCenterIdString = "TK_gameCenterIdString";
    private const string IsPopLoginSelectUI = "QMLogin_IsPopLoginSelectUI";
    private static readonly AppLocal<KeepAccountSDKDataManagerNew?> instance = new();

    /// <summary>Raised whenever a login starts.</summary>
    public Signal<bool> LoginStarted { get; } = new();

    /// <summary>The data of the account that has logged in are here.</summary>
    public static Signal LoggedIn => loggedIn.Value;

    /// <summary>The kind of the current or latest login.</summary>
    [NotStored]
    public LoginKeepAccountType LoginKeepAccountType;

    /// <summary>The credential of the current or latest login: the device's id or a social account. Never log it.</summary>
    [NotStored]
    public string GameCenterIdTK = "";

    /// <summary>The player wants to log in by phone.</summary>
    [NotStored]
    public bool IsClickPhone;

    private string deviceId = "";

    /// <summary>The social account to which the player has signed in; empty when there is none.</summary>
    private string currentGetAccountId = "";

    /// <summary>Null before the first scene.</summary>
    public static KeepAccountSDKDataManagerNew? Instance => instance.Value.OrNone();

    /// <summary>A login has been started.</summary>
    public bool Inited { get; private set; }

    private static Settings DeviceSettings => App.Current.Get<Settings>();

    private static UserDataManager Store => UserDataManager.Instance;

    private static KeepAccountUtils Service => KeepAccountUtils.GetInstance()!;

    private static bool IsOnline => App.Current.Get<Device>().IsOnline;

    /// <summary>The kind of social account that players of this channel have.</summary>
    private static LoginKeepAccountType SocialKind =>
        CNChannelTools.Instance.IsPhoneLoginChannel() ? LoginKeepAccountType.phone : LoginKeepAccountType.google_play;

    private bool IsDeviceLogin => LoginKeepAccountType == LoginKeepAccountType.device;

    /// <summary>Starts the login; everything that can lead to one tells this component from now on.</summary>
    public void Init()
    {
        UserDataManager.Instance.Push = (key, value) => KeepAccountUtils.GetInstance().OrNone()?.DoOfflineOperationByKey(key, value);
        PopupWindowManager.Instance.Offer(GameState.TwoDataShowPanel, TryShowChoice, false);
        KeepAccountUtils.LoginDataAct.Add(LoginDataRecv);
        KeepAccountUtils.GameDataAct.Add(GameDataRecv);
        KeepAccountUtils.ConflictDataAct.Add(ConflictDataAct);
        KeepAccountUtils.EventGetGamecenterDataAct.Add(EventGetGamecenterDataAct);
        SDKManager.Instance.GameCenterId.Add(OnSocialAccountIdGet);
        if (CNChannelTools.Instance.IsPhoneLoginChannel()) LoginManager.Instance.GameCenterId.Add(OnSocialAccountIdGet);
        GameCenterHelper.OnAuthenticateSuccessEvent.Add(OnSocialAccountIdGet);
        GameCenterHelper.OnPlayerInfoChangedEvent.Add(OnSocialAccountIdGet);
        AccountLoginStart();
    }

    /// <summary>Signing in has no further steps here.</summary>
    public void FirebaseLogin()
    {
    }

    protected override void OnCreated()
    {
        if (Instance != null)
        {
            Owner.Destroy();
            return;
        }

        instance.Value = this;
        Owner.IsKept = true;
    }

    /// <summary>The next login is the device's own again: the way out of whatever failed with a social account.</summary>
    private void BackToDevice() => (LoginKeepAccountType, GameCenterIdTK) = (LoginKeepAccountType.device, deviceId);

    /// <summary>Remembers with which social account this device logs in; empty for none.</summary>
    private static void RememberSocialAccount(string id)
    {
        if (id == "") DeviceSettings.Delete(GameCenterIdString);
        else DeviceSettings.Set(GameCenterIdString, id);
        DeviceSettings.Save();
    }

    /// <summary>Reports what became of a save: first the kind of login (1 device, 2 social), then what happened.</summary>
    private static void Report(int loginType, int action) => OstrelMgr.Instance.SendDataSave(loginType, action, Store.GetUserId());
}

using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Sends requests to the account service and dispatches its replies, one a frame.</summary>
public sealed class KeepAccountUtils : Singleton<KeepAccountUtils>
{
    private static readonly AppLocal<Signal<GameDataResponse>[]> answered =
        new(() => [.. Enumerable.Range(0, (int)AccountEvent.Last + 1).Select(_ => new Signal<GameDataResponse>())]);

    /// <summary>Raised when changes of the save have arrived, or an upload was refused.</summary>
    public static Signal<GameDataResponse> gameDataAct => SignalOf(AccountEvent.GameData);

    /// <summary>Raised after every login: the data says who is logged in, the game data is the cloud save.</summary>
    public static Signal<GameDataResponse> loginDataAct => SignalOf(AccountEvent.Login);

    /// <summary>Raised when another device has opened the account.</summary>
    public static Signal<GameDataResponse> conflictDataAct => SignalOf(AccountEvent.Conflict);

    /// <summary>Raised with the save of a social account.</summary>
    public static Signal<GameDataResponse> EventGetGamecenterDataAct => SignalOf(AccountEvent.SocialData);

    /// <summary>Raised with the player's mails.</summary>
    public static Signal<GameDataResponse> EventGetMessageBoxAct => SignalOf(AccountEvent.MessageBox);

    /// <summary>Raised when mails have moved to another state.</summary>
    public static Signal<GameDataResponse> EventGetMessageBoxStatusAct => SignalOf(AccountEvent.MessageStatus);

    private static ServerSdk Service => App.Current.Get<ServerSdk>();

    /// <inheritdoc cref="ServerSdk.SendChangesNow"/>
    public static Task<int> SendChangesNow() => Service.SendChangesNow();

    /// <summary>Null while the application ends.</summary>
    public static KeepAccountUtils? GetInstance() => Instance;

    /// <summary>Logs in; <see cref="loginDataAct"/> tells how that went.</summary>
    public bool Init(LoginKeepAccountType type, string device) => Service.init(type, device);

    /// <inheritdoc cref="ServerSdk.bindAccount"/>
    public void BindData(string device, LoginKeepAccountType type) => Service.bindAccount(device, type);

    /// <inheritdoc cref="ServerSdk.bindAccountByMulti"/>
    public void BindDataByMulti(string device, LoginKeepAccountType type) => Service.bindAccountByMulti(device, type);

    /// <inheritdoc cref="ServerSdk.getLastAccount"/>
    public void GetLastAccount(string gamecenterId, LoginKeepAccountType socailType) => Service.getLastAccount(gamecenterId, socailType);

    /// <inheritdoc cref="ServerSdk.removeAccount"/>
    public void RemoveAccount() => Service.removeAccount();

    /// <inheritdoc cref="ServerSdk.getGamecenterData"/>
    public void GetGamecenterData(string gamecenterId, LoginKeepAccountType gcType) => Service.getGamecenterData(gamecenterId, gcType);

    /// <summary>Stores a value in the cloud save.</summary>
    public GameDataResponse DoOfflineOperationByKey(string key, string val) => Service.doOfflineOperationByKey(key, val);

    /// <summary>Removes keys from the cloud save.</summary>
    public GameDataResponse DoOfflineOperationByList(IEnumerable<string> keys) => Service.doOfflineOperationByList(keys);

    /// <inheritdoc cref="ServerSdk.resetGameData"/>
    public void ResetGameData() => Service.resetGameData();

    /// <inheritdoc cref="ServerSdk.getMessageBox"/>
    public void getMessageBox(int language) => Service.getMessageBox(language);

    /// <inheritdoc cref="ServerSdk.setMessageStatus"/>
    public void setMessageStatus(string messageBoxList, RemoteMessageState status) => Service.setMessageStatus(messageBoxList, status);

    protected override void OnFrame()
    {
        if (Service.getEvent() is not { } answer) return;
        if (answer.eventId == (int)AccountEvent.Login) Complete(answer);
        answered.Value[answer.eventId].Raise(answer);
    }

    private static void Complete(GameDataResponse answer)
    {
        var isLoggedIn = answer.code == NetWorkErrorCode.OK;
        answer.message = isLoggedIn ? "Login Successful!" : "Login Failed!";
        (answer.gameData, answer.data) = (answer.data, isLoggedIn ? Json.Write(Service.getGameConstData()) : "");
    }

    private static Signal<GameDataResponse> SignalOf(AccountEvent about) => answered.Value[(int)about];
}

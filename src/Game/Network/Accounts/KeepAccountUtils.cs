using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Sends requests to the account service and dispatches its replies, one a frame.</summary>
public sealed class KeepAccountUtils : Singleton<KeepAccountUtils>
{
    private static readonly AppLocal<Signal<GameDataResponse>[]> answered =
        new(() => [.. Enumerable.Range(0, (int)AccountEvent.Last + 1).Select(_ => new Signal<GameDataResponse>())]);

    /// <summary>Raised when changes of the save have arrived, or an upload was refused.</summary>
    public static Signal<GameDataResponse> GameDataAct => SignalOf(AccountEvent.GameData);

    /// <summary>Raised after every login: the data says who is logged in, the game data is the cloud save.</summary>
    public static Signal<GameDataResponse> LoginDataAct => SignalOf(AccountEvent.Login);

    /// <summary>Raised when another device has opened the account.</summary>
    public static Signal<GameDataResponse> ConflictDataAct => SignalOf(AccountEvent.Conflict);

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

    /// <summary>Logs in; <see cref="LoginDataAct"/> tells how that went.</summary>
    public bool Init(LoginKeepAccountType type, string device) => Service.Init(type, device);

    /// <inheritdoc cref="ServerSdk.BindAccount"/>
    public void BindData(string device, LoginKeepAccountType type) => Service.BindAccount(device, type);

    /// <inheritdoc cref="ServerSdk.BindAccountByMulti"/>
    public void BindDataByMulti(string device, LoginKeepAccountType type) => Service.BindAccountByMulti(device, type);

    /// <inheritdoc cref="ServerSdk.GetLastAccount"/>
    public void GetLastAccount(string gamecenterId, LoginKeepAccountType socialType) => Service.GetLastAccount(gamecenterId, socialType);

    /// <inheritdoc cref="ServerSdk.RemoveAccount"/>
    public void RemoveAccount() => Service.RemoveAccount();

    /// <inheritdoc cref="ServerSdk.GetGamecenterData"/>
    public void GetGamecenterData(string gamecenterId, LoginKeepAccountType gcType) => Service.GetGamecenterData(gamecenterId, gcType);

    /// <summary>Stores a value in the cloud save.</summary>
    public GameDataResponse DoOfflineOperationByKey(string key, string val) => Service.DoOfflineOperationByKey(key, val);

    /// <summary>Removes keys from the cloud save.</summary>
    public GameDataResponse DoOfflineOperationByList(IEnumerable<string> keys) => Service.DoOfflineOperationByList(keys);

    /// <inheritdoc cref="ServerSdk.ResetGameData"/>
    public void ResetGameData() => Service.ResetGameData();

    /// <inheritdoc cref="ServerSdk.GetMessageBox"/>
    public void GetMessageBox(int language) => Service.GetMessageBox(language);

    /// <inheritdoc cref="ServerSdk.SetMessageStatus"/>
    public void SetMessageStatus(string messageBoxList, RemoteMessageState status) => Service.SetMessageStatus(messageBoxList, status);

    protected override void OnFrame()
    {
        if (Service.GetEvent() is not { } answer) return;
        if (answer.EventId == (int)AccountEvent.Login) Complete(answer);
        answered.Value[answer.EventId].Raise(answer);
    }

    private static void Complete(GameDataResponse answer)
    {
        var isLoggedIn = answer.Code == NetWorkErrorCode.OK;
        answer.Message = isLoggedIn ? "Login Successful!" : "Login Failed!";
        (answer.GameData, answer.Data) = (answer.Data, isLoggedIn ? Json.Write(Service.GetGameConstData()) : "");
    }

    private static Signal<GameDataResponse> SignalOf(AccountEvent about) => answered.Value[(int)about];
}

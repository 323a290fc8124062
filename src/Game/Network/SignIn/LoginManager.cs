using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>Login by phone number and a code that comes by text message. Numbers and codes never go to a log.</summary>
public sealed class LoginManager : InnerSingleton<LoginManager>
{
    private const int ProjectId = 14;
    private const int PhoneDigits = 11;
    private bool isInited;
    private string phoneNumber = "";

    /// <summary>No code could be sent; tells why.</summary>
    public Signal<string> CodeFailed { get; } = new();

    /// <summary>The code was refused; tells why.</summary>
    public Signal<string> LoginFailed { get; } = new();

    public Signal LoginSucceeded { get; } = new();

    /// <summary>Raised with the phone number to which the player has signed in.</summary>
    public Signal<string> GameCenterId { get; } = new();

    /// <summary>The player's data have been loaded since the last login.</summary>
    public bool HasLoaded { get; private set; }

    /// <summary>Prepares the channels that offer this login.</summary>
    public void Init()
    {
        if (isInited) return;
        isInited = true;
        if (!CNChannelTools.Instance.IsPhoneLoginChannel()) return;

        SmsLogin.Initialize();
        var kit = SmsLogin.Instance;
        kit.SMSInit(ProjectId, HttpUrlConfig.ApiRoot);
        kit.OnGetVerifyCodeCallBack.Add(OnGetVerifyCode);
        kit.OnLoginWithVerifyCodeCallBack.Add(OnLoginWithVerifyCode);
    }

    public bool IsValidPhoneNumber(string phoneNumber) => phoneNumber.Length == PhoneDigits && phoneNumber.All(char.IsAsciiDigit);

    public void SMSGetVerifyCode(string phoneNumber) => SmsLogin.Instance.SMSGetVerifyCode(phoneNumber);

    public void SMSLoginWithVerifyCode(string phoneNumber, string code)
    {
        this.phoneNumber = phoneNumber;
        SmsLogin.Instance.SMSLoginWithVerifyCode(phoneNumber, code);
    }

    public void ResetDataFromServer() => LoadData(true);

    public void LoadData(bool isFromServer) => HasLoaded |= isFromServer;

    public bool IsLoaded() => HasLoaded;

    internal void OnGetVerifyCode(string resJson)
    {
        if (Read(resJson) is (false, var message)) CodeFailed.Raise(message);
    }

    internal void OnLoginWithVerifyCode(string resJson)
    {
        if (Read(resJson) is not var (isOk, message)) return;
        if (!isOk)
        {
            LoginFailed.Raise(message);
            return;
        }

        LoginSucceeded.Raise();
        GameCenterId.Raise(phoneNumber);
    }

    /// <summary>Null for an unreadable answer.</summary>
    private static (bool IsOk, string Message)? Read(string answer) => Json.ReadMap(answer) is { } result
        ? (result.GetValueOrDefault("code") is 0L, UserDataManager.ToText(result.GetValueOrDefault("message")))
        : null;
}

using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for the kit of logins by text message: the account service sends the codes and checks them.</summary>
internal sealed class DesktopSms
{
    private const string Refused = """{"code":-1,"message":""}""";
    private string receiver = "";
    private bool isSignedIn;

    public void init(object activity, int project, string service, string receiver) => this.receiver = receiver;

    public void getVerifyCode(string phoneNumber) =>
        Ask(AccountPaths.PhoneCode, new PhoneCodeRequest(phoneNumber), nameof(SmsLogin.OnGetVerifyCode));

    public void loginWithVerifyCode(string phoneNumber, string code) => Ask(
        AccountPaths.PhoneSignIn,
        new PhoneSignIn(App.Current.Get<Device>().Id, phoneNumber, code),
        nameof(SmsLogin.OnLoginWithVerifyCode),
        () => isSignedIn = true);

    public bool isLogin() => isSignedIn;

    /// <summary>The number of the player's account: the phone has none of its own.</summary>
    public long getUserId() => long.TryParse(UserDataManager.Instance.GetUserId(), CultureInfo.InvariantCulture, out var id) ? id : 0;

    public void loginOut() => isSignedIn = false;

    /// <summary>Names and saves belong to the player's account, not to the phone.</summary>
    public void modifyNickname(string name) => KitAnswer.Send(receiver, nameof(SmsLogin.OnModifyNickname), Refused);

    public void saveUserData(string data) => KitAnswer.Send(receiver, nameof(SmsLogin.OnSaveUserData), Refused);

    public void getUserData() => KitAnswer.Send(receiver, nameof(SmsLogin.OnGetUserData), Refused);

    /// <summary>In the player's language, which the service doesn't know.</summary>
    private static string MessageOf(int code) => code switch
    {
        NetWorkErrorCode.OK => "",
        NetWorkErrorCode.CHECK_ERROR => Texts.Get(TextId.PhoneCodeWrong),
        NetWorkErrorCode.SERVER_BUSY => Texts.Get(TextId.PhoneCodeTooSoon),
        _ => Texts.Get(TextId.PhoneCodeFailed),
    };

    private async void Ask(string path, object request, string method, Action? succeed = null)
    {
        var (mainThread, world) = (App.Current.Get<MainThread>(), App.Current.World);
        var reply = await App.Current.Get<Lockstep>().Join(AccountClient.Current.Ask<object>(path, request)).ConfigureAwait(false);
        mainThread.Post(() =>
        {
            if (reply.code == NetWorkErrorCode.OK) succeed?.Invoke();
            world.Send(receiver, method, Json.Write(new { reply.code, message = MessageOf(reply.code) }));
        });
    }
}

using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The maker's kit for logins by text message. Phone numbers and codes never go to a log.</summary>
[ObjectName("SmsLogin")]
public sealed class SmsLogin : KitBridge<SmsLogin>
{
    /// <summary>Given the kit's answer as JSON text.</summary>
    public Signal<string> OnGetVerifyCodeCallBack { get; } = new();

    /// <summary>Given the kit's answer as JSON text.</summary>
    public Signal<string> OnLoginWithVerifyCodeCallBack { get; } = new();

    protected override string ClassName => "com.pellix.smssdk.SmsLoginHelp";

    public static void Initialize() => _ = Instance;

    public void SMSInit(int projectID, string serUrl) => Kit?.Call("init", Activity, projectID, serUrl, Name);

    /// <summary>The answer comes by <see cref="OnGetVerifyCode"/>.</summary>
    public void SMSGetVerifyCode(string phoneNumber) => Kit?.Call("getVerifyCode", phoneNumber);

    /// <summary>The answer comes by <see cref="OnLoginWithVerifyCode"/>.</summary>
    public void SMSLoginWithVerifyCode(string phoneNumber, string code) => Kit?.Call("loginWithVerifyCode", phoneNumber, code);

    public bool SMSIsLogin() => Kit?.Call<bool>("isLogin") == true;

    public void SMSModifyNickname(string nickName) => Kit?.Call("modifyNickname", nickName);

    /// <summary>False for an empty save, which would replace the player's.</summary>
    public bool SMSSaveUserData(string? selDefJsonData)
    {
        if (string.IsNullOrEmpty(selDefJsonData))
        {
            Log.Error("data is null, can't save null or empty data, will cause user data lost!!");
            return false;
        }

        Kit?.Call("saveUserData", selDefJsonData);
        return true;
    }

    public void SMSGetUserData() => Kit?.Call("getUserData");

    public void SMSLoginOut() => Kit?.Call("loginOut");

    public string SMSGetUserID() => (Kit?.Call<long>("getUserId") ?? 0).ToString(CultureInfo.InvariantCulture);

    /// <summary>Called by the kit, as the methods below.</summary>
    public void OnGetVerifyCode(string resJson) => OnGetVerifyCodeCallBack.Raise(resJson);

    public void OnLoginWithVerifyCode(string resJson) => OnLoginWithVerifyCodeCallBack.Raise(resJson);

    public void OnModifyNickname(string resJson) => Log.Info(nameof(OnModifyNickname));

    public void OnSaveUserData(string resJson) => Log.Info(nameof(OnSaveUserData));

    public void OnGetUserData(string resJson) => Log.Info(nameof(OnGetUserData));
}

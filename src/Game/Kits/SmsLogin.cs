using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>The maker's kit for logins by text message.</summary>
[Pending("kits")]
public sealed class SmsLogin : Singleton<SmsLogin>
{
    /// <summary>Given the kit's answer as JSON text.</summary>
    public Action<string>? OnGetVerifyCodeCallBack;

    /// <summary>Given the kit's answer as JSON text.</summary>
    public Action<string>? OnLoginWithVerifyCodeCallBack;

    public static void Initialize() => _ = Instance;

    public void SMSInit(int projectID, string serUrl)
    {
    }

    public void SMSGetVerifyCode(string phoneNumber)
    {
    }

    public void SMSLoginWithVerifyCode(string phoneNumber, string code)
    {
    }
}

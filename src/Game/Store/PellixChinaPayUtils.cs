using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Login and payment of Chinese channels.</summary>
public static class PellixChinaPayUtils
{
    private static readonly AppLocal<Action<bool>?> agreed = new();

    /// <summary>Raised when the player has answered to the publisher's privacy terms.</summary>
    [Pending("store")]
    public static ref Action<bool>? onThirdPrivacyAgreeEvent => ref agreed.Value;

    [Pending("store")]
    public static bool HadLoginSuccess() => false;

    /// <summary>Tells the channel who plays.</summary>
    [Pending("store")]
    public static void SubmitRoleData(string userInfoJson)
    {
    }

    [Pending("store")]
    public static void CheckLoginUiClickCallback()
    {
    }
}

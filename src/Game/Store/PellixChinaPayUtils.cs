using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Login and payment of Chinese channels.</summary>
[Pending("store")]
public static class PellixChinaPayUtils
{
    public static bool HadLoginSuccess() => false;

    public static void CheckLoginUiClickCallback()
    {
    }
}

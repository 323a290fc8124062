using Brenvale.Game.Kits;

namespace Brenvale.Game.Profile;

/// <summary>The choice between playing as a guest and logging in by phone, which is asked once on a device.</summary>
internal static class LoginChoice
{
    public static void MarkAsked() => UserDataManager.Instance.SetBoolean("QMLogin_IsPopLoginSelectUI", true, KeyStore.Device);

    public static void PlayAsGuest()
    {
        MarkAsked();
        AntiAddictionManager.Instance.Login();
    }
}

namespace Brenvale.Game.Kits;

/// <summary>What <see cref="UIManager"/> offers for the channel's login.</summary>
public static class LoginShortcuts
{
    private const string LoginOffered = "QMLogin_IsPopLoginSelectUI";

    extension(UIManager ui)
    {
        /// <summary>On some channels the player is offered a login, or kept out at night, whenever a main screen starts.</summary>
        public void ShowAntiAddictionAndPhoneLoginUI()
        {
            var channel = CNChannelTools.Instance;
            if (!channel.IsHardCodeChannel()) return;

            var isLoginDue = channel.IsPhoneLoginChannel() && !UserDataManager.Instance.GetBoolean(LoginOffered, false, KeyStore.Device)
                && LoginManager.Instance.HasLoaded;
            U2Utils.DebugLog("ShowAntiAddictionAndPhoneLoginUI " + (isLoginDue ? "show LoginDialog" : "RestrictCheck"));
            if (isLoginDue) ui.ShowUI(GameState.LoginDialog, UIGroup.THIRD);
            else AntiAddictionManager.Instance.RestrictCheck();
        }
    }
}

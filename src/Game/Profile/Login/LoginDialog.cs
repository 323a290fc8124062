using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Asks for the login on the store channels that offer phone login.</summary>
public sealed class LoginDialog : Component
{
    public void OnGuest()
    {
        Panels.HideUI(GameState.LoginDialog);
        LoginChoice.PlayAsGuest();
    }

    public void OnAccount()
    {
        Panels.HideUI(GameState.LoginDialog);
        Panels.ShowUI(GameState.SMSLoginDialog, UIGroup.SECOND);
        AntiAddictionManager.Instance.Login();
    }
}

using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>Opens the login question as a channel that asks it would.</summary>
public sealed class SignInPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state != GameState.HwCheckLoginDialog) return false;
        var channel = KitSettings.Channel;
        KitSettings.Channel = "honor";
        UIManager.Instance.ShowUI(state);
        KitSettings.Channel = channel;
        return true;
    }
}

using Brenvale.Game.Ui;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

public sealed class ProfilePlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state != GameState.OtherPlayerWorldPanel) return false;

        Viewed.JumpToMySelf();
        return true;
    }
}

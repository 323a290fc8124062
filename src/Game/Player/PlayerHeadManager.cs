using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>The heads and frames that the player can wear.</summary>
[Pending("player data")]
public sealed class PlayerHeadManager : InnerSingleton<PlayerHeadManager>
{
    public void Init()
    {
    }

    public int GetUnlockHeadCount() => 0;

    public int GetCardUnlockCount() => 0;
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>The props that the player owns.</summary>
[Pending("player data")]
public sealed class PropDataManager : InnerSingleton<PropDataManager>
{
    public void Init()
    {
    }
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>What costs how many diamonds.</summary>
[Pending("player data")]
public sealed class DiamondConfigManager : InnerSingleton<DiamondConfigManager>
{
    public void Init()
    {
    }
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>Notices player data that can't be right.</summary>
[Pending("player data")]
public sealed class AntiCheatingManager : InnerSingleton<AntiCheatingManager>
{
    public void Init()
    {
    }
}

using Brenvale.Game.Framework;

namespace Brenvale.Game.Player;

/// <summary>Notices player data that can't be right.</summary>
[Pending("player data")]
public sealed class AntiCheatingManager : InnerSingleton<AntiCheatingManager>
{
    public void Init()
    {
    }

    /// <summary>True for a player whose data can't be right.</summary>
    public bool IsCheatingPlayer() => false;

    /// <summary>Why; -1 when nobody said.</summary>
    public int GetCheatPlayerReasonCode() => -1;
}

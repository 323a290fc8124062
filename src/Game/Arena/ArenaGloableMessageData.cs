using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>The player's season in the arena.</summary>
[Pending("arena")]
public sealed class ArenaGloableMessageData
{
    public int CurrentHonorScores;

    public int zongheScore;

    public int CurrentToken;

    public int Token2;
}

/*
 * Carries the season's numbers as four public integers, each zero until assigned, with no checks
 * or logic of its own.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>The player's season in the arena.</summary>
public sealed class ArenaGloableMessageData
{
    [Pending("arena")]
    public int CurrentHonorScores;

    [Pending("arena")]
    public int zongheScore;

    [Pending("arena")]
    public int CurrentToken;

    [Pending("arena")]
    public int Token2;
}

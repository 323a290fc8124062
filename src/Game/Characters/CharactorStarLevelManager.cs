/*
 * Answers 0 for both the highest level and the highest star, and holds a callback that takes a
 * network state and a payload.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Network;

namespace Brenvale.Game.Characters;

/// <summary>The levels and stars of the characters.</summary>
public sealed class CharactorStarLevelManager : InnerSingleton<CharactorStarLevelManager>
{
    [Pending("characters")]
    public Action<RemoteCallBackState, object?>? GetCharactorBaseListAction;

    [Pending("characters")]
    public int GetMaxLevel() => 0;

    [Pending("characters")]
    public int GetMaxStar() => 0;
}

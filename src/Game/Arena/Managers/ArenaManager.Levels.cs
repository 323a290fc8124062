/*
 * Leads the player toward arena models: the shop way exists only while IsOpen() reports OPEN,
 * whereas the offer for a locked arena level checks nothing here but the level's play mode.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>How the player gets to the models of its shop.</summary>
public sealed partial class ArenaManager : ILockedLevels, IPuzzleGiver
{
    public PuzzleWay? WayTo(PlayMode mode, Kit kit) => mode == PlayMode.PlayMode_Arena && IsOpen() == ArenaOpenState.OPEN
        ? new("icons/arena", TextId.WayArenaShop, () => CharacterWayRoutes.OpenArenaStore())
        : null;

    LevelRoute? ILockedLevels.RouteTo(LevelEntry entry) =>
        entry.Data.PlayMode == PlayMode.PlayMode_Arena ? LevelRoute.Always(() => ArenaLevels.Offer(entry)) : null;
}

/*
 * Leads from a kit or a level to the gacha's panel. WayTo offers this only for its own mode and an
 * activated kit; RouteOf checks neither.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>How the player gets to its models.</summary>
public sealed partial class DailyGachaManager : IPuzzleGiver
{
    public override PuzzleWay? WayTo(PlayMode mode, Kit kit) => mode == KitMode && IsActivated(kit)
        ? PuzzleWay.ToPanel("icons/capsules", TextId.DailyDraw, () => GameState.DailyGachaPanel)
        : null;

    private protected override LevelRoute RouteOf(LevelEntry entry) =>
        LevelRoute.To(this, entry.Kit, () => UIManager.Instance.GoTo(GameState.DailyGachaPanel)) with { Name = TextId.DailyDraw };
}

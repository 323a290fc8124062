/*
 * Leads from a kit to the towers: WayTo names the selection panel while the kit's round is
 * activated, otherwise nothing, and RouteOf builds a level's route, which leaves through
 * LeaveKitForTowers by asking for the explore tab and closing the kit panel.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tower;

/// <summary>How the player gets to its models.</summary>
public sealed partial class TowerDataManager : IPuzzleGiver
{
    public override PuzzleWay? WayTo(PlayMode mode, Kit kit) => mode == KitMode && IsActivated(kit)
        ? PuzzleWay.ToPanel("icons/tower", TextId.SkyTower, () => GameState.TowerSelectPanel)
        : null;

    private protected override LevelRoute RouteOf(LevelEntry entry) => LevelRoute.To(this, entry.Kit, LeaveKitForTowers) with
    {
        Name = TextId.SkyTower,
        IsLater = OffersLater(entry.Kit),
    };

    private void LeaveKitForTowers()
    {
        ExploreWanted.Raise();
        HomeUi.Close(GameState.KitInfoPanel);
    }
}

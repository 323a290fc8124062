/*
 * Gives the catalogue a rank board for the tour's own kits, and null for any other kit.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class ClimbTowerAroundWorldActivityManager : IRankedKit
{
    KitRankBoard? IRankedKit.RankBoardOf(Kit kit) =>
        IsContainsKitId(kit) ? KitRankBoard.OfTower(kit, this, RankListManagerAroundWorld.Instance) : null;
}

/*
 * Builds a rank board for the kit catalogue only when the tower contains the kit and belongs to
 * the present release; otherwise the catalogue gets null.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>What the kit catalogue asks.</summary>
public abstract partial class ReleaseTower : IRankedKit
{
    private protected abstract ActRankListType RankList { get; }

    KitRankBoard? IRankedKit.RankBoardOf(Kit kit) => IsContainsKitId(kit) && IsMustReleaseClimber()
        ? KitRankBoard.OfTower(kit, this, RankListManager.Instance, RankList, ActivityId)
        : null;
}

/*
 * Answers the kit catalogue from the activity's rules and its own state. A kit has a rank board
 * only if it belongs to this activity and IsMustReleasePuzzle holds; otherwise the answer is null.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>What the kit catalogue asks.</summary>
public abstract partial class PuzzleModelActivity : IKitOwner, IRankedKit, IRunningKits
{
    public override int KitPlace => rules.KitPlace;

    protected override PlayMode KitMode => rules.KitMode;

    KitRankBoard? IRankedKit.RankBoardOf(Kit kit) => IsContainsKitId(kit) && IsMustReleasePuzzle()
        ? KitRankBoard.OfTower(kit, this, RankListPuzzleModelManager.Instance, rules.RankList, rules.Id)
        : null;

    private protected override ActivityKitState StateOf(Kit kit) => ActivityKitStates.Tower(this, kit);
}

using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Arena;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>The rank list that a kit leads to, as it stands now.</summary>
/// <param name="IsOffered">The activity offers the list for this kit.</param>
/// <param name="IsSettling">The final places are being counted.</param>
internal sealed record KitRankBoard(bool IsOffered, bool IsSettling, Action Open)
{
    private const int FragmentTowerId = 79;
    private const int DiversifiedTowerId = 80;
    private const int PuzzleModelId = 8;
    private const int DiversifiedPuzzleId = 7;

    /// <summary>The kit is the activity's present one, and its list still changes.</summary>
    public bool IsLive { get; init; }

    public ActRankListTop1ResDataConfig? Leader { get; init; }

    /// <summary>Null for a kit of no ranked activity.</summary>
    public static KitRankBoard? Of(Kit kit) => OfClimbTower(kit) ?? OfPuzzleModel(kit) ?? OfAroundWorld(kit) ?? OfArena(kit);

    private static KitRankBoard? OfClimbTower(Kit kit)
    {
        var (fragment, diversified) = (ClimbTowerFragmentActivityManager.Instance, ClimbTowerDiversifiedActivityManager.Instance);
        if (fragment.IsContainsKitId(kit) && fragment.IsMustRealeseClimber())
            return OfTower(kit, fragment, RankListManager.Instance, ActRankListType.ClimbTowerFragment, FragmentTowerId);
        return diversified.IsContainsKitId(kit) && diversified.IsMustRealeseClimber()
            ? OfTower(kit, diversified, RankListManager.Instance, ActRankListType.ClimbTowerDiversified, DiversifiedTowerId)
            : null;
    }

    private static KitRankBoard? OfPuzzleModel(Kit kit)
    {
        var (plain, diversified) =
            (ClimbTowerPuzzleModelActivityManager.Instance, ClimbTowerPuzzleModelDiversifiedActivityManager.Instance);
        if (plain.IsContainsKitId(kit) && plain.IsMustRealesePuzzle())
            return OfTower(kit, plain, RankListPuzzleModelManager.Instance, ActRankListType.PuzzleModel, PuzzleModelId);
        return diversified.IsContainsKitId(kit) && diversified.IsMustRealesePuzzle()
            ? OfTower(kit, diversified, RankListPuzzleModelManager.Instance, ActRankListType.PuzzleDiversified, DiversifiedPuzzleId)
            : null;
    }

    private static KitRankBoard OfTower(Kit kit, IKitCardActivity tower, IKitRankList list, ActRankListType type, int activityId)
    {
        var isRunning = tower.GetLevelKitId() == (int)kit && !tower.IsEnd();
        return new(
            tower.IsShowRankList(kit), list.CheckLastActivityOnSettlement(kit),
            () => list.OpenRankList(0, RankListManager.maxShowEveryTime, kit))
        {
            IsLive = isRunning && !list.IsMyRankSettlementCompletion(kit),
            Leader = isRunning ? LeaderOf(type, list.GetRankListIdentifierID(activityId)) : null,
        };
    }

    private static KitRankBoard? OfAroundWorld(Kit kit)
    {
        var (tower, list) = (ClimbTowerAroundWorldActivityManager.Instance, RankListManagerAroundWorld.Instance);
        if (!tower.IsContainsKitId(kit)) return null;
        return new(
            tower.IsShowRankList(kit), list.CheckLastActivityOnSettlement(kit),
                () => list.OpenRankList(0, RankListManager.maxShowEveryTime, kit));
    }

    private static KitRankBoard? OfArena(Kit kit)
    {
        var arena = ArenaManager.Instance;
        if (!arena.IsContainsKitId(kit)) return null;
        var isCurrent = arena.GetLevelKitId() == (int)kit;
        var isOffered = arena.IsShowRankList(kit) && !arena.IsRemoteNotOpen() && !arena.IsLastSeasonKit(kit);
        return new(isOffered, arena.GetArenaState() == ArenaStatus.SETTLE_ACCOUNTS, arena.ShowRankList)
        {
            IsLive = isCurrent && arena.GetArenaState() != ArenaStatus.NOT_OPEN,
            Leader = isCurrent ? LeaderOf(ActRankListType.Arena, arena.serverArenaId) : null,
        };
    }

    private static ActRankListTop1ResDataConfig? LeaderOf(ActRankListType type, int board) =>
        RankListTop1DataManager.Instance.GetActRankListTop1ResData(type, board);
}

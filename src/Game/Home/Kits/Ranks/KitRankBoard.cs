using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>The rank list that a kit leads to, as it stands now.</summary>
/// <param name="IsOffered">The activity offers the list for this kit.</param>
/// <param name="IsSettling">The final places are being counted.</param>
internal sealed record KitRankBoard(bool IsOffered, bool IsSettling, Action Open)
{
    /// <summary>The kit is the activity's present one, and its list still changes.</summary>
    public bool IsLive { get; init; }

    public ActRankListTop1ResDataConfig? Leader { get; init; }

    /// <summary>Whose places the sign on the kit's model shows; null for a kit without such a sign.</summary>
    public IKitRankList? Sign { get; init; }

    /// <summary>Null for a kit of no ranked activity.</summary>
    public static KitRankBoard? Of(Kit kit) =>
        ActivityManagers.All<IRankedKit>().Select(activity => activity.RankBoardOf(kit)).FirstOrDefault(board => board is not null);

    /// <summary>The list of a tower that has had other kits before.</summary>
    public static KitRankBoard OfTower(Kit kit, IKitCardActivity tower, IKitRankList list) => new(
        tower.IsShowRankList(kit), list.CheckLastActivityOnSettlement(kit),
        () => list.OpenRankList(0, RankListManager.MaxShowEveryTime, kit));

    /// <summary>The same with its leader, and with the player's place on the kit's model.</summary>
    public static KitRankBoard OfTower(Kit kit, IKitCardActivity tower, IKitRankList list, ActRankListType type, int activityId)
    {
        var isRunning = tower.GetLevelKitId() == (int)kit && !tower.IsEnd();
        return OfTower(kit, tower, list) with
        {
            IsLive = isRunning && !list.IsMyRankSettlementCompletion(kit),
            Leader = isRunning ? LeaderOf(type, list.GetRankListIdentifierID(activityId)) : null,
            Sign = list,
        };
    }

    public static ActRankListTop1ResDataConfig? LeaderOf(ActRankListType type, int board) =>
        RankListTop1DataManager.Instance.GetActRankListTop1ResData(type, board);
}

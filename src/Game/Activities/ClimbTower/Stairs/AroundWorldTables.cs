/*
 * Maps the world tour's own configuration tables to the row types that all stair activities share,
 * so that StairActivity can read them without knowing the source. Lists stored as text go through
 * IdList.Parse on the way.
 */
using static Brenvale.Game.Activities.ClimbTower.LevelRandomTeam;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The world tour.</summary>
internal sealed class AroundWorldTables() : StairTables("StairAroundLevelData", "StairAroundFragment", "LevelAroundTeamDataKey")
{
    /// <summary>
    /// Each row has nine entries, mixing plain numbers with the named constants of LevelRandomTeam.
    /// The arrays are created again at each read.
    /// </summary>
    public override int[][] Layouts =>
    [
        [1, 1, 2, 3, 4, 5, 6, Pieces, 7],
        [1, Bomb, 1, Bomb, 2, Bomb, 2, NoCard, NoCard],
        [1, Bomb, 1, Closed, Closed, Closed, Closed, Closed, Closed],
        [1, 1, Pieces, Pieces, Pieces, Pieces, Closed, Closed, Closed],
    ];

    public override int[] FixedCards => [Bomb, Pieces, Coins];

    /// <summary>
    /// Builds a new list at each call. Only an IsLeaderboard of exactly 1 turns the rank list on.
    /// </summary>
    public override List<StairActivityRow> Activities() => [.. Tables.UpStairPlayerAroundWorld_ActivityItem.GetAllBeans().Select(row =>
        new StairActivityRow(row.Id, row.KitId, row.Rule, IdList.Parse(row.RelateDatas))
        {
            NameId = row.NameId,
            MusicId = row.MusicId,
            HasRankList = row.IsLeaderboard == 1,
            RankPrizes = row.RankListRewardList,
            Product = row.ProductEnumId,
            Character = row.CharactorID,
        })];

    /// <summary>
    /// Null for an unknown id, which LoadStairs takes as damage: one missing stair empties the
    /// whole list and closes the activity.
    /// </summary>
    public override StairRow? Stair(int id) => Tables.UpStairPlayerAroundWorld_ActivityDatas.GetBeanById(id) is { } row
        ? new(id, $"{row.GetReward}", IdList.Parse(row.BattleLevels), IdList.Parse(row.BattleTargetTime))
        {
            ExtraSeconds = row.AddBattleTime,
            Board = row.RandomTeamId,
        }
        : null;

    public override StairBoardRow? Board(int id) => Tables.UpStairPlayerAroundWorld_ActivityRandomTeam.GetBeanById(id) is { } row
        ? new(id, IdList.Parse(row.RelateDatas), row.RuleId)
        : null;
}

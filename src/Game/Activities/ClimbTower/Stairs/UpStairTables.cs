/*
 * Turns the rows of the three UpStair tables into the records that activities, stairs and reward
 * boards are built from. An activity lists its stairs, a stair names its board, and the board's
 * rule picks one layout, from which LevelRandomTeam deals the cards. Id lists are stored as text
 * and parsed anew on each call.
 */
using static Brenvale.Game.Activities.ClimbTower.LevelRandomTeam;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The stair events, the fragment tower and the diversified tower.</summary>
internal sealed class UpStairTables() : StairTables("StairLevelData", "StairRewardFragment", "LevelRandomTeamDataKey")
{
    /// <summary>
    /// Rules count from 1, so rule 3 deals two cards of one level with coins between them and
    /// leaves six cells closed. Plain numbers only mark which cells share a level; they are not
    /// level ids. Moving a row changes what existing rules deal.
    /// </summary>
    public override int[][] Layouts =>
    [
        [1, 1, 2, 3, 4, 5, 6, Coins, 7],
        [1, Bomb, 1, Bomb, 2, Bomb, 2, NoCard, NoCard],
        [1, Coins, 1, Closed, Closed, Closed, Closed, Closed, Closed],
        [1, 1, 2, 3, 4, Coins, 5, Closed, Closed],
        [1, Coins, 2, Coins, 3, Coins, 4, Closed, Closed],
    ];

    /// <summary>
    /// Closed is absent because GenerateResult drops such entries before it looks here. A code
    /// missing from this list would be dealt as a drawn level.
    /// </summary>
    public override int[] FixedCards => [Bomb, Pieces, Coins, NoCard];

    public override bool GivesTimeForVideos => true;

    public override List<StairActivityRow> Activities() => [.. Tables.UpStair_ActivityItem.GetAllBeans().Select(row =>
        new StairActivityRow(row.Id, row.KitId, row.Rule, IdList.Parse(row.RelateDatas))
        {
            NameId = row.NameId,
            MusicId = row.MusicId,
            HasRankList = row.IsLeaderboard == 1,
            RankPrizes = row.RankListRewardList,
            Product = row.ProductEnumId,
            BuyType = row.BuyType,
            BuyValueId = row.BuyValueId,
        })];

    /// <summary>
    /// The reward is passed on as text; StairBattleData parses it, and -2 there selects a payout
    /// pattern instead of a fixed amount.
    /// </summary>
    public override StairRow? Stair(int id) => Tables.UpStair_ActivityDatas.GetBeanById(id) is { } row
        ? new(id, $"{row.GetReward}", IdList.Parse(row.BattleLevels), IdList.Parse(row.BattleTargetTime))
        {
            ExtraSeconds = row.AddBattleTime,
            Board = row.RandomTeamId,
        }
        : null;

    public override StairBoardRow? Board(int id) => Tables.UpStair_ActivityRandomTeam.GetBeanById(id) is { } row
        ? new(id, IdList.Parse(row.RelateDatas), row.RuleId)
        : null;
}

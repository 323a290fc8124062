/*
 * Shows the badges that the arena and the tower award through Badge, and pays their waiting
 * rewards. Both claim handlers look the badge up in its table, read its prize, let Badge.Claim pay
 * it and answer with its code. The badge is described only after the claim, so the reply shows the
 * new state.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Lists and pays the badges of the arena and the tower.</summary>
internal sealed class BadgeMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On(NetMessageId.ARENA_SELECT_ACHIEVEMENT, ListArena);
        routes.On(NetMessageId.ARENA_RECEIVE_ACHIEVEMENT, ClaimArena);
        routes.On(NetMessageId.TOWER_GET_ACHIEVE, ClaimTower);
    }

    /// <summary>The list that the tower's own replies carry too.</summary>
    public static List<TowerAchieve> TowerBadges(Player player) => player.Tables.Rows<Achievement_TowerAchievement>().ConvertAll(row =>
    {
        var badge = Badge.Of(player, row.Id);
        // The waiting reward is tested first, because Wins already includes it; a badge with wins
        // and no waiting reward has been paid.
        var state = badge.HasReward ? TowerAchievementState.CanReceive
            : badge.Wins > 0 ? TowerAchievementState.Received
            : TowerAchievementState.UnReceive;
        return new TowerAchieve(row.Id, badge.Wins, state);
    });

    private static Reply<List<ArenaAchievementData>> ListArena(Player player) =>
        player.Tables.Rows<Achievement_ArenaAchievement>().ConvertAll(row => Describe(player, row));

    private static Reply<ArenaAchievementData> ClaimArena(Player player, ArenaAchievementRequest request)
    {
        // An unknown badge ends here without data, whereas a refused claim further down still
        // describes the badge.
        if (player.Tables.Rows<Achievement_ArenaAchievement>().Find(row => row.Id == request.achievementId) is not { } found)
            return NetWorkErrorCode.INVALID_PARAM;

        var reward = AchievementPrizes.Of(player, found.PrizeId);
        // Pays only a waiting reward. Without one the code is the repeat error if the badge was
        // ever won, and INVALID_PARAM if not.
        var code = Badge.Claim(player, found.Id, reward, NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR);
        var data = Describe(player, found);
        // Read after the claim, so the totals include what was just paid.
        data.totalItemList = Totals(player, reward);
        return new Reply<ArenaAchievementData>(code, data);
    }

    private static Reply<TowerAchieveReceiveData> ClaimTower(Player player, TowerAchieveReceivedReq request)
    {
        if (player.Tables.Rows<Achievement_TowerAchievement>().Find(row => row.Id == request.achId) is not { } found)
            return NetWorkErrorCode.INVALID_PARAM;

        // Tower prizes are resolved by StoreGoods.Team, not by the prize table that arena badges
        // use.
        var reward = StoreGoods.Team(player, found.PrizeId);
        var code = Badge.Claim(player, found.Id, reward, NetWorkErrorCode.TOWER_SCORE_REPEAT);
        return new Reply<TowerAchieveReceiveData>(
            code, new() { achId = found.Id, towerAchieveList = TowerBadges(player), changItemList = Totals(player, reward) });
    }

    private static ArenaAchievementData Describe(Player player, Achievement_ArenaAchievement row)
    {
        var badge = Badge.Of(player, row.Id);
        // Type 0 means that a reward waits; 1 covers both a paid badge and one that was never won.
        return new()
        {
            id = row.Id,
            type = badge.HasReward ? 0 : 1,
            userSum = badge.Wins,
            userCurrent = badge.Progress,
            userNext = row.LevelNumArrayStart,
            rewardItemList = AchievementPrizes.Of(player, row.PrizeId),
        };
    }

    /// <summary>
    /// Answers the player's totals for the goods in the prize, not the amounts won, so it also
    /// suits a claim that paid nothing.
    /// </summary>
    private static List<CBagItem> Totals(Player player, List<CBagItem> reward) =>
        reward.ConvertAll(item => player.Goods.Total(item.itemId));
}

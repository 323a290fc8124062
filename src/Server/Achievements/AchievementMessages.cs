/*
 * Answers reports of completed cities and claims for achievement rewards. Each request is first
 * checked against AchievementProgress, so the game's word alone is not enough. Named marks then
 * remember what was done: the completion mark gives rank and time, and a claim mark lets Claim pay
 * a prize once.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Notes who completed a city when, and pays each reached reward once.</summary>
internal sealed class AchievementMessages : IMessages
{
    public void Map(MessageRoutes routes)
    {
        routes.On("checkorder/rank/insert", Completed);
        routes.On("checkorder/resource/operation?operation=10004", ClaimSystem);
        routes.On("checkorder/resource/operation?operation=10005", ClaimCity);
    }

    /// <summary>Answers the player's rank among those who completed it, and when in Unix seconds.</summary>
    private static Reply<List<long>> Completed(Player player)
    {
        if (!int.TryParse(player.Query("id"), CultureInfo.InvariantCulture, out var id)) return NetWorkErrorCode.INVALID_PARAM;
        if (CompletedCity(player, id) is null) return NetWorkErrorCode.BUSINESS_ERROR;

        var mark = Name("completed", id);
        // A repeated report is no error: the result is ignored, and the reply is read from the
        // stored mark.
        player.Marks.Make(mark);
        return new List<long> { player.Marks.Place(mark), player.Marks.Made(mark)!.Value.ToUnixTimeSeconds() };
    }

    private static Reply<RewardedGoodsData> ClaimCity(Player player, SendCityAchievementUserDiamondData request) =>
        CompletedCity(player, request.id) is { } city
            ? Claim(player, Name("city", city.Id), city.PrizeId, NetWorkErrorCode.City_Achievement_Reward)
            : NetWorkErrorCode.BUSINESS_ERROR;

    private static Reply<RewardedGoodsData> ClaimSystem(Player player, SendSysAchievementUserDiamondData request)
    {
        // The id joins achievement and level, so 7_2 claims level 2 of achievement 7.
        if (StoreGoods.Numbers(request.id, '_') is not [var id, > 0 and var level]) return NetWorkErrorCode.INVALID_PARAM;

        var achievement = player.Tables.Rows<Achievement_SysAchievement>().Find(row => row.Id == id);
        // A level below the one reached can be claimed too, since each level has its own mark.
        if (achievement is null || AchievementProgress.LevelOf(player, achievement) < level) return NetWorkErrorCode.BUSINESS_ERROR;

        // Prizes are listed by level: level 2 takes the second number, and a level past the end
        // gives 0.
        var prize = StoreGoods.Numbers(achievement.PrizeId, '_').ElementAtOrDefault(level - 1);
        return Claim(player, Name("system", id, level), prize, NetWorkErrorCode.Sys_Achievement_Reward);
    }

    private static Reply<RewardedGoodsData> Claim(Player player, string mark, int prizeId, int claimedBefore)
    {
        var prize = AchievementPrizes.Of(player, prizeId);
        // An empty prize is refused before the mark is made, so it doesn't use up the claim.
        if (prize.Count == 0) return NetWorkErrorCode.BUSINESS_ERROR;
        // Make fails if the mark exists. The reply then has the code for a repeat, but still
        // carries the current counts.
        if (!player.Marks.Make(mark)) return new Reply<RewardedGoodsData>(claimedBefore, GoodsOperationMessages.Counts(player));

        foreach (var item in prize) player.Goods.Add(item.itemId, item.itemNum);
        return GoodsOperationMessages.Counts(player);
    }

    /// <summary>
    /// Null both for an unknown city and for one that is not complete.
    /// </summary>
    private static Achievement_CityAchievement? CompletedCity(Player player, int id) =>
        player.Tables.Rows<Achievement_CityAchievement>().Find(row => row.Id == id && AchievementProgress.IsComplete(player, row));

    /// <summary>
    /// Level 2 of system achievement 7 becomes achievement/system/7/2. Changing this form would
    /// orphan stored marks and let rewards be claimed again.
    /// </summary>
    private static string Name(string what, params int[] numbers) => $"achievement/{what}/{string.Join('/', numbers)}";
}

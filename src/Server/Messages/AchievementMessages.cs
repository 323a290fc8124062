/*
 * Records completed achievements and pays achievement prizes, with the player's marks as the
 * record of both. Each handler turns its request into a mark name. The two claim handlers also
 * look up a prize id in their own config table and pass it with the mark to Claim, which makes the
 * mark, adds the goods and answers the new counts.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Notes who completed an achievement when, and pays each reward once.</summary>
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
        if (!int.TryParse(player.Query("id"), NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            return NetWorkErrorCode.INVALID_PARAM;

        // Make's result is ignored, so a repeated report gets an answer as well. The mark exists
        // after this call whether or not it is new, which is why Made can be read as non-null
        // below.
        var mark = Name("completed", id);
        player.Marks.Make(mark);
        return new List<long> { player.Marks.Place(mark), player.Marks.Made(mark)!.Value.ToUnixTimeSeconds() };
    }

    private static Reply<RewardedGoodsData> ClaimCity(Player player, SendCityAchievementUserDiamondData request)
    {
        var achievement = player.Tables.Rows<Achievement_CityAchievement>().Find(row => row.Id == request.id);
        return Claim(player, Name("city", request.id), achievement?.PrizeId, NetWorkErrorCode.City_Achievement_Reward);
    }

    private static Reply<RewardedGoodsData> ClaimSystem(Player player, SendSysAchievementUserDiamondData request)
    {
        // The id joins achievement and level: "12_3" is level 3 of achievement 12. Any other
        // number of parts is refused, and so is a level that is no number, because Numbers turns
        // it into 0.
        if (Numbers(request.id) is not [var id, > 0 and var level]) return NetWorkErrorCode.INVALID_PARAM;

        var achievement = player.Tables.Rows<Achievement_SysAchievement>().Find(row => row.Id == id);
        // Prize ids are listed by level, counted from 1: level 3 of "7_8_9" reads index 2 and gets
        // 9. A level past the end gives 0.
        var prize = Numbers(achievement?.PrizeId ?? "").ElementAtOrDefault(level - 1);
        return Claim(player, Name("system", id, level), prize, NetWorkErrorCode.Sys_Achievement_Reward);
    }

    private static Reply<RewardedGoodsData> Claim(Player player, string mark, int? prize, int claimedBefore)
    {
        // Looked up before the mark is made, so a prize without a reward row does not use up the
        // claim.
        var reward = player.Tables.Rows<Achievement_AchieveRewardInfo>().FindLast(row => row.PrizeId == prize);
        if (reward is null) return NetWorkErrorCode.BUSINESS_ERROR;
        // A repeated claim adds nothing but still carries the current counts beside the error
        // code.
        if (!player.Marks.Make(mark)) return new Reply<RewardedGoodsData>(claimedBefore, GoodsOperationMessages.Counts(player));

        foreach (var entry in reward.PrizeContent.Split(','))
        {
            // An entry reads type_count. Only diamonds and coins with a count above 0 are paid;
            // other entries are skipped without failing the claim.
            if (Numbers(entry) is [(Goods.Diamond or Goods.Coin) and var type, > 0 and var count]) player.Goods.Add(type, count);
        }
        return GoodsOperationMessages.Counts(player);
    }

    /// <summary>
    /// Name("system", 12, 3) gives "achievement/system/12/3". Marks are found by this text, so a
    /// changed format would let rewards already paid be claimed again.
    /// </summary>
    private static string Name(string what, params int[] numbers) => $"achievement/{what}/{string.Join('/', numbers)}";

    /// <summary>The numbers of a text that joins them by "_"; 0 for a part that is none.</summary>
    private static List<int> Numbers(string text) =>
        [.. text.Split('_').Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}

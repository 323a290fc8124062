using System.Globalization;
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

    /// <summary>Answers as the how-manieth player this one completed it, and when in Unix seconds.</summary>
    private static Reply<List<long>> Completed(Player player)
    {
        if (!int.TryParse(player.Query("id"), NumberStyles.None, CultureInfo.InvariantCulture, out var id)) return NetWorkErrorCode.INVALID_PARAM;

        var mark = Name("completed", id);
        player.Marks.Make(mark);
        return new List<long> { player.Marks.Place(mark), player.Marks.Made(mark)!.Value.ToUnixTimeSeconds() };
    }

    private static Reply<RewardedGoodsData> ClaimCity(Player player, SendCityAchievementUserDiamondData request)
    {
        var prizes = player.Tables.Rows("Achievement_CityAchievement", row =>
        {
            var id = row.Int();
            row.Text();
            row.Int();
            row.Int();
            row.Text();
            row.Text();
            var prize = row.Int();
            row.Int();
            return (Id: id, Prize: prize);
        });
        var prize = prizes.FirstOrDefault(row => row.Id == request.id).Prize;
        return Claim(player, Name("city", request.id), prize, NetWorkErrorCode.City_Achievement_Reward);
    }

    private static Reply<RewardedGoodsData> ClaimSystem(Player player, SendSysAchievementUserDiamondData request)
    {
        var prizes = player.Tables.Rows("Achievement_SysAchievement", row =>
        {
            var id = row.Int();
            row.Int();
            row.Int();
            row.Text();
            row.Text();
            row.Text();
            var levels = row.Text();
            row.Text();
            return (Id: id, Prizes: Numbers(levels, '_'));
        });
        if (Numbers(request.id, '_') is not [var achievement, > 0 and var level]) return NetWorkErrorCode.INVALID_PARAM;

        var prize = prizes.FirstOrDefault(row => row.Id == achievement).Prizes?.ElementAtOrDefault(level - 1) ?? 0;
        return Claim(player, Name("system", achievement, level), prize, NetWorkErrorCode.Sys_Achievement_Reward);
    }

    private static Reply<RewardedGoodsData> Claim(Player player, string mark, int prize, int claimedBefore)
    {
        var rewards = player.Tables.Rows(
            "Achievement_AchieveRewardInfo", row => (Id: row.Int(), Text: row.Text(), Content: row.Text()));
        var reward = rewards.LastOrDefault(row => row.Id == prize).Content;
        if (reward is null) return NetWorkErrorCode.BUSINESS_ERROR;
        if (!player.Marks.Make(mark)) return new Reply<RewardedGoodsData>(claimedBefore, GoodsOperationMessages.Counts(player));

        foreach (var entry in reward.Split(','))
        {
            if (Numbers(entry, '_') is [(Goods.Diamond or Goods.Coin) and var type, > 0 and var count]) player.Goods.Add(type, count);
        }
        return GoodsOperationMessages.Counts(player);
    }

    private static string Name(string what, params int[] numbers) => $"achievement/{what}/{string.Join('/', numbers)}";

    private static List<int> Numbers(string text, char separator) =>
        [.. text.Split(separator).Select(part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)];
}

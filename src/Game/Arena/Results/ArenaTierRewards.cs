using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Arena;

/// <summary>The rewards of the ranks and of the first hundred places, which have numbers below 0.</summary>
internal static class ArenaTierRewards
{
    private const int FirstPlace = -5;
    private const int ThirdPlace = -3;

    public static List<BattleArea_ArenaTierReward> OfSeason(int season) =>
        LocalModelManager.Instance.BattleArea_ArenaTierReward.GetAllBeans().FindAll(row => row.AreanId == season);

    public static BattleArea_ArenaTierReward? Of(int season, int tier) => OfSeason(season).Find(row => row.TierId == tier);

    /// <summary>What a rank or place brings at the end of a week. The first three also win the next frame that they lack.</summary>
    public static List<GoodsItemData> WeeklyGoods(BattleArea_ArenaTierReward reward)
    {
        var goods = GoodItemsManager.Instance.ParseGoodsTeamByIdToList(reward.TierReward);
        var winsFrame = reward.TierId is >= FirstPlace and <= ThirdPlace;
        return winsFrame && ArenaFrames.Next() is { } frame ? [.. goods, new(frame, 1)] : goods;
    }
}

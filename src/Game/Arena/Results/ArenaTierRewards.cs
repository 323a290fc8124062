using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Arena;

/// <summary>The rewards of the ranks and of the first hundred places, which have numbers below 0.</summary>
internal static class ArenaTierRewards
{
    public static List<BattleArea_ArenaTierReward> OfSeason(int season) =>
        LocalModelManager.Instance.BattleArea_ArenaTierReward.GetAllBeans().FindAll(row => row.AreanId == season);

    public static BattleArea_ArenaTierReward? Of(int season, int tier) => OfSeason(season).Find(row => row.TierId == tier);
}

using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Adds the medals of the counters and the badges of the arena and the tower to a player's card, as far as they are won.</summary>
internal sealed class BadgeProfileShare : IMessages
{
    public void Map(MessageRoutes routes) =>
        routes.AtProfile((viewed, card) =>
            card.achievementId.AddRange(Medals(viewed).Concat(ArenaBadgesOf(viewed)).Concat(TowerBadges(viewed))));

    public static List<string> ArenaBadgesOf(Player viewed) =>
        Won(viewed, viewed.Tables.Rows<Achievement_ArenaAchievement>().Select(row => row.Id));

    private static IEnumerable<string> Medals(Player viewed) =>
        from row in viewed.Tables.Rows<Achievement_SysAchievement>()
        let level = AchievementProgress.LevelOf(viewed, row)
        where level > 0
        select $"{row.Id}_{level}_1";

    private static List<string> TowerBadges(Player viewed) =>
        Won(viewed, viewed.Tables.Rows<Achievement_TowerAchievement>().Select(row => row.Id));

    private static List<string> Won(Player viewed, IEnumerable<int> badges) =>
        [.. from id in badges let wins = Badge.Of(viewed, id).Wins where wins > 0 select $"{id}_1_{wins}"];
}

using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Adds the badges won in the arena and the tower to a player's card.</summary>
internal sealed class BadgeProfileShare : IMessages
{
    public void Map(MessageRoutes routes) => routes.AtProfile((viewed, card) => card.achievementId.AddRange(
        from id in viewed.Tables.Rows<Achievement_ArenaAchievement>().Select(row => row.Id)
            .Concat(viewed.Tables.Rows<Achievement_TowerAchievement>().Select(row => row.Id))
        let wins = Badge.Of(viewed, id).Wins
        where wins > 0
        select $"{id}_1_{wins}"));
}

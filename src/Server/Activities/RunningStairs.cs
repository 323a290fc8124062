using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>The stair events and climb towers that run now. Their tables name the models; the game keeps the player's progress.</summary>
internal static class RunningStairs
{
    /// <summary>All models that they ask for.</summary>
    public static HashSet<int> ModelsOf(Player player)
    {
        var calendar = player.Rules.On<Calendar>("Calendar");
        var kits = calendar.Where(line => Calendar.IsRunning(player, line.Key)).SelectMany(line => line.Value.Kits ?? []).ToHashSet();
        var stairs = player.Tables.Rows<UpStair_ActivityItem>().Where(row => kits.Contains(row.KitId))
            .SelectMany(row => Character.Numbers(row.RelateDatas)).ToHashSet();
        var tour = player.Tables.Rows<UpStairPlayerAroundWorld_ActivityItem>().Where(row => kits.Contains(row.KitId))
            .SelectMany(row => Character.Numbers(row.RelateDatas)).ToHashSet();
        return
        [
            .. player.Tables.Rows<UpStair_ActivityDatas>().Where(row => stairs.Contains(row.Id))
                .SelectMany(row => Character.Numbers(row.BattleLevels)),
            .. player.Tables.Rows<UpStairPlayerAroundWorld_ActivityDatas>().Where(row => tour.Contains(row.Id))
                .SelectMany(row => Character.Numbers(row.BattleLevels)),
        ];
    }
}

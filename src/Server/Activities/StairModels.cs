using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>The models of the stair events and climb towers. Their tables name them, and the game's save tells which are won.</summary>
internal static class StairModels
{
    /// <summary>Those that the player has still to build, in rounds that run now or begin within so many days.</summary>
    public static HashSet<int> ToCome(Player player, int days)
    {
        var rounds = player.Rules.On<Calendar>("Calendar").Values
            .Where(round => round.At(player.Days, player.Now).IsRunning || round.At(player.Days, player.Now.AddDays(days)).IsRunning);
        var kits = rounds.SelectMany(round => round.Kits ?? []).ToHashSet();
        var stairs = Numbers<UpStair_ActivityItem>(row => kits.Contains(row.KitId), row => row.RelateDatas);
        var tour = Numbers<UpStairPlayerAroundWorld_ActivityItem>(row => kits.Contains(row.KitId), row => row.RelateDatas);
        return
        [
            .. Numbers<UpStair_ActivityDatas>(row => stairs.Contains(row.Id), row => row.BattleLevels)
                .Concat(Numbers<UpStairPlayerAroundWorld_ActivityDatas>(row => tour.Contains(row.Id), row => row.BattleLevels))
                .Except(Won(player)),
        ];

        HashSet<int> Numbers<T>(Func<T, bool> isMeant, Func<T, string> list) where T : LocalBean, new() =>
            [.. player.Tables.Rows<T>().Where(isMeant).SelectMany(row => Character.Numbers(list(row)))];
    }

    public static List<int> Won(Player player) => player.Data.Rows(
        $"SELECT key FROM saves WHERE user_id = {player.UserId} AND key LIKE {"Stair%LevelDataFinishKey%"} AND value = {"1"}",
        row => int.TryParse(row.GetString(0).Split('_')[^1], out var level) ? level : 0);
}

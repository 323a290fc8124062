/*
 * Turns arena events into badge awards by looking up the achievement rows whose LevelType equals
 * one of the kind constants. The award methods share RowsOf for that lookup; places and wins are
 * then compared with the row's numbers, while the other kinds award each row they find. Waiting
 * goes the other way and asks of the whole table which badges have a reward.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Server;

/// <summary>Awards the arena's badges by the kinds of the table.</summary>
internal static class ArenaBadges
{
    private const int Place = 1, Wins = 2, EveryDay = 3, WholeKit = 4, TopRank = 5;

    /// <param name="place">From 1.</param>
    public static void AwardPlace(Player player, int place)
    {
        // Both ends of the range count: a row from 2 to 10 fits places 2 and 10, but not 1 or 11.
        foreach (var row in RowsOf(player, Place).Where(row => row.LevelNumArrayStart <= place && place <= row.LevelNumArrayEnd))
            Badge.Award(player, row.Id);
    }

    public static void CountWins(Player player, int wins)
    {
        foreach (var row in RowsOf(player, Wins))
        {
            Badge.Report(player, row.Id, wins);
            // Equality awards at the very win that reaches the number, so wins must be reported
            // one by one: a step from 9 to 11 would pass over a row that asks for 10.
            if (wins == row.LevelNumArrayStart) Badge.Award(player, row.Id);
        }
    }

    public static void AwardEveryDay(Player player) => Award(player, EveryDay);

    public static void AwardWholeKit(Player player) => Award(player, WholeKit);

    public static void AwardTopRank(Player player) => Award(player, TopRank);

    /// <summary>The badges whose rewards wait.</summary>
    public static List<int> Waiting(Player player) =>
        [.. player.Tables.Rows<Achievement_ArenaAchievement>().Select(row => row.Id).Where(id => Badge.Of(player, id).HasReward)];

    private static void Award(Player player, int kind)
    {
        foreach (var row in RowsOf(player, kind)) Badge.Award(player, row.Id);
    }

    private static IEnumerable<Achievement_ArenaAchievement> RowsOf(Player player, int kind) =>
        player.Tables.Rows<Achievement_ArenaAchievement>().Where(row => row.LevelType == kind);
}

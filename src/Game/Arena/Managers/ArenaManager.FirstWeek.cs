/*
 * Keeps one number of wins per season in a single stored text. Each access reads the whole text
 * into a list, and each change writes the whole list back.
 */
namespace Brenvale.Game.Arena;

/// <summary>Counts the wins in the first week of each season, for which a pack is offered.</summary>
public sealed partial class ArenaManager
{
    /// <summary>0 while the player's season is not loaded.</summary>
    public int GetSeasonId() => Season?.seasonId ?? 0;

    /// <summary>
    /// A season without an entry gives the default pair, and so 0 wins.
    /// </summary>
    public int GetEverySeasonFirstStepWinTimes() => FirstWeekWins().Find(entry => entry.Season == GetSeasonId()).Wins;

    public void AddEverySeasonFirstStepWinTimes()
    {
        // Step 0 is the first week. Later weeks, or a season that is not loaded, count nothing.
        if (Season is { curStepId: 0 }) StoreFirstWeekWins(GetSeasonId(), GetEverySeasonFirstStepWinTimes() + 1);
    }

    public void ResetEverySeasonFirstStepWinTimes(int seasonId)
    {
        if (FirstWeekWins().Exists(entry => entry.Season == seasonId)) StoreFirstWeekWins(seasonId, 0);
    }

    /// <summary>
    /// "23_2|24_1" becomes (23, 2) and (24, 1); an entry without "_" is dropped.
    /// </summary>
    private static List<(int Season, int Wins)> FirstWeekWins() =>
    [
        .. ArenaKeys.FirstWeekWins.Value.Split('|').Select(entry => entry.Split('_')).Where(parts => parts.Length > 1)
            .Select(parts => (IdList.Number(parts[0]), IdList.Number(parts[1]))),
    ];

    private static void StoreFirstWeekWins(int season, int wins)
    {
        var all = FirstWeekWins();
        // Replaces an existing entry in place, so a season does not appear twice.
        if (all.FindIndex(entry => entry.Season == season) is >= 0 and var index) all[index] = (season, wins);
        else all.Add((season, wins));
        ArenaKeys.FirstWeekWins.Value = string.Join('|', all.Select(entry => $"{entry.Season}_{entry.Wins}"));
    }
}

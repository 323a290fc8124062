using Brenvale.Game.Arena;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Player;

/// <summary>How much of the whole game the player has finished.</summary>
public static class ProgressSummary
{
    extension(PlayerDataManager player)
    {
        /// <summary>
        /// Counts the levels of both worlds and of the release's kits, each once.
        /// Kits of locked and coming activities and of the next version count too, so that the total always stays the same.
        /// </summary>
        public ProgressData MathfProgressData()
        {
            var levels = player.CityDataDic.Values.Concat(player.SecondCityDataDic.Values).SelectMany(city => city.LevelIdList)
                .Concat(Themes(player).SelectMany(theme => LevelsOf(player, theme)))
                .Select(id => (PuzzleName)id).Where(player.LevelDataDic.ContainsKey).ToHashSet();
            var finished = levels.Count(level =>
                player.GetFinishStatus(level) || SecondWorldManager.Instance.GetPuzzleLevelStarNum(level) > 0);

            player.SetLevelCompleteCountWithNewCalculate(finished);
            return new ProgressData(finished, levels.Count);
        }

        public void SetLevelAllCount() => PlayerKeys.LevelTotal.Value = player.MathfProgressData().AllCount;
    }

    /// <summary>
    /// Those of the catalogue and of the release, and the kit of the arena's next season. The catalogue itself stays as it is.
    /// </summary>
    private static IEnumerable<ThemeData> Themes(PlayerDataManager player)
    {
        var (released, arena) = (GameReleaseManager.Instance.GetAllThemes(), ArenaManager.Instance);
        if (arena.IsOpen() == ArenaOpenState.OPEN) released = [.. released, arena.GetNextSeasonActivityThemeId()];
        return player.ThemeDataDic.Values.UnionBy(
            released.Select(player.InitThemeDataById).Where(theme => theme.ThemeId != 0), theme => theme.ThemeId);
    }

    private static List<int> LevelsOf(PlayerDataManager player, ThemeData theme)
    {
        if (theme.ThemeType == ThemeType.Level) return IdList.Parse(theme.IdArray);

        return theme.ThemeType == ThemeType.Kit ? player.GetKitLevelList((Kit)IdList.Number(theme.IdArray), true) : [];
    }
}

using Brenvale.Game.Arena;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Player;

/// <summary>How much of the whole game the player has finished.</summary>
public static class ProgressSummary
{
    extension(PlayerDataManager player)
    {
        /// <summary>
        /// Counts the levels of both worlds and of the release's kits; one that a city and a theme list counts twice.
        /// Kits of locked and coming activities and of the next version count too, so that the total always stays the same.
        /// </summary>
        public ProgressData MathfProgressData()
        {
            var arena = ArenaManager.Instance;
            if (arena.IsOpen() == ArenaOpenState.OPEN) player.AddPlainTheme(arena.GetNextSeasonActivityThemeId());

            var levels = Known(player, player.cityDataDic.Values.SelectMany(city => city.levelIdList)
                .Concat(Themes(player).SelectMany(theme => LevelsOf(player, theme))));
            var starLevels = Known(player, player.secondCityDataDic.Values.SelectMany(city => city.levelIdList));
            var finished = levels.Count(player.GetFinishStatus)
                + starLevels.Count(level => SecondWorldManager.Instance.GetPuzzleLevelStarNum(level) > 0);

            player.SetLevelCompleteCountWithNewCalculate(finished);
            return new ProgressData(finished, levels.Count + starLevels.Count);
        }

        public KitProgressData MathfKitProgressData() => new(player.kitDataDic.Values.Count(kit => kit.isUnLock), player.kitDataDic.Count);

        public void SetLevelAllCount() => PlayerKeys.LevelTotal.Value = player.MathfProgressData().m_allCount;
    }

    private static List<PuzzleName> Known(PlayerDataManager player, IEnumerable<int> ids) =>
        [.. ids.Select(id => (PuzzleName)id).Where(player.levelDataDic.ContainsKey)];

    private static IEnumerable<ThemeData> Themes(PlayerDataManager player) => player.themeDataDic.Values.UnionBy(
        GameReleaseManager.Instance.GetAllThemes().Select(player.InitThemeDataById).Where(theme => theme.themeId != 0),
        theme => theme.themeId);

    private static List<int> LevelsOf(PlayerDataManager player, ThemeData theme)
    {
        if (theme.themeType == ThemeType.Level) return IdList.Parse(theme.idArray);

        return theme.themeType == ThemeType.Kit ? player.GetKitLevelList((Kit)IdList.Number(theme.idArray), true) : [];
    }
}

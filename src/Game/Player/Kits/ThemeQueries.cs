using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Player;

/// <summary>The themes of the kit catalogue.</summary>
public static class ThemeQueries
{
    private const int SingleLevelsTheme = 2;

    /// <summary>Levels that the catalogue shows on their own, outside any kit.</summary>
    private static readonly (int Level, KitClassification Classification)[] singleLevels =
    [
        (273, KitClassification.Culture_Light), (3624, KitClassification.Culture_Light), (847, KitClassification.Distance_Time),
        (275, KitClassification.Dream_Fairy), (276, KitClassification.Dream_Fairy), (7691, KitClassification.Science_Fiction),
        (557, KitClassification.Distance_Time),
    ];

    extension(PlayerDataManager player)
    {
        public List<int> GetThemeList() => player.ThemeOrderList;

        public List<ThemeData> GetRecommandThemeDatas() => player.RecommendTheme;

        /// <summary>The record of a theme with its kit and classification; an empty one for an id without a row.</summary>
        public ThemeData InitThemeDataById(int id)
        {
            if (LocalModelManager.Instance.LevelConfig_LevelTheme.GetBeanById(id) is not { } row) return new ThemeData { IdArray = "" };

            var kit = (Kit)IdList.Number(row.IdArray);
            return new ThemeData
            {
                ThemeId = id,
                IdArray = row.IdArray,
                ThemeType = (ThemeType)row.ThemeType,
                KitClassification = player.GetKitDataById(kit)?.Classification ?? KitClassification.NONE,
                KitId = kit,
            };
        }

        /// <summary>A new map of the classification's themes, with one more for its single levels if it has any.</summary>
        public Dictionary<int, ThemeData> GetThemeDatasByKitClassification(KitClassification classification)
        {
            var themes = player.ThemeDataDic.Where(theme => theme.Value.KitClassification == classification).ToDictionary();
            var levels = string.Join('_', singleLevels.Where(entry => entry.Classification == classification).Select(entry => entry.Level));
            if (levels != "")
                themes[SingleLevelsTheme] = new ThemeData { ThemeId = SingleLevelsTheme, IdArray = levels, ThemeType = ThemeType.Level };
            return themes;
        }

        /// <summary>A <see cref="KitClassification"/>.</summary>
        public int GetSingleLevelClassification(PuzzleName level) =>
            (int)singleLevels.FirstOrDefault(entry => entry.Level == (int)level, (Level: 0, Classification: KitClassification.Dream_Fairy))
                .Classification;

        /// <summary>The theme that shows a kit.</summary>
        public int GetActivityThemeId(Kit kit) => LocalModelManager.Instance.LevelConfig_LevelTheme.GetAllBeans()
            .Find(row => kit != Kit.None && IdList.Number(row.IdArray) == (int)kit)?.Id ?? (int)kit + 1;
    }
}

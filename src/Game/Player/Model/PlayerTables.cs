using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Player;

/// <summary>Builds the tables of levels, kits, cities, themes and music from the config tables.</summary>
public static class PlayerTables
{
    private static LocalModelManager Tables => LocalModelManager.Instance;

    extension(PlayerDataManager player)
    {
        public void InitFirstCityNo()
        {
            var number = 0;
            foreach (var city in player.cityDataDic.Keys.Where(city => city != City.None)) player.SetFirstWorldCityNo(city, ++number);
        }

        /// <summary>Gives each unfinished level of a coin kit to the first city that lists it.</summary>
        public void SyncCoinKitInfo()
        {
            foreach (var row in CityRows(player))
            {
                foreach (var id in IdList.Parse(row.LevelArray))
                {
                    if (player.getLevelDataByID(id) is { cityIndex: City.None, isFinish: false } level && IsOfCoinKit(player, level))
                        player.levelDataDic[level.puzzleEnumName] = level with { cityIndex = (City)row.Id };
                }
            }
        }

        /// <summary>Takes a finished level of a coin kit away from its city.</summary>
        public void SyncCompleteLevelCoinKitInfo(PuzzleName puzzleName)
        {
            if (player.getLevelDataByID(puzzleName) is { isFinish: true } level && IsOfCoinKit(player, level))
                player.levelDataDic[puzzleName] = level with { cityIndex = City.None };
        }

        /// <summary>Marks the kits as unlocked of which a level is finished.</summary>
        public void SyncKitData()
        {
            foreach (var kit in player.kitDataDic.Values.Where(kit => !kit.isUnLock).ToList())
            {
                if (player.GetKitFinishLevelCount(kit.kitIndex, false) > 0) player.UpdateLevelKitDataIsUnlock(kit.kitIndex);
            }
        }

        internal void BuildTables()
        {
            BuildLevels(player);
            player.kitDataDic.Clear();
            foreach (var row in Tables.LevelKit_LevelKit.GetAllBeans()) player.kitDataDic[(Kit)row.Id] = ReadKit(row);
            BuildCities(player);
            player.themeDataDic.Clear();
            foreach (var id in player.themeOrderList) player.AddPlainTheme(id);
        }

        internal void BuildMusic()
        {
            player.music_Map.Clear();
            foreach (var row in Tables.MusicConfig_Bgm.GetAllBeans()) player.music_Map[row.Id] = new MusicData(row.Id, row.MusicPath);
        }

        /// <summary>Stores a theme without its kit and classification; an id without a row is skipped.</summary>
        internal void AddPlainTheme(int id)
        {
            if (Tables.LevelConfig_LevelTheme.GetBeanById(id) is { } row)
                player.themeDataDic[id] = new ThemeData { themeId = id, idArray = row.IdArray, themeType = (ThemeType)row.ThemeType };
        }
    }

    private static bool IsOfCoinKit(PlayerDataManager player, in LevelData level) =>
        player.GetKitDataById(level.kitIndex) is { kitType: KitType.Coin };

    private static IEnumerable<LevelConfig_LevelCity> CityRows(PlayerDataManager player) =>
        player.cityOrderList.Select(Tables.LevelConfig_LevelCity.GetBeanById).OfType<LevelConfig_LevelCity>();

    private static void BuildLevels(PlayerDataManager player)
    {
        var (rows, hasTamberlo) = (new LevelRows(), !CNChannelTools.Instance.IsHuaWeiOverSeas());
        player.levelDataDic.Clear();
        foreach (var row in Tables.LevelConfig_Level.GetAllBeans())
        {
            if (hasTamberlo || row.Id != (int)PuzzleName.Tamberlo) player.levelDataDic[(PuzzleName)row.Id] = rows.Read(row);
        }

        player.finishLevelNum = player.levelDataDic.Values.Count(level => level.isFinish);
    }

    private static void BuildCities(PlayerDataManager player)
    {
        var secondWorld = GameReleaseManager.Instance.GetSecondWorldCityArray().ToHashSet();
        player.cityDataDic.Clear();
        player.secondCityDataDic.Clear();
        foreach (var row in CityRows(player))
            (secondWorld.Contains(row.Id) ? player.secondCityDataDic : player.cityDataDic)[(City)row.Id] = ReadCity(player, row);

        player.cityOrder.Clear();
        player.cityOrder.AddRange(player.cityDataDic.Keys);
    }

    private static LevelKitData ReadKit(LevelKit_LevelKit row) => new()
    {
        kitIndex = (Kit)row.Id,
        SimplifyNameId = row.SimplifyNameId,
        kitNameID = row.SimplifyNameId,
        kitName = row.Des,
        kitComponentNum = row.ComponentNum,
        kitSlice = row.Slices,
        kitDescriSingleId = row.DescriSingleId,
        kitDescriId = row.DescribeId,
        kitPuzzleName = (PuzzleName)Math.Max(row.KitPuzzleName, 0),
        levelIdList = IdList.Parse(row.LevelArray),
        isUnLock = true,
        kitType = (KitType)row.KitType,
        kitRatityLevel = (RarityLevel)row.KitRarityLevel,
        attribute = row.Attributes,
        classification = (KitClassification)row.KitClassification,
    };

    private static LevelCityData ReadCity(PlayerDataManager player, LevelConfig_LevelCity row)
    {
        if (row.CityColorBg == "") Log.Error($"The city {(City)row.Id} has no colour strip.");

        return new LevelCityData
        {
            cityIndex = (City)row.Id,
            cityNameId = row.NameId,
            cityName = row.Des,
            levelIdList = IdList.Parse(row.LevelArray),
            allLevelIdList = IdList.Parse(row.LevelArray),
            unlockTheConditionsList = row.UnlockTheConditions == ""
                ? null
                : IdList.Parse(row.UnlockTheConditions).FindAll(id => player.getLevelDataByID(id) is { } level && CanBeCondition(level)),
            musicId = row.MusicId,
            cityColorBg = row.CityColorBg == "" ? null : row.CityColorBg,
        };
    }

    /// <summary>A level that has to be bought or won never keeps the next city locked.</summary>
    private static bool CanBeCondition(in LevelData level) => level.playMode is not (PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond
        or PlayMode.PlayMode_Activity or PlayMode.PlayMode_FlourishChangAn or PlayMode.PlayMode_Troy or PlayMode.PlayMode_FastFurious);
}

/*
 * Fills the player's dictionaries of levels, kits, cities, themes and music from the config
 * tables. BuildTables does the main work in a fixed order, because reading a city looks up levels
 * that must already be there. The Sync methods then adjust the finished tables: they lend
 * unfinished coin kit levels to cities, take finished ones back and unlock kits with progress.
 * Records are structs, so each adjustment of a level stores a changed copy back under its key.
 */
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
        // Numbers the first world's cities from 1 in the order of the dictionary; City.None is
        // skipped without using up a number.
        public void InitFirstCityNo()
        {
            var number = 0;
            foreach (var city in player.CityDataDic.Keys.Where(city => city != City.None)) player.SetFirstWorldCityNo(city, ++number);
        }

        /// <summary>Gives each unfinished level of a coin kit to the first city that lists it.</summary>
        public void SyncCoinKitInfo()
        {
            // The order of the city rows decides. Once a level has been given to a city its
            // CityIndex is no longer None, so a later city that lists it too does not match.
            // Levels and kits must be built before this.
            foreach (var row in CityRows(player))
            {
                foreach (var id in IdList.Parse(row.LevelArray))
                {
                    if (player.GetLevelDataById(id) is { CityIndex: City.None, IsFinish: false } level && IsOfCoinKit(player, level))
                        player.LevelDataDic[level.PuzzleEnumName] = level with { CityIndex = (City)row.Id };
                }
            }
        }

        /// <summary>Takes a finished level of a coin kit away from its city.</summary>
        public void SyncCompleteLevelCoinKitInfo(PuzzleName puzzleName)
        {
            // Works on the stored record, so the level must have been saved as finished before
            // this is called; otherwise nothing happens.
            if (player.GetLevelDataById(puzzleName) is { IsFinish: true } level && IsOfCoinKit(player, level))
                player.LevelDataDic[puzzleName] = level with { CityIndex = City.None };
        }

        /// <summary>Marks the kits as unlocked of which a level is finished.</summary>
        public void SyncKitData()
        {
            // ReadKit creates kits as unlocked, so this looks just at those locked since. ToList
            // takes a copy first, because unlocking a kit may change the dictionary that is being
            // read.
            foreach (var kit in player.KitDataDic.Values.Where(kit => !kit.IsUnlocked).ToList())
            {
                if (player.GetKitFinishLevelCount(kit.KitIndex, false) > 0) player.UpdateLevelKitDataIsUnlock(kit.KitIndex);
            }
        }

        internal void BuildTables()
        {
            // Levels come first: ReadCity checks the play mode of each level named as an unlock
            // condition, and an id that is not found is dropped from the conditions.
            BuildLevels(player);
            player.KitDataDic.Clear();
            foreach (var row in Tables.LevelKit_LevelKit.GetAllBeans()) player.KitDataDic[(Kit)row.Id] = ReadKit(row);
            BuildCities(player);
            player.ThemeDataDic.Clear();
            foreach (var id in player.ThemeOrderList) player.AddPlainTheme(id);
        }

        internal void BuildMusic()
        {
            player.Music_Map.Clear();
            foreach (var row in Tables.MusicConfig_Bgm.GetAllBeans()) player.Music_Map[row.Id] = new MusicData(row.Id, row.MusicPath);
        }

        /// <summary>Stores a theme without its kit and classification; an id without a row is skipped.</summary>
        internal void AddPlainTheme(int id)
        {
            // Replaces the whole entry, so a kit or classification set on the theme earlier is
            // lost.
            if (Tables.LevelConfig_LevelTheme.GetBeanById(id) is { } row)
                player.ThemeDataDic[id] = new ThemeData { ThemeId = id, IdArray = row.IdArray, ThemeType = (ThemeType)row.ThemeType };
        }
    }

    /// <summary>
    /// A level whose kit is not found fails the pattern and does not count as a coin kit level.
    /// </summary>
    private static bool IsOfCoinKit(PlayerDataManager player, in LevelData level) =>
        player.GetKitDataById(level.KitIndex) is { KitType: KitType.Coin };

    /// <summary>
    /// Follows CityOrderList rather than the table's own order and drops ids without a row. It is
    /// lazy: each loop over it looks the rows up again.
    /// </summary>
    private static IEnumerable<LevelConfig_LevelCity> CityRows(PlayerDataManager player) =>
        player.CityOrderList.Select(Tables.LevelConfig_LevelCity.GetBeanById).OfType<LevelConfig_LevelCity>();

    private static void BuildLevels(PlayerDataManager player)
    {
        // A new LevelRows per build picks up the current ads, tie-in and offer.
        var (rows, hasTamberlo) = (new LevelRows(), !CNChannelTools.Instance.IsHuaWeiOverSeas());
        player.LevelDataDic.Clear();
        foreach (var row in Tables.LevelConfig_Level.GetAllBeans())
        {
            if (hasTamberlo || row.Id != (int)PuzzleName.Tamberlo) player.LevelDataDic[(PuzzleName)row.Id] = rows.Read(row);
        }

        // Counted from the finish flags just read, so the total covers the levels that made it
        // into the table.
        player.FinishLevelNum = player.LevelDataDic.Values.Count(level => level.IsFinish);
    }

    private static void BuildCities(PlayerDataManager player)
    {
        var secondWorld = GameReleaseManager.Instance.GetSecondWorldCityArray().ToHashSet();
        player.CityDataDic.Clear();
        player.SecondCityDataDic.Clear();
        // Puts each city into exactly one of the two dictionaries; ids that are not in the
        // release's second world list go to the first world.
        foreach (var row in CityRows(player))
            (secondWorld.Contains(row.Id) ? player.SecondCityDataDic : player.CityDataDic)[(City)row.Id] = ReadCity(player, row);

        // Holds the first world's cities alone, and is refilled in place so that references to the
        // list stay valid.
        player.CityOrder.Clear();
        player.CityOrder.AddRange(player.CityDataDic.Keys);
    }

    /// <summary>
    /// A negative KitPuzzleName cell is raised to 0 before it is cast to PuzzleName. IsUnlocked
    /// starts as true for all kits.
    /// </summary>
    private static LevelKitData ReadKit(LevelKit_LevelKit row) => new()
    {
        KitIndex = (Kit)row.Id,
        KitNameID = row.SimplifyNameId,
        KitName = row.Des,
        KitComponentNum = row.ComponentNum,
        KitSlice = row.Slices,
        KitDescriptionSingleId = row.DescriSingleId,
        KitDescriptionId = row.DescribeId,
        KitPuzzleName = (PuzzleName)Math.Max(row.KitPuzzleName, 0),
        LevelIdList = IdList.Parse(row.LevelArray),
        IsUnlocked = true,
        KitType = (KitType)row.KitType,
        KitRarityLevel = (RarityLevel)row.KitRarityLevel,
        Attribute = row.Attributes,
        Classification = (KitClassification)row.KitClassification,
    };

    /// <summary>
    /// The level array is parsed twice so that LevelIdList and AllLevelIdList are separate lists,
    /// and a change to one leaves the other alone. An empty condition cell gives null, while a cell
    /// whose levels are all ruled out gives an empty list. With "12_15_18", where 15 is sold for
    /// coins, the conditions are 12 and 18.
    /// </summary>
    private static LevelCityData ReadCity(PlayerDataManager player, LevelConfig_LevelCity row)
    {
        // Just logs; the city is still built, with null for its colour strip.
        if (row.CityColorBg == "") Log.Error($"The city {(City)row.Id} has no colour strip.");

        return new LevelCityData
        {
            CityIndex = (City)row.Id,
            CityNameId = row.NameId,
            CityName = row.Des,
            LevelIdList = IdList.Parse(row.LevelArray),
            AllLevelIdList = IdList.Parse(row.LevelArray),
            UnlockTheConditionsList = row.UnlockTheConditions == ""
                ? null
                : IdList.Parse(row.UnlockTheConditions).FindAll(id => player.GetLevelDataById(id) is { } level && CanBeCondition(level)),
            MusicId = row.MusicId,
            CityColorBg = row.CityColorBg == "" ? null : row.CityColorBg,
        };
    }

    /// <summary>A level that has to be bought or won never keeps the next city locked.</summary>
    private static bool CanBeCondition(in LevelData level) => level.PlayMode is not (PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond
        or PlayMode.PlayMode_Activity or PlayMode.PlayMode_FlourishChangAn or PlayMode.PlayMode_Troy or PlayMode.PlayMode_FastFurious);
}

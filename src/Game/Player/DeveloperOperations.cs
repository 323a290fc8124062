/*
 * Unlocks or finishes content in bulk and writes reports on the level tables to the log. The
 * unlocking methods go through the player's and the characters' own operations, so they change the
 * real state of the running player. The reports change nothing: they turn lists of level ids into
 * level data through Known and then sum or print it.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Player;

/// <summary>Shortcuts and checks for test builds; no screen of the game reaches them.</summary>
public static class DeveloperOperations
{
    private const int CoinsPerPiece = 3;
    private const int CoinsPerLevel = 140;
    /// <summary>
    /// Applied to the whole income, as if each reward were tripled.
    /// </summary>
    private const int AdMultiplier = 3;

    extension(PlayerDataManager player)
    {
        public void UnlockAllCity()
        {
            foreach (var city in player.CityOrder)
            {
                // Each pass overwrites both records, so after the loop they hold the last city of
                // CityOrder.
                player.RecordLockCity = player.RecordUnLastLockCity = city;
                player.MarkUnlockable(city);
                player.MarkUnlocked(city);
            }
        }

        public void FinishAllLevel()
        {
            // ToList copies the keys first, so the loop survives if SetFinishStatus changes the
            // dictionary.
            foreach (var level in player.LevelDataDic.Keys.ToList()) player.SetFinishStatus(level, true);
        }

        public void UnlockAllCharacters() => CharacterDataManager.Instance.UnlockAllCharacter();

        /// <summary>Logs the levels that one kit lists although they belong to another.</summary>
        public void TestOutPut()
        {
            // Only levels of type SmallKit are compared; one that several wrong kits list appears
            // once for each.
            var strays = player.KitDataDic.Values.SelectMany(kit => Known(player, kit.LevelIdList)
                .Where(level => level.Type == (int)LevelType.SmallKit && level.KitIndex != kit.KitIndex));
            U2Utils.DebugError("ErorrCinfig levelKitData  = " + string.Concat(strays.Select(level => $"{(int)level.PuzzleEnumName}_")));
        }

        /// <summary>Logs the coins that the levels of cities and of kits pay and cost.</summary>
        public void CalculateCoinNum()
        {
            // Lists are joined without removing duplicates, so a level listed by two cities counts
            // twice.
            LogCoins("主线", Known(player, player.CityDataDic.Values.SelectMany(city => city.LevelIdList)));
            LogCoins("套件", Known(player, player.KitDataDic.Values.SelectMany(kit => kit.LevelIdList)));
        }

        /// <summary>Logs the levels of some cities and kits.</summary>
        public void InputCityKitLevelInfo(List<City> cities, List<Kit> kits)
        {
            // A city without a level list logs just its name.
            foreach (var city in cities) LogLevels($"{city}", Known(player, player.GetCityLevelList(city) ?? []));
            foreach (var kit in kits) LogLevels($"{kit}", Known(player, player.GetKitLevelList(kit)));
        }
    }

    /// <summary>
    /// OfType drops the nulls of ids that have no level data, so the reports skip such ids without
    /// a word.
    /// </summary>
    private static List<LevelData> Known(PlayerDataManager player, IEnumerable<int> ids) =>
        [.. ids.Select(id => player.getLevelDataByID(id)).OfType<LevelData>()];

    private static void LogCoins(string group, List<LevelData> levels)
    {
        // A level of 100 pieces adds 3 * (100 * 3 + 140) = 1320 coins.
        Log.Error($"{group}金币产出 = {AdMultiplier * levels.Sum(level => (level.PieceNum * CoinsPerPiece) + CoinsPerLevel)}");
        // Only levels in pay mode have their PayNum counted as a cost.
        Log.Error($"{group}金币消耗 = {levels.Where(level => level.PlayMode == PlayMode.PlayMode_Pay).Sum(level => level.PayNum)}");
    }

    private static void LogLevels(string title, List<LevelData> levels) => Log.Info(title + string.Concat(levels.Select(
        level => $"\n{(int)level.PuzzleEnumName} {LanguageManager.Instance.GetInfoByLevelNameID(level.NameID)} {level.PieceNum}")));
}

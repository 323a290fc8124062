/*
 * Changes or reports on the progress of the running player, all through the one PlayerDataManager
 * instance. The unlock and finish actions write straight into the live progress. The log actions
 * only read: each turns lists of level ids into level data and writes its result to the log as one
 * entry or two.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Player;

/// <summary>Opens everything at once, and logs what the tables say of levels.</summary>
public sealed class ProgressDebugOptions : IDebugOptions
{
    private const int CoinsPerPiece = 3;
    private const int CoinsPerLevel = 140;
    private const int AdMultiplier = 3;

    /// <summary>The city whose levels <see cref="LogLevels()"/> lists.</summary>
    public City City { get; set; } = City.Brenvale3D;

    /// <summary>The kit whose levels <see cref="LogLevels()"/> lists.</summary>
    public Kit Kit { get; set; } = Kit.Showa;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public void UnlockAllCities()
    {
        // After the loop both record fields hold the last city of CityOrder, so the search for the
        // furthest unlockable city starts from the end.
        foreach (var city in Player.CityOrder)
        {
            Player.RecordLockCity = Player.RecordUnLastLockCity = city;
            Player.MarkUnlockable(city);
            Player.MarkUnlocked(city);
        }
    }

    public void FinishAllLevels()
    {
        // The keys are copied first, so the loop does not depend on the table staying untouched
        // while statuses are set.
        foreach (var level in Player.LevelDataDic.Keys.ToList()) Player.SetFinishStatus(level, true);
    }

    public void UnlockAllCharacters() => CharacterDataManager.Instance.UnlockAllCharacter();

    /// <summary>Logs the levels that one kit lists although they belong to another.</summary>
    public void LogStrayLevels()
    {
        // A kit with index 4 that lists a small-kit level with KitIndex 7 gets that level logged;
        // levels of other types are skipped.
        var strays = Player.KitDataDic.Values.SelectMany(kit => Known(kit.LevelIdList)
            .Where(level => level.Type == (int)LevelType.SmallKit && level.KitIndex != kit.KitIndex));
        Log.Info("Levels in the wrong kit: " + string.Join(", ", strays.Select(level => level.PuzzleEnumName)));
    }

    /// <summary>Logs the coins that the levels of cities and of kits pay and cost.</summary>
    public void LogCoins()
    {
        LogCoins("Cities", Known(Player.CityDataDic.Values.SelectMany(city => city.LevelIdList)));
        LogCoins("Kits", Known(Player.KitDataDic.Values.SelectMany(kit => kit.LevelIdList)));
    }

    public void LogLevels()
    {
        LogLevels($"{City}", Known(Player.GetCityLevelList(City) ?? []));
        LogLevels($"{Kit}", Known(Player.GetKitLevelList(Kit)));
    }

    /// <summary>
    /// An id without level data yields null, which OfType drops; order and repeated ids are kept.
    /// </summary>
    private static List<LevelData> Known(IEnumerable<int> ids) => [.. ids.Select(id => Player.GetLevelDataById(id)).OfType<LevelData>()];

    private static void LogCoins(string group, List<LevelData> levels)
    {
        // A level of 100 pieces pays 3 * (100 * 3 + 140) = 1320 coins, so the multiplier covers
        // the fixed part too.
        var paid = AdMultiplier * levels.Sum(level => level.PieceNum * CoinsPerPiece + CoinsPerLevel);
        var cost = levels.Where(level => level.PlayMode == PlayMode.PlayMode_Pay).Sum(level => level.PayNum);
        Log.Info($"{group}: the levels pay {paid} coins and cost {cost}.");
    }

    private static void LogLevels(string title, List<LevelData> levels) => Log.Info(title + string.Concat(levels.Select(
        level => $"\n{(int)level.PuzzleEnumName} {LanguageManager.Instance.GetInfoByLevelNameID(level.NameID)} {level.PieceNum}")));
}

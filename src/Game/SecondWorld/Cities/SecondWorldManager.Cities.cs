/*
 * Keeps the ordered list of cities and answers from it which are open, what the others still need
 * and how many stars they have. BuildCities makes the list from the released ids and the config
 * table, Adopt lays the server's progress over it, and SetCityLockStatue opens one city locally. A
 * city's place in the list decides which city comes before it, so a new order changes the unlock
 * conditions. Lookups go by LevelCityId, not by the row's Id.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The chain of cities, in the order in which they open.</summary>
public sealed partial class SecondWorldManager
{
    private List<LevelNo2City> cities = [];

    /// <summary>Stars, gifts or locks have changed.</summary>
    public Signal CitiesChanged { get; } = new();

    /// <summary>Asks the second world's screen to scroll to a city.</summary>
    public Signal<int> CityWanted { get; } = new();

    /// <summary>The city whose levels teach the second world.</summary>
    public int FirstCityId => cities.FirstOrDefault()?.LevelCityId ?? 0;

    /// <summary>
    /// DefaultIfEmpty supplies a 0, so Min does not throw while there are no cities or levels.
    /// </summary>
    public int FirstLevelIdOfFirstCity =>
        cities.Take(1).SelectMany(city => city.CityLevels).Select(level => level.levelId).DefaultIfEmpty().Min();

    /// <summary>Cities that are released but have no row yet are left out.</summary>
    public IReadOnlyList<LevelNo2City> Cities => cities;

    public LevelNo2City? GetCity(int cityId) => cities.Find(city => city.LevelCityId == cityId);

    public bool IsSecondWorldCity(int city) => GameReleaseManager.Instance.GetSecondWorldCityArray().Contains(city);

    public bool GetSecondWorldIsUnlock() => GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.SecondWorld);

    /// <summary>Which city of the second world it is, from 1; 0 for others.</summary>
    public int GetIdByCityId(int city) => GetCity(city)?.Id ?? 0;

    public List<int> GetCityList() => cities.ConvertAll(city => city.LevelCityId);

    /// <summary>The city is open. One without a row counts as open.</summary>
    public bool GetCityCanUnlock(int cityId) => GetCity(cityId)?.IsUnlocked ?? true;

    /// <summary>
    /// The lock is asked first, so an open city stays UnLock even if one of its conditions does not
    /// hold.
    /// </summary>
    public CityLockStatue GetCityLockStatue(int cityId) =>
        GetCityCanUnlock(cityId) ? CityLockStatue.UnLock
        : GetCityUnlockCondition(cityId).TrueForAll(IsMet) ? CityLockStatue.CanLock
        : CityLockStatue.Lock;

    /// <summary>The city before, then what the table names.</summary>
    public List<CityCondition> GetCityUnlockCondition(int cityId) =>
        [new(CityConditionKind.PreviousCity, GetAboveCityByCity(cityId), 0), .. GetCity(cityId)?.Conditions ?? []];

    /// <summary>
    /// A kind that is not listed counts as met and so cannot block a city. The first city's
    /// PreviousCity condition has the id -1, which finds no city and passes as well.
    /// </summary>
    public bool IsMet(CityCondition condition) => condition.Kind switch
    {
        CityConditionKind.PreviousCity => HasFreeLevelsDone(condition.Id),
        CityConditionKind.Character => CharacterDataManager.Instance.CharacterIsUnlocked(condition.Id),
        CityConditionKind.Kit => PlayerDataManager.Instance.GetKitFinishLevelCount((Kit)condition.Id, false) >= condition.Count,
        CityConditionKind.Stars => GetCityGetStarNum(condition.Id) >= condition.Count,
        _ => true,
    };

    public int GetCityTotalStarNum(int cityId) => 3 * (PlayerDataManager.Instance.GetSecondWorldCityById(cityId)?.LevelIdList.Count ?? 0);

    public int GetCityGetStarNum(int cityId) => GetCity(cityId)?.Stars ?? 0;

    /// <summary>
    /// The count must be above 0, which rules out a division by zero. 3 levels with stars out of 12
    /// give 0.25.
    /// </summary>
    public float GetCityCompletePercent(int cityId) =>
        GetCity(cityId) is { CityLevels.Count: > 0 and var count } city ? (float)city.FinishedLevels / count : 0;

    /// <summary>The city before this one; -1 for the first.</summary>
    public int GetAboveCityByCity(int cityId) => cities.FindIndex(city => city.LevelCityId == cityId) is > 0 and var index
        ? cities[index - 1].LevelCityId
        : -1;

    /// <summary>Marks a city as opened.</summary>
    public void SetCityLockStatue(int cityId)
    {
        // An unknown id changes no city, but the signal and the report below still go out.
        GetCity(cityId)?.IsUnlocked = true;
        CitiesChanged.Raise();
        ReportNewestCity();
    }

    /// <summary>Each city's header, then its levels in pairs.</summary>
    public List<CityAndLevelsId> GetCityAndLevelList2() => [.. cities.SelectMany(city => RowsOf(city.LevelCityId))];

    private static IEnumerable<CityAndLevelsId> RowsOf(int city)
    {
        var levels = PlayerDataManager.Instance.GetSecondWorldCityById(city)?.LevelIdList ?? [];
        // A missing second level comes out as 0 and is turned into -1. Levels 5, 6 and 7 give the
        // rows (5, 6, true) and (7, -1, false).
        var pairs = levels.Chunk(2).Select((pair, index) =>
            new CityAndLevelsId(-1, pair[0], pair.ElementAtOrDefault(1) is > 0 and var second ? second : -1, index % 2 == 0, city));
        // A header has 0 as LevelBeCityId, so a filter on a city's number there finds its level
        // rows without the header.
        return pairs.Prepend(new(city, -1, -1, false, 0));
    }

    private void BuildCities()
    {
        var rows = LocalModelManager.Instance.WorldTwoLevelConfig_WorldTwoCity.GetAllBeans();
        // The order of the released ids becomes the order of the chain. If the table has two rows
        // for a city, the later one wins; OfType drops the ids without a row. Stars and locks
        // start afresh here until server data is adopted.
        cities = [.. GameReleaseManager.Instance.GetSecondWorldCityArray()
            .Select(id => rows.FindLast(row => row.LevelCityId == id)).OfType<WorldTwoLevelConfig_WorldTwoCity>()
            .Select(row => new LevelNo2City(row, PlayerDataManager.Instance.GetSecondWorldCityById(row.LevelCityId)?.LevelIdList ?? []))];
        // Nothing comes before the first city, so it is open without word from the server.
        if (cities is [var first, ..]) first.IsUnlocked = true;
    }

    private void Adopt(CityData data)
    {
        if (GetCity(data.id) is not { } city) return;
        city.Adopt(data);
        foreach (var level in data.cityLevels)
        {
            // The stars are also copied to the level's own data. Levels without stars stop here
            // and count neither as an achievement nor as a first finish.
            GetLevel((PuzzleName)level.levelId)?.StarNum = level.star;
            if (level.star <= 0) continue;

            AchievementDataManager.Instance.AddCityAchievementLevel((PuzzleName)level.levelId);
            RecordFirstFinish((PuzzleName)level.levelId);
        }
    }

    /// <summary>
    /// Only levels played in free or ad mode need a star; others, and levels without data, do not
    /// hold the player back. An unknown city counts as done.
    /// </summary>
    private bool HasFreeLevelsDone(int cityId) => GetCity(cityId) is not { } city || city.CityLevels.TrueForAll(level => level.star > 0
        || PlayerDataManager.Instance.GetLevelDataById((PuzzleName)level.levelId)?.PlayMode
            is not (PlayMode.PlayMode_Free or PlayMode.PlayMode_Ad));

    /// <summary>
    /// Reports the highest Id among the open cities, or 0 when none is open.
    /// </summary>
    private void ReportNewestCity() => ThinkingMgr.Instance.DispatchUserProperties(
        ThinkingPropertyKey.asset_city_second, cities.Where(city => city.IsUnlocked).Select(city => city.Id).DefaultIfEmpty().Max());
}

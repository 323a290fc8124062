namespace Brenvale.Game.Player;

/// <summary>The cities of both worlds and how far the player has come in them. An unknown city answers 0, false or none.</summary>
public static class CityQueries
{
    extension(PlayerDataManager player)
    {
        /// <summary>A city of the first world.</summary>
        public LevelCityData? GetCityById(City city) => player.cityDataDic.TryGetValue(city, out var data) ? data : null;

        public LevelCityData? GetCityById(int city) => player.GetCityById((City)city);

        public LevelCityData? GetSecondWorldCityById(City city) => player.secondCityDataDic.TryGetValue(city, out var data) ? data : null;

        public LevelCityData? GetSecondWorldCityById(int city) => player.GetSecondWorldCityById((City)city);

        /// <summary>A city of either world.</summary>
        public LevelCityData? GetAllCityById(City city) => player.GetCityById(city) ?? player.GetSecondWorldCityById(city);

        public List<int>? GetCityLevelList(City city) => player.GetCityById(city)?.levelIdList;

        /// <summary>Which city of the first world it is, from 1.</summary>
        public int GetFirstWorldCityNo(City city) => player.firstWorldCityNoDic.GetValueOrDefault(city);

        public void SetFirstWorldCityNo(City city, int number) => player.firstWorldCityNoDic[city] = number;

        public City GetNextCityBy(City city) => After(player, city, 1);

        /// <summary>The city two places later, whose levels are downloaded ahead.</summary>
        public City GetDownLoadCity(City city) => After(player, city, 2);

        /// <summary>The city before this one; the last of all for an unknown city.</summary>
        public City GetLastCity(City city) => player.cityOrder.TakeWhile(other => other != city).LastOrDefault();

        /// <summary>How many of a first-world city's levels are finished.</summary>
        public int GetCurrentFinish(City city) => Levels(player.GetCityLevelList(city)).Count(player.GetFinishStatus);

        /// <summary>How many of the levels that open the next city are finished.</summary>
        public int GetCurrentFinishMeetUnlockingConditions(City city) => player.GetCityById(city) is { } data
            ? Levels(data.levelIdList.Intersect(data.unlockTheConditionsList ?? [])).Count(player.GetFinishStatus)
            : 0;

        /// <summary>The levels that open the next city are finished; all of its levels for a city without conditions.</summary>
        public bool IsCityUnLockAll(City city) =>
            player.GetCityById(city) is { } data && All(data.unlockTheConditionsList ?? data.levelIdList, player.GetFinishStatus);

        public bool IsCityComplete(City city) => All(player.GetCityLevelList(city), player.GetFinishStatus);

        public bool IsCityAllLevelFinished(City city) => All(player.GetCityById(city)?.allLevelIdList, player.GetFinishStatus);

        public bool IsSecondWorldCityUnLockAll(City city) =>
            All(player.GetSecondWorldCityById(city)?.levelIdList, player.GetSecondWorldLevelFinishStatus);

        public bool IsSecondWorldCityAllLevelFinished(City city) =>
            All(player.GetSecondWorldCityById(city)?.allLevelIdList, player.GetSecondWorldLevelFinishStatus);
    }

    private static IEnumerable<PuzzleName> Levels(IEnumerable<int>? ids) => (ids ?? []).Select(id => (PuzzleName)id);

    private static bool All(List<int>? ids, Func<PuzzleName, bool> test) => ids is not null && Levels(ids).All(test);

    private static City After(PlayerDataManager player, City city, int places) =>
        player.cityOrder.IndexOf(city) is >= 0 and var index ? player.cityOrder.ElementAtOrDefault(index + places) : City.None;
}

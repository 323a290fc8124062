namespace Brenvale.Game.Player;

/// <summary>The cities of both worlds and how far the player has come in them. An unknown city answers 0, false or none.</summary>
public static class CityQueries
{
    extension(PlayerDataManager player)
    {
        /// <summary>A city of the first world.</summary>
        public LevelCityData? GetCityById(City city) => player.CityDataDic.TryGetValue(city, out var data) ? data : null;

        public LevelCityData? GetCityById(int city) => player.GetCityById((City)city);

        public LevelCityData? GetSecondWorldCityById(City city) => player.SecondCityDataDic.TryGetValue(city, out var data) ? data : null;

        public LevelCityData? GetSecondWorldCityById(int city) => player.GetSecondWorldCityById((City)city);

        /// <summary>A city of either world.</summary>
        public LevelCityData? GetAllCityById(City city) => player.GetCityById(city) ?? player.GetSecondWorldCityById(city);

        public List<int>? GetCityLevelList(City city) => player.GetCityById(city)?.LevelIdList;

        /// <summary>Which city of the first world it is, from 1.</summary>
        public int GetFirstWorldCityNo(City city) => player.FirstWorldCityNoDic.GetValueOrDefault(city);

        public void SetFirstWorldCityNo(City city, int number) => player.FirstWorldCityNoDic[city] = number;

        public City GetNextCityBy(City city) => After(player, city, 1);

        /// <summary>The city two places later, whose levels are downloaded ahead.</summary>
        public City GetDownLoadCity(City city) => After(player, city, 2);

        /// <summary>The city before this one; the last of all for an unknown city.</summary>
        public City GetLastCity(City city) => player.CityOrder.TakeWhile(other => other != city).LastOrDefault();

        /// <summary>How many of a first-world city's levels are finished.</summary>
        public int GetCurrentFinish(City city) => Levels(player.GetCityLevelList(city)).Count(player.GetFinishStatus);

        /// <summary>How many of the levels that open the next city are finished.</summary>
        public int GetCurrentFinishMeetUnlockingConditions(City city) => player.GetCityById(city) is { } data
            ? Levels(data.LevelIdList.Intersect(data.UnlockTheConditionsList ?? [])).Count(player.GetFinishStatus)
            : 0;

        /// <summary>The levels that open the next city are finished; all of its levels for a city without conditions.</summary>
        public bool IsCityUnlockAll(City city) =>
            player.GetCityById(city) is { } data && All(data.UnlockTheConditionsList ?? data.LevelIdList, player.GetFinishStatus);

        public bool IsCityComplete(City city) => All(player.GetCityLevelList(city), player.GetFinishStatus);

        public bool IsCityAllLevelFinished(City city) => All(player.GetCityById(city)?.AllLevelIdList, player.GetFinishStatus);

        public bool IsSecondWorldCityUnlockAll(City city) =>
            All(player.GetSecondWorldCityById(city)?.LevelIdList, player.GetSecondWorldLevelFinishStatus);

        public bool IsSecondWorldCityAllLevelFinished(City city) =>
            All(player.GetSecondWorldCityById(city)?.AllLevelIdList, player.GetSecondWorldLevelFinishStatus);
    }

    private static IEnumerable<PuzzleName> Levels(IEnumerable<int>? ids) => (ids ?? []).Select(id => (PuzzleName)id);

    private static bool All(List<int>? ids, Func<PuzzleName, bool> test) => ids is not null && Levels(ids).All(test);

    private static City After(PlayerDataManager player, City city, int places) =>
        player.CityOrder.IndexOf(city) is >= 0 and var index ? player.CityOrder.ElementAtOrDefault(index + places) : City.None;
}

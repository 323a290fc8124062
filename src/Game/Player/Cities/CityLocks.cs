using System.Runtime.InteropServices;

namespace Brenvale.Game.Player;

/// <summary>Which cities of the first world are open, and which may be opened next.</summary>
public static class CityLocks
{
    private const string SearchStartKey = "recordLockCityStr";
    private const string LastRecordedKey = "lastUnlockRecordLockCityStr";

    extension(PlayerDataManager player)
    {
        public bool IsCityUnlocked(City city) => player.CityLockState.GetValueOrDefault(city)?.IsUnlocked == true;

        /// <summary>The last city before the first locked one.</summary>
        public City CityGetLastUnlockCity() => player.CityLockState.TakeWhile(city => city.Value.IsUnlocked).LastOrDefault().Key;

        /// <summary>The furthest city that may be unlocked; none when all cities are open.</summary>
        public City CityGetFirstCanUnlockCity()
        {
            var reached = player.CityLockState.TakeWhile(city => city.Value.CanLock).ToList();
            var isAllOpen = reached.Count == player.CityLockState.Count && reached is [.., { Value.IsUnlocked: true }];
            return isAllOpen ? City.None : reached.LastOrDefault().Key;
        }

        /// <summary>Whether the city before this one lets it be unlocked.</summary>
        public bool IsBeforeCityUnlock(City city)
        {
            var index = player.CityOrder.IndexOf(city);
            if (index < player.DefaultUnlockLevel) return index >= 0;

            var before = player.CityOrder[index - 1];
            return player.ConditionCount(before) is > 0 and var needed && player.GetCurrentFinishMeetUnlockingConditions(before) >= needed;
        }

        /// <summary>Finds <see cref="PlayerDataManager.CurrentLockCity"/>; none once the whole first world is done.</summary>
        public City GetNextLockCity()
        {
            player.CurrentLockCity = player.RecordUnLastLockCity;
            var (last, isPermitted) = (City.None, false);
            foreach (var city in player.CityOrder.SkipWhile(city => city != player.RecordLockCity))
            {
                var wasPermitted = isPermitted;
                isPermitted = player.IsBeforeCityUnlock(city);
                if (wasPermitted && !isPermitted) player.CurrentLockCity = last;
                last = city;
            }

            if (!isPermitted) return player.CurrentLockCity;

            player.RecordLockCity = last;
            if (player.GetCurrentFinish(last) < player.ConditionCount(last)) return player.CurrentLockCity = last;

            foreach (var state in player.CityLockState.Values) state.CanLock = state.IsUnlocked = true;
            return player.CurrentLockCity = City.None;
        }

        /// <summary>After a finish: announces the cities that it completed and marks those that may be unlocked now.</summary>
        public void RefreshCityFinishStatus(PuzzleName level)
        {
            foreach (var city in player.CityDataDic.Values.Where(city => city.LevelIdList.Contains((int)level)))
            {
                if (player.IsCityComplete(city.CityIndex)) PlayerDataManager.CityFinished.Raise(city.CityIndex);
            }

            if (player.GetNextLockCity() == player.CityGetFirstCanUnlockCity()) return;

            foreach (var city in player.CitiesUpTo(player.CurrentLockCity)) player.MarkUnlockable(city);
        }

        /// <summary>Where a new account starts: the last city in which it has finished a level.</summary>
        public City FirstTimeGetCity() => player.CityOrder.LastOrDefault(city => player.GetCurrentFinish(city) > 0, City.Kyoto);

        internal int ConditionCount(City city) => player.GetCityById(city)?.UnlockTheConditionsList?.Count ?? 0;

        /// <summary>All cities when <paramref name="last"/> is none of them.</summary>
        internal List<City> CitiesUpTo(City last) =>
            player.CityOrder.IndexOf(last) is >= 0 and var index ? player.CityOrder[..(index + 1)] : player.CityOrder;

        internal void MarkUnlockable(City city) => StateOf(player, city).CanLock = PlayerKeys.CityUnlockable(city).Value = true;

        internal void MarkUnlocked(City city) => StateOf(player, city).IsUnlocked = PlayerKeys.CityUnlocked(city).Value = true;

        /// <summary>Reads the lock states from the save that has just been loaded.</summary>
        internal void LoadCityLocks()
        {
            player.CityLockState.Clear();
            if (player.IsNewUser) OpenFirstCities(player);
            player.RecordLockCity = UserDataManager.Instance.GetEnum(SearchStartKey, City.Kyoto);
            player.RecordUnLastLockCity = UserDataManager.Instance.GetEnum(LastRecordedKey, City.Kyoto);

            var current = player.GetNextLockCity();
            var reached = player.CitiesUpTo(current);
            foreach (var city in player.CityOrder) LoadCity(player, city, !IsAlwaysOpen(current) && reached.Contains(city));
        }
    }

    private static bool IsAlwaysOpen(City city) => city is City.Brenvale3D or City.Kyoto;

    private static LevelCityDataLockState StateOf(PlayerDataManager player, City city) =>
        CollectionsMarshal.GetValueRefOrAddDefault(player.CityLockState, city, out _) ??= new LevelCityDataLockState();

    private static void OpenFirstCities(PlayerDataManager player)
    {
        var start = player.FirstTimeGetCity();
        UserDataManager.Instance.SetEnum(SearchStartKey, start);
        UserDataManager.Instance.SetEnum(LastRecordedKey, start);
        foreach (var city in player.CitiesUpTo(start)) PlayerKeys.CityUnlockable(city).Value = PlayerKeys.CityUnlocked(city).Value = true;
    }

    private static void LoadCity(PlayerDataManager player, City city, bool isReached)
    {
        var state = StateOf(player, city);
        state.IsUnlocked = IsAlwaysOpen(city) || PlayerKeys.CityUnlocked(city).Value;
        state.CanLock = IsAlwaysOpen(city) || PlayerKeys.CityUnlockable(city).Value;
        if (isReached && !player.IsNewUser) state.CanLock = true;
        else if (isReached && player.CurrentLockCity != City.None && city != player.CurrentLockCity)
            state.CanLock = state.IsUnlocked = true;

        if (!state.IsUnlocked || state.CanLock) return;

        // An open city that may not be opened is a damaged save.
        player.MarkUnlockable(city);
        player.CityUnlocked.Raise(city);
    }
}

using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>Which cities of the first world are open, and which one comes next.</summary>
public static class FirstWorldLocks
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>The first locked city; none when all are open.</summary>
    public static City Next => Player.CityDataDic.Keys.FirstOrDefault(IsLocked);

    /// <summary>True when a city is still locked and the levels that open it are finished.</summary>
    public static bool CanOpenNext => Next != City.None && ConditionsOf(Player.GetLastCity(Next)) is var (done, need) && done >= need;

    public static bool HasPhotosFor(City city) =>
        Player.IsRemovePhotoUser || Player.CanPay(GoodsType.Photo, CityPrice.Photos) || CityUnlockRequest.MayBePaid(city);

    /// <summary>Fills the player's map of open cities: the first few, and all up to the last one that was unlocked.</summary>
    public static void Refresh()
    {
        var cities = Player.CityDataDic.Keys.ToList();
        var open = Math.Max(PlayerDataManager.Instance.DefaultUnlockLevel, cities.IndexOf(Player.CityGetLastUnlockCity()) + 1);
        for (var i = 0; i < cities.Count; i++) Player.CityLockState_map[cities[i]] = i < open;
    }

    public static bool IsLocked(City city) => Player.CityLockState_map.TryGetValue(city, out var isOpen) && !isOpen;

    /// <summary>True when a level's city keeps it locked. A kit whose levels are all playable is free of city locks.</summary>
    public static bool Holds(LevelData level) =>
        IsLocked(level.CityIndex) && (level.KitIndex == Kit.None || Player.GetFirstUnlockLevelByKit(level.KitIndex) != PuzzleName.None);

    /// <summary>True for the levels that must be finished before the next city can be opened.</summary>
    public static bool IsConditionOfNext(PuzzleName level) => Next is var next and not City.None
        && Player.GetCityById(Player.GetLastCity(next))?.UnlockTheConditionsList?.Contains((int)level) == true;

    /// <summary>How many of the levels that open the city after this one are finished.</summary>
    public static (int Done, int Need) ConditionsOf(City city) =>
        (Player.GetCurrentFinishMeetUnlockingConditions(city), Player.GetCityById(city)?.UnlockTheConditionsList?.Count ?? 0);
}

namespace Brenvale.Game.Home;

/// <summary>What a player builds next on the way through the cities.</summary>
public static class NextLevels
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// The first level until it is finished, since it teaches how to build. Then the one that was chosen last, or the one after it when
    /// that is finished; none when a city must be opened first.
    /// </summary>
    public static PuzzleName Next
    {
        get
        {
            if (!Player.GetFinishStatus(PuzzleName.Windmill)) return PuzzleName.Windmill;

            var last = new CityListMemory().SelectedLevel;
            var isOpen = last != PuzzleName.None && !Player.GetFinishStatus(last) && Player.GetIsUnlocked(last);
            return isOpen ? last : After(last).FirstOrDefault();
        }
    }

    /// <summary>The unfinished levels that can be played at once: first those of the same city, then those of the others.</summary>
    public static IEnumerable<PuzzleName> After(PuzzleName level)
    {
        var city = Player.GetPuzzleCityByLevelName(level);
        var same = LevelsOf(city).ToList();
        return same.Skip(same.IndexOf(level) + 1).Concat(same)
            .Concat(Player.CityDataDic.Keys.Where(other => !FirstWorldLocks.IsLocked(other)).SelectMany(LevelsOf))
            .Where(next => next != level && !Player.GetFinishStatus(next) && Player.GetIsUnlocked(next)).Distinct();
    }

    private static IEnumerable<PuzzleName> LevelsOf(City city) =>
        Player.GetCityById(city)?.LevelIdList.Select(id => (PuzzleName)id) ?? [];
}

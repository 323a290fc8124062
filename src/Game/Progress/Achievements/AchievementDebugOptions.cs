/*
 * Drives the ordinary progress methods with made-up results.
 */
namespace Brenvale.Game.Progress;

/// <summary>Reaches achievements without playing.</summary>
public sealed class AchievementDebugOptions : IDebugOptions
{
    public void CompleteNextCity()
    {
        var manager = AchievementDataManager.Instance;
        // Takes the first unfinished city in display order; when none is left, the empty list
        // makes this do nothing.
        foreach (var level in manager.Cities.Find(city => city.Progress < 1)?.LevelIdList ?? [])
            manager.AddCityAchievementLevel((PuzzleName)level);
    }

    public void CountTenLevels() => PlayerDataManager.Instance.AddLevelCompleteCount(10);
}
